/*
 * Builds the buttons for orders of shows, free visits and films, together with the reviews of
 * shows and visits. Each action hands its request to a helper from the caller's context, along
 * with a check that reads the order from the service again. What a payment needs besides the order
 * is looked up as soon as the button is tapped, and a failed lookup doesn't stop the payment. The
 * codes kept for a visit are dropped only after its cancelling has succeeded.
 */
import { defineAsyncComponent } from 'vue'
import { showModal } from '@/platform/feedback'
import { openPage, pageUrl } from '@/platform/pages'
import type { UserInfo } from '@/core/apis/account-settings'
import { quiet } from '@/core/apis/calls'
import { cancelMovieOrder, queryMovieAsyncOrder, queryMovieOrderDetail } from '@/core/apis/enjoy/movie-orders'
import { queryEnjoyOrderDetail } from '@/core/apis/enjoy/order-detail'
import {
  cancelEnjoyAppointment,
  cancelEnjoyOrder,
  checkTicketBeRefund,
  createEnjoyEvaluation,
  queryEnjoyAppointDetail,
  queryEnjoyAsyncOrder,
  queryEnjoyOrderList,
} from '@/core/apis/enjoy/orders'
import { getBizCouponPageSetting } from '@/core/apis/pay-success'
import { BusinessType } from '@/core/enums/business-type'
import { EnjoyOrderStatus, EnjoyOrderType, RefundRule } from '@/core/enums/enjoy-order'
import type { OrderAction, OrderActionContext } from '@/core/orders/use-order-actions'
import { paySuccessUrl } from '@/core/service/links/app-pages'
import { getStorage, StorageKey } from '@/core/storage'
import { isSameId } from '@/core/utils/ids'
import { forgetCodes } from '../order-page/kept-codes'

/**
 * The popup's code is loaded when it is first shown, not together with the buttons.
 */
const OrderReviewPopup = defineAsyncComponent(() => import('./order-review-popup.vue'))

const ask = { title: '确认取消订单吗？' }

/** An order of a show, as its card and its page know it. */
export interface ShowOrder {
  orderId: string
  isToBePay?: boolean
  isActivityToBeUse?: boolean
  productId?: string
  productTicketId?: string
  /** Fen. */
  sum?: number
  /** A `RefundRule`, where the list tells it. */
  returnSet?: number
}

/**
 * A missing rule isn't among these, so such an order goes on to the service's check.
 */
const neverRefunded: (number | undefined)[] = [RefundRule.NonRefundable, RefundRule.NonSupportFree]

async function openRefund({ orderId, returnSet }: ShowOrder, { whenShown }: OrderActionContext) {
  const isNever = neverRefunded.includes(returnSet)
  // A rule that excludes refunds saves the request. Otherwise the service decides, and the
  // standing words appear when it gives no answer or leaves out the reason.
  const { canBeRefund, notRefundReason: content = '暂时不能申请退款，请稍后再试' } = (isNever ? { notRefundReason: '该商品不支持退款' } : await checkTicketBeRefund(orderId)) ?? {}
  await whenShown(() => {
    if (canBeRefund) openPage('/sub/enjoy/pages/order/g-refund/apply', { orderId })
    else void showModal({ content, showCancel: false })
  })
}

/** The ticket of an unpaid order, which only lists tell; nobody who pays waits for that in vain. */
async function ticketOf(orderId: string): Promise<string | undefined> {
  // Looks through the first ten unpaid orders only; an order further down is paid for without its
  // ticket.
  const query = { pageNo: 1, pageSize: 10, orderType: EnjoyOrderType.Activity, comboStatus: [EnjoyOrderStatus.ToBePay] }
  // An error or a timeout becomes undefined here, and the payment then goes ahead with no
  // `goodsId`.
  const page = await queryEnjoyOrderList(query, { ...quiet, timeout: 2000 }).catch(() => undefined)
  return page?.list.find((row) => isSameId(row.orderId, orderId))?.productTicketId
}

/** The buttons, from left to right. */
export function showOrderActions(order: ShowOrder): OrderAction[] {
  const { orderId, productId: subjectId, productTicketId, sum } = order
  return [
    {
      text: '取消',
      when: Boolean(order.isToBePay),
      run: ({ change }) =>
        change({ ask, send: () => cancelEnjoyOrder(orderId), isDone: async () => (await queryEnjoyOrderDetail(orderId)).isPayCanceled, done: '已取消' }),
    },
    {
      text: '去支付',
      when: Boolean(order.isToBePay),
      isMain: true,
      run({ pay }) {
        // Starts before `pay` and is awaited only within `ask`, so the lookup overlaps with
        // whatever `pay` does first. No lookup is made when the order already names its ticket.
        const ticket = productTicketId ?? ticketOf(orderId)
        return pay({ orderId, ask: async () => queryEnjoyAsyncOrder({ orderId, subjectId, goodsId: await ticket, sum }) })
      },
    },
    { text: '申请退款', when: Boolean(order.isActivityToBeUse), run: (context) => openRefund(order, context) },
  ]
}

