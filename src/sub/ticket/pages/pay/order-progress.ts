import { isSuccess, ServerError, type Answer } from '@/core/apis/answers'
import type { ScenicAsynOrderAnswer } from '@/core/apis/ticket/orders'
import { halfPriceErrorTexts } from '@/core/enums/response-code'
import { AppealRedirectType, AsyncOrderFlag, NextStepMethod, nextStepButtonTexts } from '@/core/enums/scenic-order'
import type { CashierProgress } from '@/core/orders/use-order-payment'
import { escapeHtml } from '@/core/utils/rich-text-html'

/** Why an order has failed, and what helps. */
export type OrderFailure =
  /** An activity comes first; `html` says why for each visitor, else `message`. */
  | { now: 'activity'; message: string; html?: string; url: string; title: string }
  | { now: 'appeal'; message: string; isListed: boolean; certificate: NonNullable<Data['certificateInfoListDTO']> }
  | { now: 'refused'; message: string; confirmText?: string; goesBack: boolean }

type Data = ScenicAsynOrderAnswer

/** Why each visitor can't have the half price. */
function reasonsHtml({ activityPermissionUseDTO }: Data): string {
  const visitors = (activityPermissionUseDTO?.result ?? []).map(({ ownerName = '', failReasons = [] }) => {
    const reasons = failReasons.map(({ code = '' }, at) => `<p>失败原因${at + 1}：${escapeHtml(halfPriceErrorTexts[code] ?? '')}</p>`)
    return `<p><strong>游客&nbsp;&nbsp;${escapeHtml(ownerName)}：</strong></p>${reasons.join('')}`
  })
  return `<h4>下单失败！</h4>${visitors.join('')}<p>点击下方<strong>"去看看"</strong>，前往营销活动页面了解详情。</p>`
}

function failureOf(data: Data): OrderFailure {
  const { message = '', redirectType, nextStepMethod, certificateInfoListDTO } = data
  if (redirectType) {
    return { now: 'appeal', message, isListed: redirectType === AppealRedirectType.appealingList, certificate: certificateInfoListDTO ?? {} }
  }
  return {
    now: 'refused',
    message,
    confirmText: nextStepMethod ? nextStepButtonTexts[nextStepMethod] : '好的',
    goesBack: nextStepMethod === NextStepMethod.return,
  }
}

/** Where an order stands that is prepared for payment in the background. Rejects when it can't be asked about. */
export function progressOf(answer: Answer<Data>): CashierProgress & { failure?: OrderFailure } {
  const data = answer.data ?? {}
  const { nextStepMethod, activityPermissionUseDTO, message = '', flag, noPayment, cashStageResultVO } = data
  const isExplained = nextStepMethod === NextStepMethod.redirect_frontend
  if (isExplained || nextStepMethod === NextStepMethod.redirect) {
    const { activityUrl: url = '', activityName: title = '' } = activityPermissionUseDTO?.activityInfo ?? {}
    return { flag: AsyncOrderFlag.fail, failure: { now: 'activity', message, html: isExplained ? reasonsHtml(data) : undefined, url, title } }
  }
  // The road of requests has shown the reason of the service, but none that stands in the data.
  if (!isSuccess(answer)) throw new ServerError(message)
  if (noPayment) return { flag: AsyncOrderFlag.success, noPayment }
  return { flag, ...cashStageResultVO, failure: flag === AsyncOrderFlag.fail ? failureOf(data) : undefined }
}
