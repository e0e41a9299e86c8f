/*
 * Gives the page of an order its buttons and what they do. The page owns the order: `state` is
 * read anew at each use, and `reload` is called when the order may have changed. The buttons
 * follow from that state, and the page passes the tapped one to `run`, which carries it out under
 * the guard that `busy` belongs to. Canceling and deleting also mark the order lists stale and
 * send an event to the opener.
 */
import { computed } from 'vue'
import { navigateBack, onShow, openPage, type PageName, quietly, useOpenerChannel, usePagePause, usePageTimeout } from '@/platform/pages'
import { hotelOrderActions, type HotelOrderAction } from '@/components/hotel-order-card/hotel-order'
import { useGuardedAction } from '@/core/composables/use-guarded-action'
import {
  askForHotelRefund,
  cancelHotelOrder,
  confirmsCancel,
  confirmsDelete,
  deleteHotelPackageOrder,
} from '@/core/service/hotel-orders'
import { markOrderListsStale } from '@/core/service/order-lists'
import { useBurialPoint, type PageViewOptions } from '@/core/tracking'

interface OrderState {
  orderNo: string
  orderStatus: number
  refundStatus?: number
}

/** What the page of an order can do with it, in any hotel system. Whoever opened the page hears of changes. */
export function useOrderPage(type: number, state: () => OrderState | undefined, reload: () => unknown, view: PageViewOptions) {
  const { startBurialPointTrack } = useBurialPoint()
  onShow(() => startBurialPointTrack(view))
  const opener = useOpenerChannel()
  const later = usePageTimeout()
  const pause = usePagePause()
  // A function, because the order may not be loaded yet when the page is set up; until then the
  // number is ''.
  const orderNo = () => state()?.orderNo ?? ''

  // The service comes first: if it refuses, no list is marked and the opener hears nothing. The
  // event is only scheduled, so the reload doesn't wait for its 1.5 seconds.
  async function cancel() {
    await cancelHotelOrder(type, orderNo())
    markOrderListsStale()
    later(() => opener.emit('refreshOrderList'), 1500)
    await reload()
  }

  // Here the two seconds are waited out, and the opener is told before the page is left. There is
  // no reload, as the order is gone.
  async function remove() {
    await deleteHotelPackageOrder(orderNo())
    markOrderListsStale()
    await pause(2000)
    opener.emit('onDelete')
    quietly(navigateBack())
  }

  const open = (page: PageName<'/sub/hotel/pages/', '/index'>, events = {}) => openPage(`/sub/hotel/pages/${page}/index`, { orderNo: orderNo(), type }, { events })

  // Canceling and deleting go on only after the user has confirmed. `reload` reaches the review
  // page as an event handler, so that page can refresh this one.
  const all: Partial<Record<HotelOrderAction, { text: string; isMain?: boolean; run: () => unknown }>> = {
    cancel: { text: '取消', run: async () => (await confirmsCancel()) && cancel() },
    pay: { text: '去支付', isMain: true, run: () => open('home/pay-order') },
    delete: { text: '删除', run: async () => (await confirmsDelete()) && remove() },
    refund: { text: '申请退款', run: () => askForHotelRefund(type, orderNo(), reload) },
    evaluate: { text: '评价', isMain: true, run: () => open('order/order-evaluated', { refreshPage: reload }) },
  }
  const buttons = computed(() => {
    const order = state()
    // An action without an entry in `all` gets no button, and without an order there are none.
    return order ? hotelOrderActions({ ...order, orderType: type, showRefundRecords: false }).flatMap((action) => all[action] ?? []) : []
  })
  const { busy, run } = useGuardedAction((action: { run: () => unknown }) => action.run())

  return {
    buttons,
    busy,
    run,
    open,
    /** Its time to pay is up; the service may have been faster. */
    expire: () => cancel().catch(reload),
  }
}
