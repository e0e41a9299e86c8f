import { feedback, hideLoading, hideToast, showModal, showToast } from '@/platform/feedback'

const longestToast = 20

/** What a page says itself: its other calls fail with the same words, a moment later. */
let said = { text: '', until: 0 }
const moment = 2000

/** Long messages need reading time: they stay until the user has confirmed them. */
export function showServerMessage(text = ''): void {
  if (text === said.text && Date.now() < said.until) return
  if (text.length > longestToast) {
    hideLoading()
    void showModal({ content: text, showCancel: false })
  } else showToast({ title: text || '请求异常', duration: 3000 })
}

/** For a page that says it itself. */
export function withdrawServerMessage(text: string): void {
  said = { text, until: Date.now() + moment }
  if (feedback.notice?.title === text) hideToast()
  feedback.modals.find(({ content, showCancel }) => content === text && !showCancel)?.answer(true)
}
