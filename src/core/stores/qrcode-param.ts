import { defineStore } from 'pinia'
import type { LotteryExchangeResult } from '@/core/apis/lottery'
import { refsOf } from './refs'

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
