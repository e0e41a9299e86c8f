import { ref } from 'vue'
import { getStorage, setStorage, StorageDomain, StorageKey } from '@/core/storage'

/** Counts the changes of orders, for a list that is shown when one ends late. */
export const orderChanges = ref(0)

/** An order changes, or may: the lists of orders load again when they are next shown. */
export function markOrderListsStale() {
  setStorage(StorageKey.orderListRefresh, true, StorageDomain.orderList)
  orderChanges.value++
}

/** Whether the list that is shown now has to load again; the first one that asks does it for all. */
export function takeOrderListsStale(): boolean {
  const isStale = getStorage(StorageKey.orderListRefresh, StorageDomain.orderList) === true
  if (isStale) setStorage(StorageKey.orderListRefresh, false, StorageDomain.orderList)
  return isStale
}
