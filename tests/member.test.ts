/*
 * Signs in a member who is one daily check-in short of the next grade, then lets him complete a
 * browsing task and looks it up among his points. The task is done by visiting its page and coming
 * back, and the points page is opened while one request is made to fail.
 */
import { expect, screen, test } from './support/app'
import { signIn } from './support/session'

const mine = '/pages/mine/index'
const centre = '/sub/mine/pages/member/index'

test('reaches the next grade by signing in, and is paid once for a task', async ({ page }) => {
  await signIn(page, '13800000009')
  await screen(page, mine).getByRole('button', { name: '普通会员' }).tap()
  const member = screen(page, centre)
  await member.getByRole('button', { name: '签到', exact: true }).tap()
  await expect(page.getByText('签到成功')).toBeVisible()
  await expect(page.getByText('恭喜您已经升级到白银会员')).toBeVisible()
  await page.getByRole('button', { name: '好的' }).tap()

  const task = member.getByRole('listitem').filter({ hasText: '浏览冬季专题' })
  await task.getByRole('button', { name: '去完成' }).tap()
  await expect(screen(page, '/pages/index/special')).toBeVisible()
  await page.goBack()
  await expect(task).toContainText('已完成')
  // Checked after the task shows as completed, because toBeHidden passes at once when nothing has
  // been drawn yet.
  await expect(page.getByText('恭喜您已经升级')).toBeHidden()

  // A token that has run out is no matter of the user's.
  await page.request.post('/-/control/faults', { data: { path: 'getLogPage', kind: 'expire', times: 1 } })
  await member.getByRole('button', { name: '积分明细' }).tap()
  const entries = screen(page, '/sub/mine/pages/member/points/index').getByRole('listitem')
  // Exactly one entry: a reward booked twice would make it two.
  await expect(entries.filter({ hasText: '浏览冬季专题' })).toHaveCount(1)
  await expect(entries.filter({ hasText: '浏览冬季专题' })).toContainText('+5')
  await expect(page.getByText('登录已过期')).toBeHidden()
})
