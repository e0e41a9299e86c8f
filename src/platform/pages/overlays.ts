import { shallowReactive } from 'vue'
import { takeSecondTap } from './opening-tap'

/** What lies over something, the topmost last. */
export class Overlays {
  private open = shallowReactive<{ dismiss: () => void }[]>([])

  get any() {
    return this.open.length > 0
  }

  /** Something lies there until the answer is called. */
  add(dismiss: () => void): () => void {
    const overlay = { dismiss }
    this.open.push(overlay)
    takeSecondTap()
    return () => {
      const place = this.open.indexOf(overlay)
      if (place < 0) return
      this.open.splice(place, 1)
      takeSecondTap()
    }
  }

  /** Whether there was one to dismiss. */
  dismissTop(): boolean {
    const top = this.open[this.open.length - 1]
    top?.dismiss()
    return Boolean(top)
  }
}

/** What lies over the app and belongs to no page. */
export const appOverlays = new Overlays()
