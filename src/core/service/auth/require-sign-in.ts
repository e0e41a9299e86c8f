import { showModal, type ModalOptions } from '@/platform/feedback'
import { isLoggedIn } from './auth'
import { goSignIn } from './session'

const usual: ModalOptions = {
  title: '请先登录',
  content: '需登录才可进行此操作，请点击确定跳转登录页面',
}

/** Whether somebody is signed in. A guest is offered to, and what he tapped is over. */
export function requireSignIn(prompt: ModalOptions = usual): boolean {
  if (isLoggedIn()) return true
  void showModal(prompt).then((goes) => goes && goSignIn())
  return false
}
