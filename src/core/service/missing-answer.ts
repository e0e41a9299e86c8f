import { showToast } from '@/platform/feedback'
import { HttpFailure } from '@/platform/http'
import { ServerError, UnreadableAnswer } from '@/core/apis/answers'

/** For what a tap asked for: says that no answer came. A server's refusal has been shown on its way here. */
export function tellMissingAnswer(error: unknown): void {
  if (error instanceof UnreadableAnswer) showToast({ title: '服务暂时没有响应，请检查网络后重试', duration: 3000 })
  else if (error instanceof HttpFailure) showToast({ title: '网络不给力，请检查网络后重试', duration: 3000 })
  else if (!(error instanceof ServerError)) {
    // An answer lacks what its reader needs.
    if (error instanceof TypeError) showToast({ title: '请求异常', duration: 3000 })
    throw error
  }
}
