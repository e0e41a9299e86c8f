import { ok } from './lib/answers'
import { bodyOf, needs, service } from './lib/service'

/** Where a visit leads on: the falls and the museum give a coupon page once everybody is through the gate. */
export const ticketEconomy = service()

ticketEconomy.get('/couponPageSetting/getBizCouponPageSetting', needs('bizType', 'goodsId'), (call) => {
  const isNeedJump = ['1001', '8301'].includes(call.req.query('goodsId') ?? '')
  return ok(call, { isNeedJump, pageUrl: isNeedJump ? '/pages/index/special?id=2020709124090195969' : '' })
})

/** The same for many at once. */
ticketEconomy.post('/couponPageSetting/queryBizCouponPageSettingBatch', async (call) => {
  const groups = (await bodyOf<{ goodsIdList: string[] }[]>(call)) as { goodsIdList: string[] }[]
  const configList = groups.flatMap(({ goodsIdList }) => goodsIdList).filter((goodsId) => ['1001', '1009'].includes(goodsId))
  return ok(call, [{ configList: configList.map((goodsId) => ({ goodsId, isNeedJump: true, pageUrl: '/pages/index/special?id=2020709124090195969' })) }])
})
