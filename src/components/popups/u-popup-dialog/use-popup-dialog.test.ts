/*
 * Runs the dialog's logic under fake timers, with a stub for the mounted dialog that only records
 * whether it is open. The cases cover answers and closings that overlap with the next question,
 * and a dialog that the page closes itself.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { usePopupDialog } from './use-popup-dialog'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

function dialog() {
  const shown = { open: false }
  const questions = usePopupDialog()
  questions.dialogRef.value = { open: () => (shown.open = true), close: () => (shown.open = false) }
  return { shown, ...questions }
}

it('keeps a question that the answer to the last one opened, until it is answered itself', () => {
  const { shown, openDialog, onDialogConfirm, dialogInfo } = dialog()
  const confirm = vi.fn()
  openDialog({ title: '第一问', confirm: () => openDialog({ title: '第二问', confirm }) })
  onDialogConfirm()
  // No fake time has passed since the second question replaced the first, so this tap falls within
  // the 300 ms and is dropped.
  onDialogConfirm()
  vi.advanceTimersByTime(300)
  expect(shown.open).toBe(true)
  expect(dialogInfo.value?.title).toBe('第二问')
  expect(confirm).not.toHaveBeenCalled()
  onDialogConfirm()
  expect(confirm).toHaveBeenCalledOnce()
})

it('keeps a question that opens while the last one fades out', () => {
  const { shown, openDialog, onDialogClose, visible } = dialog()
  openDialog({ title: '第一问' })
  onDialogClose()
  expect(shown.open).toBe(false)
  openDialog({ title: '第二问' })
  // Opening the second question cleared the timer of the first; had it survived, it would empty
  // `dialogInfo` here and `visible` would turn false.
  vi.runAllTimers()
  expect(shown.open && visible.value).toBe(true)
})

it('leaves a dialog with beforeClose to the page', () => {
  const { shown, openDialog, onDialogConfirm, onDialogClose, visible } = dialog()
  const close = vi.fn()
  openDialog({ beforeClose: true, close })
  onDialogConfirm()
  expect(shown.open).toBe(true)
  // The silent flag closes the dialog without calling `close`, which stands for a cancellation.
  onDialogClose(true)
  vi.runAllTimers()
  expect(visible.value).toBe(false)
  expect(close).not.toHaveBeenCalled()
})
