// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest'
import { checkScenicStaff, queryScenicProductDetail } from '@/core/apis/ticket/products'
import { keepTokens, removeSession } from '@/core/session-token'
import { usePayProductDetail } from './use-pay-product-detail'

vi.mock('@/core/apis/ticket/products')

it('says why an employee can’t buy, but nothing of a session that ended meanwhile: he signs in again, and buys', async () => {
  // The price is needed: without one the ticket counts as missing, and the staff check isn't even
  // asked.
  vi.mocked(queryScenicProductDetail).mockResolvedValue({ errorCode: '00000', data: { id: '1', currentPrice: 100 } })
  const openDialog = vi.fn()
  const { getDetail } = usePayProductDetail(openDialog)
  // Both refusals carry the same code, so only the login state can make the difference.
  const checkAnswers = (message: string) => vi.mocked(checkScenicStaff).mockResolvedValue({ errorCode: 'A0001', message })

  keepTokens('token')
  checkAnswers('您今年的名额已用完')
  await getDetail({ id: '1' })
  expect(openDialog).toHaveBeenCalledWith(expect.objectContaining({ content: '您今年的名额已用完' }))

  // The session must be gone before the answer is looked at, since `getDetail` asks for the login
  // only then.
  removeSession()
  checkAnswers('登录已过期，请重新登录')
  await getDetail({ id: '1' })
  expect(openDialog).toHaveBeenCalledOnce()
})
