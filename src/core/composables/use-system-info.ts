import { onMounted, shallowReadonly, shallowRef } from 'vue'
import { getSystemInfo, type SystemInfo } from '@/platform/device/system-info'

/** What is known of the phone, from the moment the component is mounted. */
export function useSystemInfo() {
  const info = shallowRef<Partial<SystemInfo>>({})
  onMounted(() => (info.value = getSystemInfo()))
  return shallowReadonly(info)
}
