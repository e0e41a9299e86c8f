import { navigateBack, navigateTo, pageUrl, quietly } from '@/platform/pages'
import type { PopupDialogInfo } from '@/components/popups/u-popup-dialog/use-popup-dialog'
import { navigateToUrl } from '@/core/service/jump-page/app'
import type { OrderFailure } from './order-progress'

type Failure<Now extends OrderFailure['now']> = Extract<OrderFailure, { now: Now }>

/** An appeal is filed in the name of the user or agency that filed the certificate. The address doesn't say whose it is. */
async function openAppeal({ isListed, certificate }: Failure<'appeal'>) {
  const { travelAgencyId: agencyId, type, cardNo, name } = certificate
  if (isListed) return navigateTo(pageUrl('/sub/mine/pages/special-certificate/appeal/index', { agencyId }))
  const { channel } = await navigateTo(pageUrl('/sub/mine/pages/special-certificate/appeal/add/index', { isType: true, fromSource: 'scenic', type, agencyId }))
  return channel.emit('person', { cardNo, name })
}

const questions: { [Now in OrderFailure['now']]: (failure: Failure<Now>) => PopupDialogInfo } = {
  activity: ({ message, html, url, title }) => ({
    title: '温馨提示',
    content: html ? undefined : message,
    html,
    cancelText: '关闭',
    confirmText: '去看看',
    confirm: () => navigateToUrl(url, title),
  }),

  appeal: (failure) => ({
    title: failure.message,
    hideCancel: true,
    confirmText: '身份证地区申诉',
    confirm: () => quietly(openAppeal(failure)),
  }),

  refused: ({ message, confirmText, goesBack }) => ({
    title: '温馨提示',
    content: message,
    hideCancel: true,
    confirmText,
    confirm: () => goesBack && quietly(navigateBack()),
  }),
}

/** Says why an order has failed, and leads to what helps. */
export const questionOf = <Now extends OrderFailure['now']>(failure: Failure<Now> & { now: Now }) => questions[failure.now](failure)
