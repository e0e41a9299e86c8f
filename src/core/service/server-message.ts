import { feedback, hideLoading, hideToast, showModal, showToast } from '@/platform/feedback'

const longestToast = 20

/** Whether the service only asks to try again later. */
export const asksForPatience = (text = '') => /稍后|重试|繁忙|异常|超时/.test(text)

/** What a page says itself: its other calls fail with the same words, a moment later. */
let isSaid = (_text?: string) => false
let saidAt = 0
const moment = 1000

/** Long messages need reading time: they stay until the user has confirmed them. */
export function showServerMessage(text = ''): void {
  if (Date.now() - saidAt < moment && isSaid(text)) return
  if (text.length > longestToast) {
    hideLoading()
    void showModal({ content: text, showCancel: false })
  } else showToast({ title: text || '请求异常', duration: 3000 })
}

/** For a page that says it itself; without a text, that something didn't come and can be asked for again. */
export function withdrawServerMessage(text?: string): void {
  isSaid = text === undefined ? asksForPatience : (words) => words === text
  saidAt = Date.now()
  if (isSaid(feedback.notice?.title)) hideToast()
  feedback.modals.find(({ content, showCancel }) => isSaid(content) && !showCancel)?.answer(true)
}