/** Takes back a free visit; its page may go by another number. */
export const visitCancellation = (id: string, when: boolean, orderId = id): OrderAction => ({
  text: '取消预约',
  when,
  async run({ change }) {
    const isCanceled = await change({
      ask: { title: '确认取消预约吗？' },
      // The service knows the visit by `id`, while the kept codes go by `orderId`; the two are the
      // same unless the caller passes both.
      send: () => cancelEnjoyAppointment(id),
      isDone: async () => (await queryEnjoyAppointDetail(id)).isAppoCanceled,
      done: '已取消',
    })
    // A visit that still stands needs its codes at the gate, so they stay unless the cancelling
    // went through.
    if (isCanceled) forgetCodes(orderId)
  },
})

interface Review {
  rate: number
  content: string
}

/** Stars and a few words on a show or a visit; `isDone` tells whether they have arrived. */
export const reviewing = (orderId: string, when: boolean, evaluation: object, isDone: () => Promise<boolean>): OrderAction => ({
  text: '评价',
  when,
  isMain: true,
  // `submit` refers to `close`, which is assigned further down. That works because the popup can
  // submit only after `open` has returned; calling `submit` earlier would throw.
  run({ change, open }) {
    const { avatar, nickName } = getStorage<Partial<UserInfo>>(StorageKey.userInfo) ?? {}
    async function submit({ rate, content }: Review) {
      // Words of blanks alone are sent as null. `evaluation` is spread last, so its fields win
      // over those of the same name before it.
      const review = { orderId, rate, content: content.trim() || null, headImageUrl: avatar, userNickname: nickName, ...evaluation }
      // The popup closes only on success; after a failure it stays open with what the user has
      // entered.
      if (await change({ waiting: '加载中…', send: () => createEnjoyEvaluation(review), isDone, done: '评价成功' })) close()
    }
    const close = open(OrderReviewPopup, { onSubmit: submit })
  },
})

/** Some films lead on to a page of coupons once they are paid; nobody who pays waits for that in vain. */
async function pageAfterPaying(orderId: string, goodsId?: string): Promise<string> {
  // A failed request counts as no setting, and the user lands on the usual page after paying.
  const { isNeedJump, pageUrl: url } = (await getBizCouponPageSetting({ bizType: BusinessType.Entertainment, goodsId }, 2000).catch(() => undefined)) ?? {}
  // Both are needed: a jump without an address falls through to the usual page.
  if (isNeedJump && url) return url
  const order = pageUrl('/sub/enjoy/pages/order/g-movie/detail', { id: orderId })
  return paySuccessUrl({ orderId, url: order, businessType: BusinessType.Entertainment, goodsId })
}

/** Tickets for a film. */
export function filmOrderActions({ orderId, status, productId }: { orderId: string; status?: number; productId?: string }): OrderAction[] {
  // Shared by both buttons, so cancelling and paying are offered together or not at all.
  const when = status === EnjoyOrderStatus.ToBePay
  const isDone = async () => (await queryMovieOrderDetail<{ status?: number }>(orderId)).status === EnjoyOrderStatus.Canceled
  return [
    { text: '取消', when, run: ({ change }) => change({ ask, send: () => cancelMovieOrder(orderId), isDone, done: '已取消' }) },
    {
      text: '去支付',
      when,
      isMain: true,
      run({ pay }) {
        // Requested before `pay` is called, so that the address may be there by the time `ask`
        // awaits it.
        const next = pageAfterPaying(orderId, productId)
        return pay({ orderId, ask: async () => queryMovieAsyncOrder({ orderId, callbackUrl: await next }) })
      },
    },
  ]
}

/**
 * Any status other than waiting for a review counts as reviewed, since a review that has arrived
 * moves the order on.
 */
export const isShowReviewed = async (orderId: string) =>
  (await queryEnjoyOrderDetail(orderId)).orderBasicInfo.status !== EnjoyOrderStatus.ToBeEvaluate
/**
 * Visits carry a mark of their own for this, so their status isn't looked at.
 */
export const isVisitReviewed = async (id: string) => (await queryEnjoyAppointDetail(id)).isEvaluate === 1
