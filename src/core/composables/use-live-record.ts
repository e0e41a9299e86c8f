import { onScopeDispose } from 'vue'
import { onNetworkBack } from '@/platform/device/network'
import { onShow, type PageQuery } from '@/platform/pages'
import { useOwnRecord } from './use-own-record'

/**
 * `useOwnRecord` for what changes while its page lies below others or in a pocket: an order, a refund.
 * It is read again whenever the page is shown, and when the network is back; what stands there stays meanwhile.
 */
export function useLiveRecord<T>(loader: (query: PageQuery) => Promise<T | undefined>) {
  const source = useOwnRecord(loader)
  let isFirst = true
  onShow(() => {
    if (!isFirst) void source.reload()
    isFirst = false
  })
  onScopeDispose(onNetworkBack(() => void source.reload()))
  return source
}
