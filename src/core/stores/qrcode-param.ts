import { defineStore } from 'pinia'
import { refsOf } from './refs'

/** A prize that a scanned raffle code was exchanged for. */
export interface LotteryExchangeResult {
  id?: string
  drawStatus?: number
  [field: string]: unknown
}

/** From the QR landing page to the raffle pop-up of the page it opens. */
export const useQRcodeParamStore = defineStore('QRcodeParam', {
  state: (): { qRcodeParams?: LotteryExchangeResult } => ({ qRcodeParams: undefined }),
  actions: {
    setQRcodeParam(params: LotteryExchangeResult) {
      this.qRcodeParams = params
    },
    cleanQRcodeParam() {
      this.qRcodeParams = undefined
    },
  },
})

export const useQRcodeParamRefs = refsOf(useQRcodeParamStore)
