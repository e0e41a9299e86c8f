interface CardStyle {
  transform: string
  zIndex: number
}

/** Where the cards of the wheel stand while a finger turns it. */
export interface Wheel {
  current: number
  /** Degrees; 0 has the first card in front. */
  angle: number
  cards: CardStyle[]
  turn(distance: number): void
  /** Brings the current card to the front. */
  settle(): void
}

const slowness = 0.3
const slownessBeyondTheEnds = 0.03
/** Further out than this the cards stand too far away to be seen. */
const smallest = 0.1

export function createWheel(count: number, start: number, step: number, speed: number): Wheel {
  const clamp = (index: number) => Math.min(Math.max(index, 0), Math.max(count - 1, 0))

  const arrange = (current: number): CardStyle[] =>
    Array.from({ length: count }, (_, index) => ({
      // Around the wheel's centre, then the card's own distance from it.
      transform: `rotate(${step * index}deg) translateX(var(--radius)) scale(${Math.max(smallest, 1 - Math.abs(index - current) * 0.1)})`,
      zIndex: index < current ? index : index === current ? count + 1 : count - index,
    }))

  const current = clamp(start)
  return {
    current,
    angle: -current * step,
    cards: arrange(current),
    turn(distance) {
      const degrees = (360 * distance) / 750
      const isOnWheel = this.angle >= -step * (count - 1) && this.angle <= 0
      this.angle += degrees * speed * (isOnWheel ? slowness : slownessBeyondTheEnds)
      if (!isOnWheel) return
      const candidate = Math.abs(Math.floor((this.angle - step / 2) / step)) - 1
      if (candidate < 0 || candidate >= count || candidate === this.current) return
      this.current = candidate
      this.cards = arrange(candidate)
    },
    settle() {
      this.angle = -this.current * step
      this.cards = arrange(this.current)
    },
  }
}
