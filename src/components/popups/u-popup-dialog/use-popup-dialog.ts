import { computed, ref, shallowRef } from 'vue'

/** One question of a page. */
export interface PopupDialogInfo {
  title?: string
  content?: string
  /** Text from a server; `u-popup-dialog` draws it below the content. */
  html?: string
  confirmText?: string
  cancelText?: string
  hideCancel?: boolean
  /** Confirming leaves the dialog open; the page closes it. */
  beforeClose?: boolean
  confirm?: () => void
  /** The dialog was cancelled. */
  close?: () => void
}

/** As long as the dialog fades out, its texts stay. */
const fadeOut = 300

/**
 * Lets a page ask different questions through one dialog of its own, which takes `dialogRef`
 * (`:ref="question.dialogRef"`), shows the texts of `dialogInfo` and hands back the answer.
 */
export function usePopupDialog() {
  const dialogRef = ref<{ open: () => void; close: () => void }>()
  const dialogInfo = shallowRef<PopupDialogInfo>()
  let drop: ReturnType<typeof setTimeout> | undefined
  /** When a question took the place of another: a double tap on the last one is no answer to it. */
  let replacedAt = -Infinity

  function openDialog(info: PopupDialogInfo) {
    clearTimeout(drop)
    if (dialogInfo.value) replacedAt = Date.now()
    dialogInfo.value = info
    dialogRef.value?.open()
  }

  /** An answer may have opened the next question already; that one stays. */
  function leave(info: PopupDialogInfo | undefined) {
    if (dialogInfo.value !== info) return
    dialogRef.value?.close()
    clearTimeout(drop)
    drop = setTimeout(() => (dialogInfo.value = undefined), fadeOut)
  }

  function onDialogClose(silent = false) {
    const info = dialogInfo.value
    if (!silent) info?.close?.()
    leave(info)
  }

  function onDialogConfirm() {
    if (Date.now() - replacedAt < fadeOut) return
    const info = dialogInfo.value
    info?.confirm?.()
    if (!info?.beforeClose) leave(info)
  }

  return { dialogRef, dialogInfo, visible: computed(() => Boolean(dialogInfo.value)), openDialog, onDialogConfirm, onDialogClose }
}
