/*
 * Looks after the saved travellers and addresses of a signed-in user. Each test starts on the
 * lists, reached from the user's own page, so that this page lies beneath them in the history.
 * Changes made in a form are checked on the list afterwards, where names and numbers are covered
 * until somebody asks to see them.
 */
import { expect, screen, test } from './support/app'
import { signIn } from './support/session'

const mine = '/pages/mine/index'
const lists = '/sub/mine/pages/common-info/index'
const traveller = '/sub/mine/pages/common-info/add-guest/index'
const address = '/sub/mine/pages/common-info/add-address/index'

test.use({ provoked: ['/deleteContact'] })

test.beforeEach(async ({ page }) => {
  await signIn(page)
  await screen(page, mine).getByText('常用信息').tap()
})

test('adds a traveller with a foreign document, corrects the number and finds it covered', async ({ page }) => {
  await screen(page, lists).getByRole('button', { name: '添加常用旅客' }).tap()
  const form = screen(page, traveller)
  const save = form.getByRole('button', { name: '保 存' })
  await form.getByRole('checkbox').tap()
  await form.getByLabel('中文姓名').fill('欧阳小山')
  await save.tap()
  // Saving with only a name must be refused with a message about the missing number. The same form
  // is then completed.
  await expect(form.getByText('请输入证件号')).toBeVisible()

  await form.getByRole('button', { name: '身份证' }).tap()
  await page.getByRole('button', { name: '港澳居民居住证' }).tap()
  await page.getByRole('button', { name: '确定' }).tap()
  await form.getByLabel('证件号码').fill('H7654321')
  await form.getByLabel('手机号+86').fill('13900007777')
  await form.getByRole('button', { name: '请选择' }).tap()
  await page.getByRole('button', { name: '确定' }).tap()
  await save.tap()

  // Found by the covered name, so this still points to the same traveller after his number has
  // changed.
  const card = screen(page, lists).getByRole('listitem').filter({ hasText: '***山' })
  // The cover hides the length too: `H7654321` has six characters between its ends, and more
  // asterisks than that are shown.
  await expect(card).toContainText('H***************1')
  await card.getByText('证件号').tap()
  // Only the last digit changes, from 1 to 9, because that is one of the two characters the
  // covered number lets through.
  await form.getByLabel('证件号码').fill('H7654329')
  await save.tap()
  await expect(card).toContainText('H***************9')
  await card.getByLabel('显示完整信息').tap()
  await expect(screen(page, lists).getByText('欧阳小山')).toBeVisible()
  await expect(screen(page, lists).getByText('H7654329')).toBeVisible()

  // The answer is lost, and he is gone all the same.
  await page.request.post('/-/control/faults', { data: { path: '/deleteContact', kind: 'lost' } })
  await screen(page, lists).getByText('H7654329').tap()
  await form.getByRole('button', { name: '删 除' }).tap()
  await page.getByRole('button', { name: '确认' }).tap()
  await expect(screen(page, lists)).toBeVisible()
  // Hidden even though the app never received the answer: the traveller must not come back as if
  // the deletion had failed.
  await expect(screen(page, lists).getByText('H7654329')).toBeHidden()
})

test('moves an address to another county and lands on the list that it came from', async ({ page }) => {
  await screen(page, lists).getByRole('tab', { name: '地址信息' }).tap()
  await screen(page, lists).getByText('林城东路8号1栋1502室').tap()
  const form = screen(page, address)
  await form.getByRole('button', { name: '贵州省贵阳市观山湖区' }).tap()
  await page.getByRole('button', { name: '遵义市' }).tap()
  await page.getByRole('button', { name: '汇川区' }).tap()
  // The province isn't touched. Only city and county are changed, and the street must be kept, as
  // the full address below shows.
  await page.getByRole('button', { name: '确定' }).tap()
  await form.getByRole('button', { name: '保 存' }).tap()
  await expect(screen(page, lists).getByText('贵州省遵义市汇川区林城东路8号1栋1502室')).toBeVisible()
  // One step back from the list must reach the user's page. If saving had opened a second list, or
  // left the form in the history, this would land there instead.
  await page.goBack()
  await expect(screen(page, mine)).toBeVisible()
})
