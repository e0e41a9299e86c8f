import { defineStore } from 'pinia'
import { ref, watch } from 'vue'
import { queryUnreadMsgCount, type UnreadCount } from '@/core/apis/home'
import { refsOf } from './refs'
import { useUserStore } from './user'

/** The servers need a moment until a message that was just read counts as read. */
const settleTime = 500

export const useMessageStore = defineStore('message', () => {
  const user = useUserStore()
  const unReadCount = ref(0)
  const data = ref<UnreadCount[]>()

  function setUnReadCount(count: number, list?: UnreadCount[]) {
    unReadCount.value = count
    data.value = list
  }

  /** What was known stays when the service can't say. */
  async function load() {
    const list = user.session === 'confirmed' ? await queryUnreadMsgCount() : undefined
    if (user.session === 'confirmed') setUnReadCount((list ?? []).reduce((sum, { count }) => sum + (count ?? 0), 0), list)
    else setUnReadCount(0)
  }

  watch(
    () => user.session,
    (session) => session === 'guest' && setUnReadCount(0),
    { flush: 'sync' },
  )

  return {
    unReadCount,
    data,
    setUnReadCount,
    getUnReadCount: () => void setTimeout(() => load().catch(() => undefined), settleTime),
  }
})

export const useMessageRefs = refsOf(useMessageStore)
