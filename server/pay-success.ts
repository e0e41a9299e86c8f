import { ok } from './lib/answers'
import { bodyOf, service } from './lib/service'
import { stored, withAddresses } from './lib/stored'

/** Ticket stubs that give something elsewhere; offered after a scenic order or a film. */
export const ticketStubs = service()

ticketStubs.post('/ticket/roots/activity/queryOngoingActivityList', async (call) => {
  const { ticketType } = await bodyOf<{ ticketType: number }>(call)
  const activities = [
    { ticketRootId: '1', activityId: '8801', posterUrl: stored('/pay-success/poster-ticket-stub-discount.jpg') },
    { ticketRootId: '2', activityId: '8802', posterUrl: '' },
  ]
  return ok(call, ticketType ? withAddresses(call, activities) : [])
})

/** Where a visit leads on: the falls and the museum give a coupon page once everybody is through the gate. */
export const ticketEconomy = service()

ticketEconomy.get('/couponPageSetting/getBizCouponPageSetting', (call) => {
  const isNeedJump = ['1001', '8301'].includes(call.req.query('goodsId') ?? '')
  return ok(call, { isNeedJump, pageUrl: isNeedJump ? '/pages/index/special?id=2020709124090195969' : '' })
})

/** The same for many at once. */
ticketEconomy.post('/couponPageSetting/queryBizCouponPageSettingBatch', async (call) => {
  const groups = (await bodyOf<{ goodsIdList: string[] }[]>(call)) as { goodsIdList: string[] }[]
  const configList = groups.flatMap(({ goodsIdList }) => goodsIdList).filter((goodsId) => ['1001', '1009'].includes(goodsId))
  return ok(call, [{ configList: configList.map((goodsId) => ({ goodsId, isNeedJump: true, pageUrl: '/pages/index/special?id=2020709124090195969' })) }])
})
