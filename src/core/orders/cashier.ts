import { nativePhone } from '@/platform/device/phone'
import { getSystemInfo } from '@/platform/device/system-info'
import { showToast } from '@/platform/feedback'
import { behindNativeSurface, getCurrentPages, navigateBack, openAddress, quietly, redirectTo } from '@/platform/pages'
import { apiPrefixes } from '@/core/config'
import { OsPlatform } from '@/core/enums/platform'
import { navigateToUrl, redirectToUrl } from '@/core/service/jump-page/app'
import { removeStorage, setStorage, StorageKey } from '@/core/storage'
import { loadPayEventsOnce, trackPayClick } from '@/core/tracking/pay-events'
import { readRecord } from '@/core/utils/json'
import { isHttpUrl, matchesPrefix } from '@/core/utils/url'
import { markOrderListsStale } from './order-lists'
import { remindOfOrder, type WaitingOrder } from './waiting-order'

interface CashierOptions {
  /** The calling page stays below whatever the payment leads to. */
  isNavigateTo?: boolean
  /** The user hears of it when he comes back without having paid. */
  order?: WaitingOrder
}

/** Some orders don't tell how long they wait for their money. */
const longestWait = 30 * 60_000

const phonesWithCashier: string[] = [OsPlatform.android, OsPlatform.ios]

/** Whether an address is one of the payment platform's, and so may be opened as the cashier. */
export const isCashierUrl = (url: string) => matchesPrefix(url, apiPrefixes.pqmDomain)

/**
 * Hands an address of the payment platform to the phone's cashier, whose result then moves the
 * pages by itself. Answers true when the cashier opens; for any other address nothing happens.
 */
export async function openCashier(url: string, orderId?: string, { isNavigateTo = false, order }: CashierOptions = {}) {
  const { platform } = getSystemInfo()
  const phone = phonesWithCashier.includes(platform) && isCashierUrl(url) ? nativePhone() : undefined
  if (phone || platform !== OsPlatform.ios) recordPayClick(platform, orderId)
  if (!phone) return undefined

  if (order) setStorage(StorageKey.orderAtCashier, { ...order, until: order.until ?? Date.now() + longestWait })
  const json = JSON.stringify({ cashdeskUrl: `${url}&applicationTypeCode=${platform}` })
  void behindNativeSurface(phone.openCashier({ title: '收银台', json }))
    .catch(() => ({ payResult: { status: 'back' } }))
    .then((result) => {
      if (order) removeStorage({ key: StorageKey.orderAtCashier })
      handlePayResult(result, isNavigateTo, order)
    })
  return true
}

/** A browser has no cashier; the order can be paid from its page on the phone. */
export const tellToPayInApp = () => showToast({ title: '请在App内打开订单完成支付', duration: 3000 })

/** Opens the cashier over the page that shows the order, or says where it can be paid. */
export async function payPlacedOrder(url: string, orderId: string): Promise<boolean> {
  const isOpen = Boolean(await openCashier(url, orderId, { isNavigateTo: true }))
  if (!isOpen) tellToPayInApp()
  return isOpen
}

/** Nobody waits for this. Reports of iOS have no use for a click without the fields of its dictionary. */
function recordPayClick(platform: string, orderId?: string) {
  const record = () => trackPayClick(orderId)
  loadPayEventsOnce().then(record, () => platform !== OsPlatform.ios && record())
}

/** Opens the cashier in place of the form that has placed the order; where there is none, the order's page. */
export async function payNewOrder(url: string, orderId: string, order: WaitingOrder): Promise<boolean> {
  if (await openCashier(url, orderId, { order })) return true
  tellToPayInApp()
  await redirectTo(order.url)
  return false
}

const ordersPage = '/sub/mine/pages/order/index'

/** For a partner's site where something was paid: the list of orders takes its place, unless it lies below. */
function showOrders() {
  markOrderListsStale()
  const [below] = getCurrentPages().slice(-2, -1)
  if (below?.path === ordersPage) quietly(navigateBack())
  else openAddress(ordersPage, { replace: true })
}

interface PayResult {
  /** "fail", "back" (the user left), anything else: paid. */
  status?: string
  msg?: string
  redirectUrl?: string
}

/** Moves on from the cashier; its result comes as a record or as JSON text. */
export function handlePayResult(result: unknown, isNavigateTo = false, order?: WaitingOrder): void {
  const { payResult } = readRecord<{ payResult: PayResult }>(result)
  if (!payResult) return
  const { status, msg = '', redirectUrl = '' } = payResult
  const waiting = isNavigateTo ? undefined : order
  const failure = status === 'fail' ? msg : undefined
  if (failure !== undefined && !waiting) showToast(failure)
  if (status === 'fail' || status === 'back') {
    if (!isNavigateTo) quietly(navigateBack().then(() => waiting && remindOfOrder(waiting, failure)))
  } else if (isHttpUrl(redirectUrl)) {
    if (isNavigateTo) navigateToUrl(redirectUrl)
    else redirectToUrl(redirectUrl)
  } else {
    // Where the cashier names no page, the order's own says that it is paid.
    const page = redirectUrl || order?.url
    if (page) openAddress(page, { replace: !isNavigateTo })
    else if (!isNavigateTo) showOrders()
  }
}
