/*
 * Files certificates and appeals, and buys tickets with them. The helpers each cover one step and
 * assume the screen that the step before has opened: chooseStudent, then enterHolder or goOn, then
 * showDocument and submit. Several tests load the app anew between those steps, to prove that what
 * was entered outlives the page. Purchases then start from the certificate or return to the order
 * that asked for it.
 */
import type { Page } from '@playwright/test'
import { expect, pushPage, screen, test } from './support/app'
import { allowPhotos, pickPhoto } from './support/photo'
import { signIn } from './support/session'

const pages = '/sub/mine/pages/special-certificate'

// The path whose answer the last test loses on purpose.
test.use({ provoked: ['/appeal/addIdCard'] })

/**
 * The rules must be ticked before the verification can be started, which opens the holder's form.
 */
async function chooseStudent(page: Page) {
  await screen(page, `${pages}/home/index`).getByRole('button', { name: '学生' }).tap()
  const rules = screen(page, `${pages}/auth/index`)
  await rules.getByRole('checkbox').tap()
  await rules.getByRole('button', { name: '同意并开始验证' }).tap()
}

const holderOf = (page: Page) => screen(page, `${pages}/auth/second`)
/**
 * Separate from enterHolder, so that a test can go on with a holder already filled in.
 */
async function goOn(page: Page) {
  await holderOf(page).getByRole('checkbox').tap()
  await holderOf(page).getByRole('button', { name: '同意协议进入下一步' }).tap()
}
async function enterHolder(page: Page) {
  await holderOf(page).getByLabel('真实姓名').fill('龙小妹')
  await holderOf(page).getByRole('textbox', { name: '证件号' }).fill('520102200509090464')
  await goOn(page)
}

const formOf = (page: Page) => screen(page, `${pages}/auth/third`)
async function showDocument(page: Page) {
  await formOf(page).getByPlaceholder('在校大学生请填写学信网在线验证码').fill('A8K2M5Q7X1Z9C4V6')
  await pickPhoto(page, formOf(page).getByRole('button', { name: '本地上传' }))
  // The view button shows that the picture has arrived; leaving earlier could lose it.
  await expect(formOf(page).getByRole('button', { name: '查看第1个' })).toBeVisible()
}
async function submit(page: Page) {
  await formOf(page).getByRole('button', { name: '有效期' }).tap()
  // Next year, reckoned from today, keeps the expiry in the future whenever the test runs.
  await formOf(page).getByText(`${new Date().getFullYear() + 1}年`).last().tap()
  await formOf(page).getByRole('button', { name: '确定' }).tap()
  await formOf(page).getByRole('button', { name: '提交' }).tap()
}

test('files a student certificate, also when the phone ends the app on the way, and buys with it', async ({ page }) => {
  await allowPhotos(page)
  await signIn(page)
  await pushPage(page, `${pages}/home/index`)
  await chooseStudent(page)
  await enterHolder(page)
  await showDocument(page)

  // Another address makes the browser load the app from scratch, with the history of its pages
  // gone; the steps are then walked again from the start.
  await page.goto('/?again')
  await pushPage(page, `${pages}/home/index`)
  await chooseStudent(page)
  // The number is there before anything is typed, hence goOn rather than enterHolder afterwards.
  await expect(holderOf(page).getByRole('textbox', { name: '证件号' })).toHaveValue('520102200509090464')
  await goOn(page)
  // The document was not shown a second time, so the picture must come from what was kept.
  await expect(formOf(page).getByRole('button', { name: '查看第1个' })).toBeVisible()
  await submit(page)
  await formOf(page).getByText('审核通过！可前往【我的证件】完成购票~').waitFor()
  await formOf(page).getByRole('button', { name: '我的证件' }).tap()

  const card = screen(page, `${pages}/my-certificate/index`).getByRole('article').filter({ hasText: '龙小妹' })
  await card.getByRole('button', { name: '去购票' }).tap()
  await expect(screen(page, '/sub/ticket/pages/special-ticket/index').getByText('黄果树瀑布').first()).toBeVisible()
})

// Opens the holder's form directly for this kind of certificate; the message tells that the holder
// was saved even so.
test('keeps a holder who says that he works for a partner company but isn’t known there', async ({ page }) => {
  await signIn(page)
  await pushPage(page, `${pages}/auth/second?id=6001`)
  await enterHolder(page)
  await expect(page.getByText('身份信息已保存')).toBeVisible()
})

