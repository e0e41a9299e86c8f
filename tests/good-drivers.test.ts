/*
 * Follows one user in a single run, first as a driver who signs up, then as a passenger who rates
 * another driver. The taxi entry page takes a scene from its query and leads on to the form, the
 * rating or the comments. The steps build on each other: the sign-in, the registration and the
 * rating given decide where later scenes lead.
 */
import { expect, openApp, pushPage, screen, test } from './support/app'
import { enterNumber } from './support/session'

const taxi = '/sub/taxi/pages'

test('a driver signs his electric taxi up by its code and finds what is said of him; a passenger reviews another', async ({ page }) => {
  await openApp(page, `${taxi}/index/index?scene=free`)
  await enterNumber(page, '13800000002')
  const form = screen(page, `${taxi}/add/index`)
  await form.getByLabel('姓名').fill('不符')
  await form.getByText('请选择').tap()
  await page.getByRole('button', { name: '新能源电车（绿色车牌）' }).tap()
  await page.getByRole('button', { name: '确定', exact: true }).tap()
  // The plate is entered key by key on the app's own keyboard. `exact` keeps a single letter or
  // digit from matching longer button names.
  const type = async (plate: string) => {
    await form.getByRole('button', { name: '车牌号' }).tap()
    for (const key of plate) await page.getByRole('button', { name: key, exact: true }).tap()
    await page.getByRole('button', { name: '确定', exact: true }).tap()
  }
  // AD1234 is one character short. The entry is kept after the refusal, so the 6 typed next makes
  // AD12346, shown with 贵 in front.
  await type('AD1234')
  await expect(page.getByText('车牌号格式不正确，请检查后重新输入')).toBeVisible()
  await type('6')
  await expect(form.getByRole('button', { name: '贵AD12346' })).toBeVisible()
  await form.getByRole('button', { name: '确定报名' }).tap()
  await expect(page.getByText('姓名与车辆登记信息不一致')).toBeVisible()
  await form.getByLabel('姓名').fill('王 小明')
  await form.getByRole('button', { name: '确定报名' }).tap()
  await expect(screen(page, `${taxi}/comment/index`).getByText('位用户对您进行评价')).toBeVisible()

  await pushPage(page, `${taxi}/index/index?scene=driver`)
  const review = screen(page, `${taxi}/client/index`)
  await expect(review.getByText('**傅')).toBeVisible()
  await review.getByRole('radio', { name: '好评' }).tap()
  await review.getByRole('button', { name: '提交' }).tap()
  await expect(screen(page, '/pages/index/index')).toBeVisible()
  // The same scene that led to the rating before now leads to the comments.
  await pushPage(page, `${taxi}/index/index?scene=driver`)
  await expect(screen(page, `${taxi}/comment/index`)).toBeVisible()

  // A user who leaves a code before its answer has come stays where he went.
  await page.request.post('/-/control/faults', { data: { path: '/discernQRCode', kind: 'slow', delay: 1000, times: 1 } })
  // Both waits begin before the page is pushed, so neither event can slip by.
  const [isAsked, answer] = [page.waitForRequest(/discernQRCode/), page.waitForResponse(/discernQRCode/)]
  await pushPage(page, `${taxi}/index/index?scene=disabled`)
  await isAsked
  await page.goBack()
  await (await answer).finished()
  // A round trip from inside the page gives the app time to act on the late answer; checked at
  // once, the page could look right too early.
  await page.evaluate(() => fetch('/-/collector/received').then(() => undefined))
  await expect(screen(page, `${taxi}/comment/index`)).toBeVisible()
})
