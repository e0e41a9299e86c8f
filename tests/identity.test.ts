/*
 * Drives the real-name form in a browser for two accounts: one that has to prove itself on the way
 * to an invitation code, and one that opens the form with a stricter type in its query. Both fill
 * in name and number and tick the agreement before submitting, and both finish by going back to
 * the page they set out from. The first test also counts the requests sent and searches what the
 * browser keeps.
 */
import { expect, pushPage, screen, test } from './support/app'
import { signIn } from './support/session'

const mine = '/pages/mine/index'
const form = '/sub/real-name/pages/id-card-certification/index'
const success = '/sub/real-name/pages/id-card-success/index'

test('is verified for an invitation code, once, and leaves no trace of the number', async ({ page }) => {
  await signIn(page, '13800000002')
  await screen(page, mine).getByText('生成邀请码').tap()
  await page.getByRole('button', { name: '确定' }).tap()
  await screen(page, '/sub/real-name/pages/choose-type/index').getByRole('button', { name: '身份证' }).tap()

  const facts = screen(page, form)
  const submit = facts.getByRole('button', { name: '同意协议并提交' })
  await facts.getByRole('textbox', { name: '真实姓名' }).fill('吴志强')
  await facts.getByRole('textbox', { name: '证件号' }).fill('520102198805124227')
  await expect(submit).toBeDisabled()
  await facts.getByRole('checkbox').tap()
  await submit.tap()
  await expect(page.getByText('您的身份信息已被其他账户认证')).toBeVisible()
  await page.getByRole('button', { name: '确认' }).tap()

  const sent: string[] = []
  // Attached after the refused attempt, so that attempt's request isn't counted and one is the
  // right number below.
  page.on('request', (request) => request.url().endsWith('/identity/auth') && sent.push(request.url()))
  await facts.getByRole('textbox', { name: '证件号' }).fill('52010219900307001x')
  // A double click submits twice in quick succession; the form has to let one request through.
  await submit.dblclick()
  await expect(screen(page, '/sub/mine/pages/invitation-code/index')).toBeVisible()
  expect(sent).toHaveLength(1)
  await page.goBack()
  await expect(screen(page, mine)).toBeVisible()
  // Storage objects serialise to their entries, so one string covers both storages, the history
  // state and the address.
  const kept = await page.evaluate(() => JSON.stringify([localStorage, sessionStorage, history.state, location.href]))
  // The closing x is left out, so the number is found whichever case it was kept in.
  expect(kept).not.toContain('52010219900307001')
})

test('replaces a proof by a stricter one when he has agreed, and comes back to where it was asked for', async ({ page }) => {
  await signIn(page, '13800000009')
  await pushPage(page, `${form}?realNameType=2&delta=1`)
  const facts = screen(page, form)
  await facts.getByRole('textbox', { name: '真实姓名' }).fill('石成')
  await facts.getByRole('textbox', { name: '证件号' }).fill('522201199301150031')
  await facts.getByRole('checkbox').tap()
  await facts.getByRole('button', { name: '同意协议并提交' }).tap()
  await page.getByRole('dialog').getByRole('button', { name: '确定' }).tap()

  const card = screen(page, success)
  await expect(card).toContainText('*成')
  // Of 18 characters the first and the last stay readable: 1 + 16 asterisks + 1.
  await expect(card).toContainText(`5${'*'.repeat(16)}1`)
  await expect(card).toContainText('138****0009')
  await card.getByRole('button', { name: '修改实名' }).tap()
  await expect(page.getByText('您近期新认证或修改过实名，当前无法修改实名~')).toBeVisible()
  await page.goBack()
  await page.goBack()
  await expect(screen(page, mine)).toBeVisible()
})
