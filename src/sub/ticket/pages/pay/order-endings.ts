/*
 * Carries out what follows once an order's preparation has ended. `endOrder` picks the handler by
 * the progress's `now` and passes it the progress and the caller's `Ending`. Payment and the paid
 * address are reached at once, three cases wait for a confirmation in `openDialog`, and the
 * unknown one shows at most a toast.
 */
import { showToast } from '@/platform/feedback'
import { navigateBack, navigateTo, pageUrl, quietly, redirectTo } from '@/platform/pages'
import type { PopupDialogInfo } from '@/components/popups/u-popup-dialog/use-popup-dialog'
import { payNewOrder } from '@/core/service/cashier'
import { navigateToUrl } from '@/core/service/jump-page/app'
import { scenicWaitingOrder } from '@/core/service/scenic-orders'
import type { OrderProgress } from './order-progress'

/** What the user sees at the end of an order's preparation, by how it ended. */
interface Ending {
  orderId: string
  /** Where the user goes once nothing is left to pay. */
  paidUrl: string
  openDialog: (info: PopupDialogInfo) => void
}

/**
 * Narrows the union to the member with this `now`, so a handler can destructure the fields of its
 * own case.
 */
type Outcome<Now extends OrderProgress['now']> = Extract<OrderProgress, { now: Now }>

/** An appeal is filed in the name of whoever filed the certificate. Whose it is stands in no address. */
async function openAppeal({ isListed, certificate }: Outcome<'appeal'>) {
  const { travelAgencyId: agencyId, type, cardNo, name } = certificate
  if (isListed) return navigateTo(pageUrl('/sub/mine/pages/special-certificate/appeal/index', { agencyId }))
  // The channel comes with the result of the navigation, so the person can be sent after the page
  // has opened, not before.
  const { channel } = await navigateTo(pageUrl('/sub/mine/pages/special-certificate/appeal/add/index', { isType: true, fromSource: 'scenic', type, agencyId }))
  return channel.emit('person', { cardNo, name })
}

/**
 * The mapped type demands a handler for every `now`: a new kind of progress won't compile until it
 * has an ending here.
 */
const endings: { [Now in OrderProgress['now']]: (progress: Outcome<Now>, ending: Ending) => unknown } = {
  paid: (_, { paidUrl }) => redirectTo(paidUrl),

  payable: ({ cashier }, { orderId }) => payNewOrder(cashier, orderId, scenicWaitingOrder(orderId)),

  activity: ({ message, html, url, title }, { openDialog }) =>
    openDialog({
      title: '温馨提示',
      content: html ? undefined : message,
      html,
      cancelText: '关闭',
      confirmText: '去看看',
      confirm: () => navigateToUrl(url, title),
    }),

  appeal: (progress, { openDialog }) =>
    openDialog({
      title: progress.message,
      hideCancel: true,
      confirmText: '身份证地区申诉',
      confirm: () => quietly(openAppeal(progress)),
    }),

  refused: ({ message, confirmText, goesBack }, { openDialog }) =>
    openDialog({
      title: '温馨提示',
      content: message,
      hideCancel: true,
      confirmText,
      // Without `goesBack` a confirmation leads nowhere, and the user stays on the page.
      confirm: () => goesBack && quietly(navigateBack()),
    }),

  unknown: ({ message }) => message && showToast(message),
}

export function endOrder<Now extends OrderProgress['now']>(progress: Outcome<Now> & { now: Now }, ending: Ending) {
  return endings[progress.now](progress, ending)
}
