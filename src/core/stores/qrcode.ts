/*
 * Keeps the data of a scanned code in one flat state. The three channel fields are set and reset
 * together, while the two codes are set one by one and outlast `cleanOriginChannel`.
 */
import { defineStore } from 'pinia'
import { refsOf } from './refs'

/**
 * Serves both the initial state and the reset, so the two can't drift apart.
 */
const originChannel = () => ({ originChannel: '', scenicId: '', isShowCoupon: true })

/** What a scanned QR code brought along. */
export const useQRcodeStore = defineStore('QRcode', {
  state: () => ({ ...originChannel(), inviteCode: '', distributionKey: '' }),
  actions: {
    setOriginChannel(entry: ReturnType<typeof originChannel>) {
      this.originChannel = entry.originChannel
      this.scenicId = entry.scenicId
      this.isShowCoupon = entry.isShowCoupon
    },
    cleanOriginChannel() {
      this.setOriginChannel(originChannel())
    },
    setInviteCode(code: string) {
      this.inviteCode = code
    },
    setDistributionKey(key: string) {
      this.distributionKey = key
    },
  },
})

export const useQRcodeRefs = refsOf(useQRcodeStore)
