import { DomUtil, type Map as LeafletMap } from 'leaflet'

/** What a mark covers, with the label that belongs to it: pixels from the top left. */
export interface Mark {
  /** The foot of the mark, on its place. */
  x: number
  y: number
  size: number
  label: { width: number; height: number }
}

interface Box {
  left: number
  top: number
  right: number
  bottom: number
}

const areaOf = ({ left, top, right, bottom }: Box) => Math.max(0, right - left) * Math.max(0, bottom - top)
const common = (one: Box, other: Box): Box => ({
  left: Math.max(one.left, other.left),
  top: Math.max(one.top, other.top),
  right: Math.min(one.right, other.right),
  bottom: Math.min(one.bottom, other.bottom),
})
const boxOf = (left: number, top: number, width: number, height: number): Box => ({ left, top, right: left + width, bottom: top + height })

/** Around a mark, the best first: how far right and down, in shares of the ways to its sides. */
const sides = [[0, 0], [1, 0.5], [-1, 0.5], [0, 1], [1, 0.25], [-1, 0.25], [1, 0.75], [-1, 0.75], [1, 0], [-1, 0], [1, 1], [-1, 1]] as const

/**
 * Where labels stand so that they cover neither each other nor a mark, as far as there is room: their top left corners.
 * Below the shade of the page's bar they can still be read, if badly.
 */
export function placeLabels(marks: readonly Mark[], room: Box, shade = 0): { x: number; y: number }[] {
  const bright = { ...room, top: room.top + shade }
  const taken = marks.map(({ x, y, size }) => boxOf(x - size / 2, y - size, size, size))
  return marks.map(({ x, y, size, label: { width, height } }) => {
    const choices = sides.map(([right, down]) => {
      const box = boxOf(x - width / 2 + (right * (width + size)) / 2, y - size - height + down * (size + height), width, height)
      const hidden = taken.reduce((sum, other) => sum + areaOf(common(box, other)), areaOf(box) - areaOf(common(box, room)))
      return { box, loss: 4 * hidden + areaOf(box) - areaOf(common(box, bright)) }
    })
    const { box } = choices.reduce((best, one) => (one.loss < best.loss ? one : best))
    taken.push(box)
    return { x: box.left, y: box.top }
  })
}

/** Moves the labels of a map apart, and away from what covers its top; another closeness asks for it again. */
export function spreadCallouts(map: LeafletMap, covered: number): void {
  const callouts = Array.from(map.getPane('markerPane')?.querySelectorAll<HTMLElement>('.map-callout') ?? [])
  const marks = callouts.map((callout): Mark => {
    const mark = callout.closest<HTMLElement>('.map-marker')!
    const { x, y } = DomUtil.getPosition(mark)
    return { x, y, size: mark.offsetHeight, label: { width: callout.offsetWidth, height: callout.offsetHeight } }
  })
  const { x: left, y: top } = map.containerPointToLayerPoint([0, 0])
  const { x: width, y: height } = map.getSize()
  placeLabels(marks, boxOf(left, top, width, height), covered).forEach((corner, at) => {
    const { x, y, size } = marks[at]!
    Object.assign(callouts[at]!.style, { left: `${corner.x - x + size / 2}px`, top: `${corner.y - y + size}px`, bottom: 'auto' })
  })
}
