import { feedback, hideLoading, hideToast, showModal, showToast } from '@/platform/feedback'

const longestToast = 20

/** Whether the service only asks to try again later, or has failed itself. */
export const asksForPatience = (text = '') => /稍后|重试|繁忙|异常|超时|服务器|(内部|系统|未知)错误|server error/i.test(text)

const moment = 1000
const isRecent = (time: number) => Date.now() - time < moment
const isShown = (text: string) => feedback.notice?.title === text || feedback.modals.some(({ content }) => content === text)

/** What a page says itself: its other calls fail with the same words, a moment later. */
let isSaid = (_text?: string) => false
let saidAt = 0
/** What came of a tap. */
let told = ''
/** When a call last said something on its way. */
let passedAt = 0

/** What came of a tap. Long messages need reading time: they stay until the user has confirmed them. */
export function showServerMessage(text = ''): void {
  told = text || '请求异常'
  passedAt = 0
  if (told.length > longestToast) {
    hideLoading()
    if (!isShown(told)) void showModal({ content: told, showCancel: false })
  } else showToast({ title: told, duration: 3000 })
}

/** What a call says on its way. A page may say it itself, and a user who reads why his tap failed needn't hear that more has. */
export function passOnMessage(text = ''): void {
  if ((isRecent(saidAt) && isSaid(text)) || (asksForPatience(text) && isShown(told))) return
  showServerMessage(text)
  told = ''
  passedAt = Date.now()
}

/** For a page that says it itself; without a text, that something didn't come and can be asked for again. */
export function withdrawServerMessage(text?: string): void {
  isSaid = text === undefined ? asksForPatience : (words) => words === text
  saidAt = Date.now()
  if (text === undefined && !isRecent(passedAt)) return
  if (isSaid(feedback.notice?.title)) hideToast()
  feedback.modals.find(({ content, showCancel }) => isSaid(content) && !showCancel)?.answer(true)
}