test('buys with a certificate for its holder, though others of the family have such a one too', async ({ page }) => {
  await signIn(page)
  await pushPage(page, `${pages}/my-certificate/index`)
  await screen(page, `${pages}/my-certificate/index`).getByRole('article').filter({ hasText: '陈晓晨' }).getByRole('button', { name: '去购票' }).tap()
  await screen(page, '/sub/ticket/pages/special-ticket/index').getByRole('button', { name: '预订' }).first().tap()
  await screen(page, '/sub/ticket/pages/product/index').getByRole('button', { name: '立即购买' }).tap()
  // A button to remove somebody stands for a visitor already chosen, so the holder of the
  // certificate was picked without a tap.
  await expect(screen(page, '/sub/ticket/pages/pay/index').getByRole('button', { name: '移除陈晓晨' })).toBeVisible()
})

// Changes the order away from its defaults first, in count and in visitors, so that a restored
// order can be told from a new one.
test('files the certificate that a ticket needs and finds the order as it was left, also when the app is loaded again meanwhile', async ({ page }) => {
  await allowPhotos(page)
  await signIn(page)
  await pushPage(page, '/sub/ticket/pages/pay/index?id=100103')
  const order = screen(page, '/sub/ticket/pages/pay/index')
  const visitors = order.locator('section').filter({ hasText: '游客信息' })
  const count = order.getByRole('spinbutton')
  await count.fill('2')
  await count.blur()
  // Its coupons are read behind a mask, which would take the next tap.
  await expect(order.locator('footer b')).toHaveText('¥130.00')
  await visitors.getByRole('button', { name: '陈晓晨' }).first().tap()
  // Makes room: of the two visitors the order needs, one place stays free for the student to be
  // certified.
  await visitors.getByRole('button', { name: '移除杨秀英' }).tap()
  await visitors.getByRole('button', { name: '新增' }).tap()
  await order.getByRole('button', { name: '去认证' }).tap()

  await chooseStudent(page)
  await enterHolder(page)
  // Waits for the third step, so that the reload strikes there and not while the holder is still
  // being sent.
  await formOf(page).waitFor()
  await page.reload()
  await showDocument(page)
  await submit(page)
  // This button leads back to the order, in place of the way to the certificates that the first
  // test takes.
  await formOf(page).getByRole('button', { name: '继续购票' }).tap()

  // Count and visitor were set before the detour and the reload, so both must have been kept
  // outside the page's memory.
  await expect(count).toHaveValue('2')
  await expect(visitors.getByRole('button', { name: '移除陈晓晨' })).toBeVisible()
  await visitors.getByRole('button', { name: '龙小妹' }).tap()
  await expect(visitors.getByRole('button', { name: '移除龙小妹' })).toBeVisible()

  // Another order begins anew, though the phone has ended the app before this one was left.
  await page.goto('/?again')
  await pushPage(page, '/sub/ticket/pages/pay/index?id=100103')
  // One visitor is asked for again: the count of 2 belonged to the order before and must not leak
  // into this one.
  await expect(visitors.getByText('需选择 1 位游客')).toBeVisible()
})

// The order is refused first, and the appeal is reached from that refusal, which ties it to the
// visitor just chosen.
test('appeals once for the visitor an order was refused for, also when the app is loaded again meanwhile and no answer comes', async ({ page }) => {
  await allowPhotos(page)
  await signIn(page)
  await pushPage(page, '/sub/ticket/pages/pay/index?id=101611')
  const order = screen(page, '/sub/ticket/pages/pay/index')
  const visitors = order.locator('section').filter({ hasText: '游客信息' })
  await visitors.getByRole('button', { name: '移除杨秀英' }).tap()
  await visitors.getByRole('button', { name: '龙建国' }).tap()
  await order.getByRole('button', { name: '提交订单' }).tap()
  await order.getByRole('button', { name: '身份证地区申诉' }).tap()
  const appeal = screen(page, `${pages}/appeal/add/index`)
  await pickPhoto(page, appeal.getByRole('button', { name: '请拍照上传身份证或者居住证' }))
  await expect(appeal.getByRole('button', { name: '查看第1个' })).toBeVisible()
  // The picture is uploaded before the reload and the reason is chosen after it, so sending the
  // appeal relies on the picture having been kept.
  await page.reload()
  await appeal.getByText('户籍已迁入贵州').tap()
  // Loses one answer: the first try ends in the message below, and the second goes through.
  await page.request.post('/-/control/faults', { data: { path: '/appeal/addIdCard', kind: 'lost', times: 1 } })
  await appeal.getByRole('button', { name: '提交申诉' }).tap()
  await expect(page.getByText('服务暂时没有响应')).toBeVisible()
  await appeal.getByRole('button', { name: '提交申诉' }).tap()
  const filed = screen(page, `${pages}/appeal/index`).getByRole('article').filter({ hasText: '龙建国' })
  // Playwright insists on a single match here, so two pending appeals for the same visitor would
  // fail the test.
  await expect(filed.filter({ hasText: '申诉中' })).toBeVisible()
})
