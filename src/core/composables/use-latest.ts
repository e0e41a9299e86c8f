import { ref, shallowRef } from 'vue'
import { ServerError } from '@/core/apis/answers'

/** Requests of which only the newest counts: what comes of an older one, its failure too, is dropped. */
export function useNewest() {
  const loading = ref(false)
  /** The newest request rejected or brought nothing; it can be asked again. */
  const failed = ref(false)
  /** What the service says where it refuses; absent where no answer came. */
  const refusal = ref<string>()
  let newest = 0

  async function run<T>(ask: () => Promise<T | null | undefined>, accept: (answer: T) => void): Promise<void> {
    const mine = ++newest
    loading.value = true
    failed.value = false
    refusal.value = undefined
    try {
      const answer = await ask()
      if (mine !== newest) return
      if (answer === undefined || answer === null) failed.value = true
      else accept(answer)
    } catch (error) {
      if (mine !== newest) return
      failed.value = true
      if (error instanceof ServerError) refusal.value = error.message
      throw error
    } finally {
      if (mine === newest) loading.value = false
    }
  }

  /** Forgets the request that runs. */
  function drop() {
    newest++
    loading.value = false
    failed.value = false
    refusal.value = undefined
  }

  return { loading, failed, refusal, run, drop }
}

/**
 * One thing that a page loads, again with each choice. `data` stays while the next loads
 * and when it fails; `clear` first where the old must not stand under the new choice.
 */
export function useLatest<A extends unknown[], T>(loader: (...args: A) => Promise<T | null | undefined>) {
  const { loading, failed, refusal, run, drop } = useNewest()
  const data = shallowRef<T>()
  const load = (...args: A) =>
    run(
      () => loader(...args),
      (answer) => (data.value = answer),
    )
  return {
    data,
    loading,
    failed,
    refusal,
    load,
    /** Never rejects: `failed` tells, or what didn't come is simply missing. */
    read: (...args: A) => load(...args).catch(() => undefined),
    clear() {
      drop()
      data.value = undefined
    },
  }
}
