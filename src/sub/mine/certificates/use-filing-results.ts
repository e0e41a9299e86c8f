/*
 * Turns the outcome of a filing into what a popup needs: its text, its button labels and what the
 * buttons do. Passed and waiting filings share one choice of ways on, made anew whenever a popup
 * is built; a refusal leads to the documents alone.
 */
import { quietly } from '@/platform/pages'
import type { PopupDialogInfo } from '@/components/popups/u-popup-dialog/use-popup-dialog'
import { SpecialDocumentType } from '@/core/enums/special-certificate'
import { backToOrder, isForOrder, leaveSteps } from './leave-steps'
import { useActor } from './pages'

/** What became of a filing, and the ways on. A user who files for an order finds it again as he left it. */
export function useFilingResults(type: string) {
  const { agencyId, certificatePage, myCertificates } = useActor()
  const isEmployee = type === SpecialDocumentType.businessStaff

  const openMine = () => quietly(leaveSteps(myCertificates(isEmployee ? type : undefined)))
  const fileAnother = () => quietly(leaveSteps(certificatePage('home/index', { isTravel: agencyId && true })))
  // The order is asked about first, so an employee's filing made for an order also leads back to
  // that order.
  const waysOn = () => {
    if (isForOrder()) return { cancelText: '我的证件', close: openMine, confirmText: '继续购票', confirm: () => quietly(backToOrder()) }
    if (isEmployee) return { hideCancel: true, confirmText: '我的证件', confirm: openMine }
    return { cancelText: '我的证件', close: openMine, confirmText: '继续认证', confirm: fileAnother }
  }

  return {
    passed: (): PopupDialogInfo => ({
      content: `${isEmployee ? '认证成功' : '审核通过'}！${isForOrder() ? '' : '可前往【我的证件】完成购票~'}`,
      ...waysOn(),
    }),
    waiting: (): PopupDialogInfo => ({
      content: `提交成功！审核结果将在24小时内以短信通知，请注意查收。您可点击“我的证件”查看进度或继续${isForOrder() ? '购票' : '添加认证'}`,
      ...waysOn(),
    }),
    // Without a `close` of its own, the cancel button leads nowhere from here.
    refused: (content?: string): PopupDialogInfo => ({ content, cancelText: '确定', confirmText: '我的证件', confirm: openMine }),
  }
}
