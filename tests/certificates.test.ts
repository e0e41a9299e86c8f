import { expect, pushPage, screen, test } from './support/app'
import { allowAlbum, pickPhoto } from './support/photo'
import { signIn } from './support/session'

const pages = '/sub/mine/pages/special-certificate'

test('files a student certificate, also when the phone ends the app on the way, and buys with it', async ({ page }) => {
  await allowAlbum(page)
  await signIn(page)
  const begin = async () => {
    await pushPage(page, `${pages}/home/index`)
    await screen(page, `${pages}/home/index`).getByRole('button', { name: '学生' }).tap()
    const rules = screen(page, `${pages}/auth/index`)
    await rules.getByRole('checkbox').tap()
    await rules.getByRole('button', { name: '同意并开始验证' }).tap()
  }
  const holder = screen(page, `${pages}/auth/second`)
  const goOn = async () => {
    await holder.getByRole('checkbox').tap()
    await holder.getByRole('button', { name: '同意协议进入下一步' }).tap()
  }

  await begin()
  await holder.getByLabel('真实姓名').fill('龙小妹')
  await holder.getByRole('textbox', { name: '证件号' }).fill('520102200509090464')
  await goOn()
  const form = screen(page, `${pages}/auth/third`)
  await form.getByPlaceholder('在校大学生请填写学信网在线验证码').fill('A8K2M5Q7X1Z9C4V6')
  await pickPhoto(page, form.getByRole('button', { name: '本地上传' }))
  await expect(form.getByRole('button', { name: '查看第1个' })).toBeVisible()

  await page.goto('/?again')
  await begin()
  await expect(holder.getByRole('textbox', { name: '证件号' })).toHaveValue('520102200509090464')
  await goOn()
  await expect(form.getByRole('button', { name: '查看第1个' })).toBeVisible()
  await form.getByLabel('有效期').tap()
  await form.getByText(`${new Date().getFullYear() + 1}年`).last().tap()
  await form.getByRole('button', { name: '确定' }).tap()
  await form.getByRole('button', { name: '提交' }).tap()
  await form.getByText('审核通过！可前往【我的证件】完成购票~').waitFor()
  await form.getByRole('button', { name: '我的证件' }).tap()

  const card = screen(page, `${pages}/my-certificate/index`).getByRole('article').filter({ hasText: '龙小妹' })
  await card.getByRole('button', { name: '去购票' }).tap()
  await expect(screen(page, '/sub/ticket/pages/special-ticket/index').getByText('黄果树瀑布').first()).toBeVisible()
})
