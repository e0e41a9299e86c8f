import { watch } from 'vue'
import { useTicketWalletRefs, useTicketWalletStore } from '@/core/stores/ticket-wallet'

const pulse = 1000

/** Benefits are on their way: the wallet's pages read them again, also those below others. */
export function refreshWallet(): void {
  const store = useTicketWalletStore()
  store.setIsRefresh(true)
  setTimeout(() => store.setIsRefresh(false), pulse)
}

export function onWalletRefresh(read: () => unknown): void {
  const { isRefresh } = useTicketWalletRefs()
  watch(isRefresh, (isOn) => isOn && read())
}
