/*
 * Fits tickets into the shared order form: it supplies the checks, the price, the request, the
 * consent to the tips and the steps after an order is placed. The progress of a placed order is
 * asked for until then unknown failures, which open a dialog of their own. One failure is
 * remembered in `appeal`, and a later tap for the same visitors meets it among the obstacles,
 * before a new order is made.
 */
import { showModal } from '@/platform/feedback'
import { openPage } from '@/platform/pages'
import type { GuestOption } from '@/components/forms/guests/guests'
import { useOrderForm, type OrderForm } from '@/components/orders/order-form/use-order-form'
import type { PopupDialogInfo } from '@/components/popups/u-popup-dialog/use-popup-dialog'
import { queryScenicAsynOrder, type ScenicPlaceOrderBody } from '@/core/apis/ticket/orders'
import type { TravelAgencyStatus } from '@/core/apis/travel-agency'
import { RealNameMethod } from '@/core/enums/person'
import { TicketFlag } from '@/core/enums/scenic'
import { scenicPaidUrl, scenicWaitingOrder } from '@/core/orders/scenic-orders'
import { useCashierNext } from '@/core/orders/use-order-payment'
import { getAlipayUserId } from '@/core/service/auth/auth'
import { realNameIdCardUrl } from '@/core/service/links/identity-pages'
import { useQRcodeStore } from '@/core/stores/qrcode'
import { orderBody, type CouponSettingQuery } from './order-body'
import { obstacleTo, type TicketChoice } from './order-checks'
import { questionOf } from './order-failures'
import { progressOf } from './order-progress'
import { ticketOrdering } from './ticket-ordering'
import { useWaterCaveTips } from './use-water-cave-tips'

interface TicketForm extends Pick<OrderForm<TicketChoice, ScenicPlaceOrderBody>, 'choice' | 'readAgain' | 'coupons'> {
  query: () => CouponSettingQuery
  /** The agency that buys, if it isn't the user himself. */
  travelAgencyId: () => TravelAgencyStatus['id'] | undefined
  openDialog: (info: PopupDialogInfo) => void
}

/**
 * A key to compare visitors by. Their order counts: 1,2 and 2,1 are different keys.
 */
const idsOf = (guests: GuestOption[]) => guests.map(({ id }) => id).join()

/** Orders tickets. Their service has more to say than that an order can be paid, or can't. */
export function useTicketForm({ query, travelAgencyId, openDialog, ...form }: TicketForm) {
  const tipsToRead = useWaterCaveTips(() => form.choice()?.detail)

  /** Only an appeal can help these visitors: the same tap leads there again, to no other order. */
  let appeal: { visitors: string; open: () => unknown } | undefined
  // Answers '' once it has opened the appeal, which `??` passes on as an obstacle without words;
  // undefined means that nothing is in the way.
  function appealFor({ tourists }: TicketChoice): '' | undefined {
    if (appeal?.visitors !== idsOf(tourists)) return undefined
    appeal.open()
    return ''
  }

  /** If the user has to be verified first, the message leads there. On his return he finds his choices again. */
  function tell(content: string): void {
    // A setting that is missing becomes NaN, which equals no flag, so the plain modal is shown.
    const isForVerified = Number(form.choice()?.detail.purchaserSetting?.needRealName) === TicketFlag.yes
    if (!isForVerified || !content.includes('实名认证')) return void showModal({ content, showCancel: false })
    const verify = () => openPage(realNameIdCardUrl({ realNameType: RealNameMethod.operatorThreeRequire, delta: 1 }))
    openDialog({ title: '温馨提示', content, cancelText: '关闭', confirmText: '去认证', confirm: verify })
  }

  // Without tips there is nothing to agree to. Otherwise the answer waits for the dialog, and
  // whichever of confirm and close is called first decides.
  async function hasRead(): Promise<boolean> {
    const html = await tipsToRead()
    if (!html) return true
    const question = { title: '温馨提示', html, cancelText: '关闭', confirmText: '我已知晓，去支付' }
    return new Promise((resolve) => openDialog({ ...question, confirm: () => resolve(true), close: () => resolve(false) }))
  }

  return useOrderForm<TicketChoice, ScenicPlaceOrderBody>({
    ...form,
    ...ticketOrdering,
    tell,
    // The appeal is looked at only when the choice has no other obstacle, because `appealFor`
    // opens its dialog as it is called.
    obstacleTo: (choice) => obstacleTo(choice) ?? appealFor(choice),
    // Fen, before coupons: 3 tickets at 4000 make 12000.
    price: ({ detail, quantity }) => (detail.currentPrice ?? 0) * quantity,

    async requestOf(choice, couponInfos) {
      // An id that can't be had doesn't stop the order; it goes out without one.
      const openId = await getAlipayUserId().catch(() => undefined)
      const { originChannel } = useQRcodeStore()
      return orderBody({ choice, couponInfos, query: query(), travelAgencyId: travelAgencyId(), openId, originChannel })
    },
    agree: hasRead,

    next: useCashierNext((orderId) => {
      // Taken when the order moves on, so a later appeal belongs to these visitors even if others
      // are chosen meanwhile.
      const { detail, tourists } = form.choice()!
      const paidUrl = scenicPaidUrl({ orderId, productId: detail.id, scenicId: detail.belongScenicId })
      return {
        orderId,
        async ask() {
          // `failure` is taken out of the progress; what is handed on has `explain` in its place,
          // which opens the matching question.
          const { failure, ...progress } = progressOf(await queryScenicAsynOrder({ orderId, callbackUrl: paidUrl }))
          if (!failure) return progress
          const explain = () => openDialog(questionOf(failure))
          if (failure.now === 'appeal') appeal = { visitors: idsOf(tourists), open: explain }
          return { ...progress, explain }
        },
        // Nobody waits for money where nothing is to be paid.
        order: detail.currentPrice ? scenicWaitingOrder(orderId) : undefined,
        paidUrl,
        loading: '正在生成订单...',
        timeoutText: '订单查询超时！',
      }
    }),
  })
}
