import { ref } from 'vue'
import { onHide, onUnload, usePage } from '../pages'

/**
 * Plays one recording at a time for a page, and lets it go when the page hides. The next tap starts
 * it again, after a broken line from where it stopped.
 */
export function useAudioPlayer({ onFailed }: { onFailed: () => void }) {
  /** What plays or pauses. */
  const source = ref<string>()
  const playing = ref(false)
  /** Nothing can be heard yet, or not for the moment. */
  const waiting = ref(false)
  /** From 0 to 1. */
  const progress = ref(0)
  let player: HTMLAudioElement | undefined
  const page = usePage()

  function open(url: string, from: number) {
    release()
    const own = new Audio(url)
    player = own
    source.value = url
    own.currentTime = from
    const on = (event: string, change: () => void) => own.addEventListener(event, () => player === own && change())
    // The phone pauses it too, for a call.
    on('play', () => (playing.value = true))
    on('pause', () => (playing.value = waiting.value = false))
    on('waiting', () => (waiting.value = true))
    on('playing', () => (waiting.value = false))
    on('timeupdate', () => (progress.value = own.currentTime / own.duration || 0))
    on('ended', () => (progress.value = 1))
    on('error', () => {
      playing.value = waiting.value = false
      onFailed()
    })
    return own
  }

  function play(url: string) {
    // The tap came just before the page was left.
    if (!page.shown) return
    const isOpen = player && source.value === url
    const own = isOpen && player && !player.error ? player : open(url, (isOpen && player?.currentTime) || 0)
    // Until it plays the tap has been heard; a broken line is told by its own event.
    waiting.value = true
    playing.value = true
    own.play().catch(() => {
      // The phone may refuse it, and then says nothing else.
      if (player === own && own.paused) playing.value = waiting.value = false
    })
  }

  const pause = () => player?.pause()

  function release() {
    const own = player
    player = undefined
    own?.pause()
    own?.removeAttribute('src')
    // Without it the phone goes on loading.
    own?.load()
    source.value = undefined
    playing.value = waiting.value = false
    progress.value = 0
  }

  onHide(release)
  onUnload(release)

  return { source, playing, waiting, progress, play, pause }
}
