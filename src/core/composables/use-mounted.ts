/*
 * Gives a component a read-only flag that turns true once it is mounted.
 */
import { onMounted, readonly, ref } from 'vue'

export function useMounted() {
  const isMounted = ref(false)
  onMounted(() => (isMounted.value = true))
  return readonly(isMounted)
}
