import { showModal, showToast } from '@/platform/feedback'
import { onLoad, openPage } from '@/platform/pages'
import { requireUnchangedPrice } from '@/components/orders/order-form/unchanged-price'
import type { PopupDialogInfo } from '@/components/popups/u-popup-dialog/use-popup-dialog'
import { queryNewestScenicOrders, queryScenicAsynOrder, type ScenicOrderDetail, type ScenicPlaceOrderBody } from '@/core/apis/ticket/orders'
import type { TravelAgencyStatus } from '@/core/apis/travel-agency'
import { useLateNavigation } from '@/core/composables/use-late-navigation'
import { useOrderReminder } from '@/core/composables/use-order-reminder'
import { useOrderSubmission } from '@/core/composables/use-order-submission'
import { usePolling } from '@/core/composables/use-polling'
import { RealNameMethod } from '@/core/enums/person'
import { TicketFlag } from '@/core/enums/scenic'
import { getAlipayUserId, isLoggedIn } from '@/core/service/auth/auth'
import { realNameIdCardUrl } from '@/core/service/links/identity-pages'
import { scenicPaidUrl, scenicWaitingOrder } from '@/core/service/scenic-orders'
import { useQRcodeStore } from '@/core/stores/qrcode'
import type { GuestOption } from '@/components/forms/guests/guests'
import { orderBody, type CouponSettingQuery } from './order-body'
import { obstacleTo, type Obstacle, type TicketChoice } from './order-checks'
import { endOrder } from './order-endings'
import { progressOf, type OrderProgress } from './order-progress'
import { createTicketPlacer } from './place-once'
import { useLeftUnpaid } from './use-left-unpaid'
import { useWaterCaveTips } from './use-water-cave-tips'

interface PayToolsOptions {
  /** Nothing while the ticket is not there yet. */
  choice: () => TicketChoice | undefined
  query: () => CouponSettingQuery
  /** The agency that buys, if it isn't the user himself. */
  travelAgencyId: () => TravelAgencyStatus['id'] | undefined
  /** The coupons that are picked, once they fit what is chosen. */
  coupons: () => Promise<ScenicPlaceOrderBody['couponInfos']>
  /** Reads the price, the days and the sessions anew; rejects when they don't come. */
  readAgain: () => Promise<unknown>
  openDialog: (info: PopupDialogInfo) => void
  /** The service has turned the order down: what the page shows may be out of date. */
  onRefused: () => void
}

/** From "提交订单" to the cashier, or to a reason why not. */
export function usePayTools({ choice, query, travelAgencyId, coupons, readAgain, openDialog, onRefused }: PayToolsOptions) {
  const { busy, submit } = useOrderSubmission({ onRefused, tell: tellRefusal })
  /** The orders from before this page; asked for early, so that nobody waits for them. */
  let before: Promise<ScenicOrderDetail[]> | undefined
  const earlier = () => (before ??= queryNewestScenicOrders().catch(() => []))
  onLoad(() => isLoggedIn() && void earlier())
  const placer = createTicketPlacer(earlier)
  const poll = usePolling()
  const reminder = useOrderReminder()
  const tipsToRead = useWaterCaveTips(() => choice()?.detail)
  const whenShown = useLateNavigation()

  /** Only an appeal can help these visitors: the same tap leads there again, to no other order. */
  let appeal: { visitors: string; open: () => unknown } | undefined

  /** Who can't buy before he has proved who he is does so from here, and finds his choices again. */
  function tellRefusal(content: string): void {
    const isForVerified = Number(choice()?.detail.purchaserSetting?.needRealName) === TicketFlag.yes
    if (!isForVerified || !content.includes('实名认证')) return void showModal({ content, showCancel: false })
    const verify = () => openPage(realNameIdCardUrl({ realNameType: RealNameMethod.operatorThreeRequire, delta: 1 }))
    openDialog({ title: '温馨提示', content, cancelText: '关闭', confirmText: '去认证', confirm: verify })
  }

  function tell(obstacle: Obstacle) {
    if ('toast' in obstacle) showToast(obstacle.toast)
    else if (obstacle.title) openDialog({ ...obstacle, hideCancel: true })
    else void showModal({ content: obstacle.content, showCancel: false })
  }

  const agrees = (question: PopupDialogInfo) =>
    new Promise<boolean>((resolve) => openDialog({ ...question, confirm: () => resolve(true), close: () => resolve(false) }))
  const leftUnpaid = useLeftUnpaid(earlier, agrees)

  async function pay({ detail, tourists }: TicketChoice, request: ScenicPlaceOrderBody, leave: () => void): Promise<void> {
    const waiting = await leftUnpaid(request)
    if (waiting) placer.adopt(request, waiting)
    const orderId = await placer.place(request)
    // Who goes now comes back to the order, unless nothing is to be paid.
    if (detail.currentPrice) reminder.hold(scenicWaitingOrder(orderId))
    const paidUrl = scenicPaidUrl({ orderId, productId: detail.id, scenicId: detail.belongScenicId })
    const progress = await poll(async () => progressOf(await queryScenicAsynOrder({ orderId, callbackUrl: paidUrl })), {
      loading: '正在生成订单...',
    })
    reminder.release()
    if (!progress) return showToast('订单查询超时！')
    const end = () => endOrder(progress, { orderId, paidUrl, openDialog })
    if (isFinal(progress)) placer.settle()
    else if (progress.now === 'unknown') placer.doubt()
    if (progress.now === 'appeal') appeal = { visitors: idsOf(tourists), open: end }
    await whenShown(() => {
      if (progress.now === 'payable') leave()
      return end()
    })
  }

  async function order(chosen: TicketChoice, couponInfos: ScenicPlaceOrderBody['couponInfos'], leave: () => void): Promise<void> {
    const tips = await tipsToRead()
    if (tips && !(await agrees({ title: '温馨提示', html: tips, cancelText: '关闭', confirmText: '我已知晓，去支付' }))) return
    const openId = await getAlipayUserId().catch(() => undefined)
    const { originChannel } = useQRcodeStore()
    const source = { choice: chosen, couponInfos, query: query(), travelAgencyId: travelAgencyId(), openId, originChannel }
    await pay(chosen, orderBody(source), leave)
  }

  /** Nothing while something is missing, which is said. */
  function complete(): TicketChoice | undefined {
    const chosen = choice()
    const obstacle = chosen && obstacleTo(chosen)
    if (obstacle) tell(obstacle)
    return obstacle ? undefined : chosen
  }

  const onSubmit = () =>
    submit(async (leave) => {
      const shown = complete()
      if (!shown) return
      if (appeal?.visitors === idsOf(shown.tourists)) return void appeal.open()
      await readAgain()
      const chosen = complete()
      if (!chosen) return
      await requireUnchangedPrice(priceOf(shown), priceOf(chosen))
      const couponInfos = await coupons()
      await order(chosen, couponInfos, leave)
    })

  return { busy, onSubmit }
}

/** Fen, before coupons. */
const priceOf = ({ detail, quantity }: TicketChoice) => (detail.currentPrice ?? 0) * quantity

const idsOf = (guests: GuestOption[]) => guests.map(({ id }) => id).join()

/** Orders that failed for good; all others can still be paid. */
const isFinal = ({ now }: OrderProgress) => now === 'refused' || now === 'activity' || now === 'appeal'
