/*
 * Registers a travel agency, names a second manager for one, and checks which agency a user with
 * several acts for. The form tests rely on answers that arrive late or not at all, armed through
 * the control address right before the request concerned. The last test reloads the page to see
 * that the chosen agency is remembered, then opens a student certificate, which must ask for proof
 * for that very agency.
 */
import { expect, pushPage, screen, test } from './support/app'
import { allowPhotos, pickPhoto } from './support/photo'
import { signIn } from './support/session'

const pages = '/sub/mine/pages/travel-certificate'

test('files an agency in two steps and follows its check', async ({ page }) => {
  await allowPhotos(page)
  await signIn(page, '13800000002')
  await pushPage(page, `${pages}/travel-home/index`)
  const form = screen(page, `${pages}/travel-home/index`)
  const code = form.getByPlaceholder('请输入企业统一社会信用代码')
  // This code is already registered, so the form must stay on the first step and say so. The next
  // one is free and typed in small letters, which must be accepted as well.
  await code.fill('91520100MA6H2K7101')
  await form.getByRole('button', { name: '下一步' }).tap()
  await expect(page.getByText('请勿重复认证')).toBeVisible()
  await code.fill('91520100ma6h2k9999')
  await form.getByRole('button', { name: '下一步' }).tap()

  // Looked up afresh on each use, so the numbering shifts when a filled place loses its upload
  // button.
  const photos = form.getByRole('button', { name: '本地上传' })
  let count = 0
  // The third place, for the contract, takes more than one and stays.
  for (const place of [0, 0, 0, 1, 1, 1, 1]) {
    // With the first two places filled, their buttons are gone and the contract's is number 0. It
    // stays there after its photo, so the other four photos go to number 1, each filled place
    // making room for the next.
    await pickPhoto(page, photos.nth(place))
    // Waiting for each photo to appear keeps the next index right. Seven photos are expected in
    // the end.
    await expect(form.getByRole('button', { name: '查看第1个' })).toHaveCount(++count)
  }
  await form.getByText('所属区域').tap()
  await page.getByRole('button', { name: '确定' }).tap()
  await form.getByText('长期有效').tap()
  for (const [label, text] of [
    ['工商登记名称', '赤水河旅行社'],
    ['注册地址', '赤水市复兴镇1号'],
    ['经营者姓名', '吴志强'],
    ['经营者身份证号', '52010219850721057x'],
    ['管理员姓名', '吴志强'],
    ['管理员身份证号', '520102198507210573'],
    ['短信验证码', '123456'],
  ] as const) {
    await form.getByLabel(label, { exact: true }).fill(text)
  }
  await form.getByRole('button', { name: '提交审核' }).tap()
  await page.getByText('查看进度').tap()
  const filed = screen(page, `${pages}/audit-list/index`).getByRole('article').filter({ hasText: '赤水河旅行社' })
  await expect(filed.getByText('审核中')).toBeVisible()
})

// Set at the top level, this holds for all tests of the file, including the one above it.
test.use({ provoked: ['/sub/admin/add'] })

test('lets somebody else act for an agency, and nobody but the one whose number it is', async ({ page }) => {
  await signIn(page, '13800000011')
  await pushPage(page, `${pages}/add-sub-manager/index`)
  const form = screen(page, `${pages}/add-sub-manager/index`)
  const mobile = form.getByLabel('子管理员电话', { exact: true })
  await mobile.fill('13912345678')
  // A number without an account is reported while the form is being filled in, before anything is
  // submitted.
  await expect(form.getByText('该手机号还不是Varnelo用户')).toBeVisible()

  // The answer for the first number comes after the one for the second.
  await page.request.post('/-/control/faults', { data: { path: 'find/13800000005', kind: 'slow', delay: 1500 } })
  // Waiting starts before the number is typed, otherwise the answer could slip past unnoticed.
  const late = page.waitForResponse(/find\/13800000005/)
  await mobile.fill('13800000005')
  await mobile.fill('13800000002')
  // Only when the delayed answer for the first number is in does the form go on. Had it
  // overwritten the result for the second number, the wrong person would be added or the form
  // refused.
  await late
  await form.getByText('所属旅行社', { exact: true }).tap()
  await page.getByRole('button', { name: '确定' }).tap()
  await form.getByLabel('子管理员姓名').fill('吴志强')
  await form.getByLabel('子管理员身份证号').fill('520102198507210573')
  await form.getByLabel('子管理员电话短信验证码').fill('123456')
  // If the answer is lost, the next try mustn't say that he acts for another agency: it is this one.
  await page.request.post('/-/control/faults', { data: { path: '/sub/admin/add', kind: 'lost', times: 1 } })
  await form.getByRole('button', { name: '提交' }).tap()
  // The first submission shows a network message, though the service may already have stored the
  // manager. The second, with the same entries, must report success.
  await expect(page.getByText('网络')).toBeVisible()
  await form.getByRole('button', { name: '提交' }).tap()
  await expect(page.getByText('添加成功！')).toBeVisible()
  await page.getByText('返回', { exact: true }).last().tap()

  await pushPage(page, `${pages}/sub-manager-list/index`)
  const added = screen(page, `${pages}/sub-manager-list/index`).getByRole('article').filter({ hasText: '吴志强' })
  await added.getByRole('button', { name: '停用' }).tap()
  await page.getByText('确定', { exact: true }).tap()
  await expect(added.getByText('已停用')).toBeVisible()
})

test('acts for the agency that was chosen, also after a reload, and never for another one', async ({ page }) => {
  const certificates = '/sub/mine/pages/special-certificate'
  await signIn(page, '13800000013')
  await pushPage(page, `${certificates}/home/index?isTravel=true`)
  await page.getByRole('menuitem', { name: '乌江假日旅行社遵义分社' }).tap()
  const home = screen(page, `${certificates}/home/index`)
  await expect(home.getByText('乌江假日旅行社遵义分社')).toBeVisible()
  await page.reload()
  // The choice must outlast the reload without the menu being opened again.
  await expect(home.getByText('乌江假日旅行社遵义分社')).toBeVisible()

  // He has proved who he is for the other agency alone.
  await home.getByRole('button', { name: '学生' }).tap()
  const proof = screen(page, `${pages}/admin-auth/index`)
  // Looks inside the `dl`, so that the name counts only as the agency the proof is for, not
  // anywhere else on the page.
  await expect(proof.locator('dl').getByText('乌江假日旅行社遵义分社')).toBeVisible()
})
