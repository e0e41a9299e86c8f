/** Toast, loading mask, dialogs and previews: app-wide, they outlive the page that called them. */
import { reactive } from 'vue'

export interface ToastOptions {
  title: string
  icon?: 'none' | 'success' | 'error'
  /** Milliseconds. */
  duration?: number
  /** Keeps taps from the page below. */
  mask?: boolean
}

export interface ModalOptions {
  title?: string
  content?: string
  showCancel?: boolean
  confirmText?: string
  cancelText?: string
  /** For what can't be undone: the button that leaves things as they are stands out. */
  prefersCancel?: boolean
  /** The app asks, whichever page is in front. */
  isOfApp?: boolean
}

export interface ActionSheetOptions {
  title?: string
  items: string[]
  /** Of the button that chooses none. */
  cancelText?: string
}

export interface Notice {
  kind: 'toast' | 'loading'
  title: string
  icon: 'none' | 'success' | 'error' | 'loading'
  mask: boolean
}

/** Stands at the top of the screen while the system asks its question below. */
export interface Explanation {
  title: string
  text: string
}

interface OpenModal extends Required<ModalOptions> {
  id: number
  answer: (confirmed: boolean) => void
}

interface OpenSheet extends ActionSheetOptions {
  answer: (index: number) => void
}

/** What `FeedbackHost` draws. Toast and loading share the one slot. */
export const feedback = reactive({
  notice: undefined as Notice | undefined,
  modals: [] as OpenModal[],
  sheet: undefined as OpenSheet | undefined,
  explanation: undefined as Explanation | undefined,
})

let noticeTimer: ReturnType<typeof setTimeout> | undefined
let lastModal = 0

function show(notice: Notice): () => void {
  clearTimeout(noticeTimer)
  feedback.notice = notice
  const shown = feedback.notice
  return () => {
    if (feedback.notice === shown) feedback.notice = undefined
  }
}

export function showToast(options: ToastOptions | string): void {
  const { title, icon = 'none', duration = 1500, mask = false } = typeof options === 'string' ? { title: options } : options
  noticeTimer = setTimeout(show({ kind: 'toast', title, icon, mask }), duration)
}

/** For whatever leads nowhere yet: no tap is silent. */
export const toastComingSoon = () => showToast('敬请期待')

export function hideToast() {
  if (feedback.notice?.kind === 'toast') feedback.notice = undefined
}

/** The answer ends this mask only, and nothing when a newer notice has replaced it. */
export const showLoading = (title = '加载中', mask = true): (() => void) =>
  show({ kind: 'loading', title, icon: 'loading', mask })

/** Ends whatever mask stands. */
export function hideLoading() {
  if (feedback.notice?.kind === 'loading') feedback.notice = undefined
}

/** Whether the user confirmed. */
export function showModal(options: ModalOptions): Promise<boolean> {
  return new Promise((resolve) => {
    const id = ++lastModal
    feedback.modals.push({
      id,
      title: '',
      content: '',
      showCancel: true,
      confirmText: '确定',
      cancelText: '取消',
      prefersCancel: false,
      isOfApp: false,
      ...options,
      answer(confirmed) {
        feedback.modals = feedback.modals.filter((modal) => modal.id !== id)
        resolve(confirmed)
      },
    })
  })
}

/** The index of the chosen item, -1 when the sheet was closed. */
export function showActionSheet(options: ActionSheetOptions): Promise<number> {
  feedback.sheet?.answer(-1)
  return new Promise((resolve) => {
    feedback.sheet = {
      ...options,
      answer(index) {
        feedback.sheet = undefined
        resolve(index)
      },
    }
  })
}

/** A question belongs to the page that asked: once another is in front the answer is no. What only tells something waits for its reader. */
export function withdrawQuestions(): void {
  for (const { showCancel, isOfApp, answer } of feedback.modals) if (showCancel && !isOfApp) answer(false)
  feedback.sheet?.answer(-1)
}

export async function previewImages(urls: string[], current = 0): Promise<void> {
  const { openImagePreview } = await import('./image-preview')
  openImagePreview(urls, current)
}
