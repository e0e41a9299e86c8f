import { hideLoading, showModal, showToast } from '@/platform/feedback'

const longestToast = 20

/** Long messages need reading time: they stay until the user has confirmed them. */
export function showServerMessage(text = ''): void {
  if (text.length > longestToast) {
    hideLoading()
    void showModal({ content: text, showCancel: false })
  } else showToast({ title: text || '请求异常', duration: 3000 })
}
