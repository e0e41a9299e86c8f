import { onScopeDispose } from 'vue'

/** How long a finger rests until it means more than a tap. */
const longPress = 600

export function useLongPress() {
  let timer: ReturnType<typeof setTimeout> | undefined
  let wasLong = false
  const release = () => clearTimeout(timer)
  onScopeDispose(release)

  return {
    press(act: () => void) {
      release()
      wasLong = false
      timer = setTimeout(() => {
        wasLong = true
        act()
      }, longPress)
    },
    release,
    /** The tap that follows belongs to the long press. */
    wasLong: () => wasLong,
  }
}
