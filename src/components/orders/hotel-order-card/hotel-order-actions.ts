/*
 * Turns the state of a hotel order into buttons and carries out what they do. `hotelOrderActions`
 * builds an action for each possible offer and returns those that `hotelOrderOffers` names, so the
 * states that show a button are not decided here. Cancelling and deleting go through the context's
 * `change`, with a request and a check of whether it took effect, while the code and the refund
 * ask a service before they show anything. `endUnpaidHotelOrder` stands apart and cancels without
 * a button.
 */
import { defineAsyncComponent } from 'vue'
import { showLoading, showModal, showToast } from '@/platform/feedback'
import { openPage, pageUrl } from '@/platform/pages'
import { ServerError } from '@/core/apis/answers'
import { quiet } from '@/core/apis/calls'
import { deleteHotOrder, generateHotelWriteOffQr, getHotOrderDetail, preCheckThirdRefund } from '@/core/apis/hotel/orders'
import { HotelOrderType } from '@/core/enums/hotel'
import { hotelOrderStatusText } from '@/core/enums/hotel-order'
import { hotelOrderKind } from '@/core/orders/hotel-orders'
import { isHotelPayTimeOver } from '@/core/orders/hotel-pay-time'
import { forgetSentOrder } from '@/core/orders/sent-orders'
import type { OrderAction, OrderActionContext } from '@/core/orders/use-order-actions'
import { signedInUserId } from '@/core/storage'
import { forgetCodes, keepCodes, keptCodes } from '../order-page/kept-codes'
import { oneCode } from '../order-page/use-drawn-code'
import { hotelOrderOffers, type HotelOrderOffer } from './hotel-order'

const WriteOffPopup = defineAsyncComponent(() => import('../../popups/write-off-popup/write-off-popup.vue'))

/** An order of any hotel system, as its card and its page know it. */
export interface HotelOrder {
  orderNo?: string
  /** A `HotelOrderType`. */
  orderType?: number
  orderStatus?: number
  refundStatus?: number
  orderTime?: string
  showRefundRecords?: boolean
}

/** It stays on the phone: where it can't be had now, the order's page shows the last one. */
async function showCode(orderNo: string, { open, whenShown }: OrderActionContext) {
  const page = pageUrl('/sub/hotel/pages/order/hot-order-details/index', { orderNo })
  // Read before the first wait, so the codes are kept under the user who asked for them, whoever
  // is signed in when the answers arrive.
  const userId = signedInUserId()
  const endLoading = showLoading('二维码生成中')
  // A failed request becomes undefined, which leads to the codes kept earlier instead of an error.
  const order = await getHotOrderDetail(orderNo).catch(() => undefined)
  const code = order?.verificationCode
  const picture = code && (await generateHotelWriteOffQr(code))
  endLoading()
  if (code && picture) {
    // The popup opens before the codes are stored, so the user need not wait for the storage.
    open(WriteOffPopup, { code, picture })
    const status = hotelOrderStatusText(HotelOrderType.HOT, order.orderStatus)
    await keepCodes(page, { status }, { title: order.itemName, groups: oneCode(code, picture) }, userId)
  } else if (keptCodes(page)) await whenShown(() => openPage(page))
  else showToast('二维码生成失败，请重试！')
}

/** Houses that sell their own rooms may take no refund now. */
async function openRefund({ orderNo = '', orderType: type }: HotelOrder, { whenShown }: OrderActionContext) {
  // The check is asked for this one type; for others `refusal` is false and the form opens
  // directly. A text that comes back is shown as the reason, and the form stays closed.
  const refusal = type === HotelOrderType.PMS_DINGDANLL && (await preCheckThirdRefund(orderNo))
  await whenShown(() => {
    if (refusal) void showModal({ title: '温馨提示', content: refusal, showCancel: false, confirmText: '确 定' })
    else openPage('/sub/hotel/pages/order/refund-application/index', { orderNo, type })
  })
}

/**
 * Gone means an empty answer or a `ServerError`. Any other failure, such as a lost connection,
 * says nothing about the order and counts as not deleted.
 */
const isDeleted = (orderNo: string) =>
  getHotOrderDetail(orderNo).then(
    (order) => !order,
    (error) => error instanceof ServerError,
  )

/** The buttons, from left to right. */
export function hotelOrderActions(order: HotelOrder): OrderAction[] {
  const { orderNo = '', orderType: type } = order
  const { cancel, isCanceled } = hotelOrderKind(type)
  // Typed by `HotelOrderOffer`, so a new offer without an action here does not compile. The order
  // of these entries has no effect on the screen.
  const actions: Record<HotelOrderOffer, OrderAction> = {
    cancel: {
      text: '取消',
      run: ({ change }) =>
        change({
          ask: { title: '您确定要取消当前选中订单吗?' },
          waiting: '取消订单中...',
          send: () => cancel(orderNo),
          isDone: () => isCanceled(orderNo),
          done: '订单取消成功',
        }),
    },
    pay: { text: '去支付', isMain: true, run: () => openPage('/sub/hotel/pages/home/pay-order/index', { orderNo, type }) },
    delete: {
      text: '删除',
      async run({ change }) {
        const isGone = await change({
          ask: { title: '您确定要删除当前选中订单吗?' },
          waiting: '删除订单中...',
          // Just packages get here, since the offers list no state of other hotels for deleting;
          // hence the one fixed request, unlike `cancel`, which depends on the type.
          send: () => deleteHotOrder(orderNo),
          isDone: () => isDeleted(orderNo),
          done: '删除订单成功',
          ends: true,
        })
        // What the phone keeps of the order is dropped only after the deletion is confirmed;
        // otherwise its codes would be lost while the order still exists.
        if (!isGone) return
        forgetCodes(orderNo)
        await forgetSentOrder(orderNo)
      },
    },
    showCode: { text: '查看券码', isMain: true, run: (context) => showCode(orderNo, context) },
    refundRecords: { text: '退款记录', run: () => openPage('/sub/hotel/pages/order/refund-log/index', { orderNo, orderType: type }) },
    refund: { text: '申请退款', run: (context) => openRefund(order, context) },
    evaluate: { text: '评价', isMain: true, run: () => openPage('/sub/hotel/pages/order/order-evaluated/index', { orderNo, type, tabsKey: 3 }) },
    intervene: { text: '申请平台介入', run: () => openPage('/sub/hotel/pages/order/customer-service/index') },
  }
  // The offers set the sequence: a package waiting for payment gives `cancel`, `pay` and so 取消,
  // 去支付.
  return hotelOrderOffers(order).map((offer) => actions[offer])
}

/** Whether the order was ended: its service leaves that to the app, but only by its own clock. `stays` as `usePayDeadline` hands it out. */
export async function endUnpaidHotelOrder(order: HotelOrder, stays: () => boolean): Promise<boolean> {
  // `stays` is asked after the clock, because the order may have stopped mattering during that
  // wait; asked first, its answer could be outdated when the cancelling starts.
  if (!(await isHotelPayTimeOver(order)) || !stays()) return false
  await hotelOrderKind(order.orderType).cancel(order.orderNo ?? '', quiet)
  return true
}
