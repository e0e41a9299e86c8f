/*
 * Builds water landscapes as strings of SVG markup. Each scene takes its size, palette and random
 * source from the frame, fixes a few anchor points, and joins its layers from back to front,
 * because in SVG a later shape covers an earlier one. The two waterfall scenes share helpers for
 * the curtain, the spray and the stone colour. Positions are mostly shares of the width and
 * height, while small details are in fixed units.
 */
import { circle, d, fill, stroke, times, type Frame, type Scene } from '../frame'
import { mix } from '../palette'
import { birds, boat, grove, mist, peaks, range, shore, sky, water } from './land'

export const lake: Scene = (frame) => {
  const { w, h, random } = frame
  // Hills, water, shore and grove all take this one horizon; a separate draw for each would pull
  // them apart.
  const at = random.between(0.58, 0.66)
  return (
    sky(frame) +
    birds(frame, w * random.between(0.2, 0.7), h * 0.2) +
    range(frame, at, 0.4) +
    water(frame, at) +
    shore(frame, at) +
    grove(frame, at, Math.round(w / 70), 0.5) +
    boat(frame, w * random.between(0.25, 0.7), h * random.between(0.76, 0.84), 1.1)
  )
}

/** A river that winds out of the hills towards the eye. */
export const river: Scene = (frame) => {
  const { w, h, palette, random } = frame
  const x = w * random.between(0.4, 0.6)
  const y = h * 0.56
  const bank = frame.gradient([mix(palette.near, palette.mist, 0.3), palette.leaf])
  // The water starts 12 units wide at the far end (x to x + 12) and reaches from 0.08 to 0.9 of
  // the width at the bottom edge. The bank begins 6 units above it, so green lies behind the
  // river's head.
  return (
    sky(frame) +
    range(frame, 0.57, 0.42) +
    fill(bank, d`M0 ${y - 6}H${w}V${h}H0z`) +
    fill(
      frame.gradient(palette.water),
      d`M${x} ${y}q${w * 0.2} ${h * 0.06} ${w * 0.02} ${h * 0.12}Q${x - w * 0.34} ${h * 0.8} ${w * 0.08} ${h}H${w * 0.9}Q${x - w * 0.02} ${h * 0.84} ${x + w * 0.2} ${h * 0.7}Q${x + w * 0.3} ${y + h * 0.03} ${x + 12} ${y}z`,
    ) +
    stroke(palette.sun, 2, d`M${x - 40} ${h * 0.76}h50M${x - 80} ${h * 0.86}h70M${x + 10} ${h * 0.92}h60`, 0.5) +
    grove(frame, 0.6, Math.round(w / 60), 0.6) +
    boat(frame, x - 10, h * 0.84, 0.9)
  )
}

function falling(frame: Frame, left: number, right: number, top: number, bottom: number) {
  const { random } = frame
  const count = Math.round((right - left) / 9)
  // One strand for about 9 units of width: a fall 34 wide gets 4. The start is drawn from top + 4
  // to bottom - 60, so a fall must be more than 64 high for that range to run forwards.
  const strands = times(
    count,
    () => d`M${random.between(left + 4, right - 4)} ${random.between(top + 4, bottom - 60)}v${random.between(24, (bottom - top) * 0.5)}`,
  )
  return (
    fill(
      frame.gradient(['#ffffff', '#e2f6f7', '#b5dfe6']),
      d`M${left} ${top}Q${(left + right) / 2} ${top - 7} ${right} ${top}L${right + 7} ${bottom}H${left - 7}z`,
    ) + stroke('#79bccb', 2.2, strands, 0.5)
  )
}

/**
 * Dividing by 6 puts the first and last of the 7 puffs right on the two ends: with a width of 110
 * they sit at x - 55 and x + 55.
 */
const spray = (frame: Frame, x: number, y: number, wide: number) =>
  times(7, (i) => circle('#fff', x - wide / 2 + (wide * i) / 6, y + frame.random.between(-5, 8), frame.random.between(12, 26), 0.5))

const rock = (frame: Frame) => mix(frame.palette.near, '#6a6459', 0.35)

/** A broad curtain over a green edge. */
export const curtainFall: Scene = (frame) => {
  const { w, h, palette, random } = frame
  const top = h * 0.36
  // The curtain ends and the spray rises at this height, and the pool below is given the same
  // 0.76; change them together.
  const foot = h * 0.76
  const left = w * random.between(0.16, 0.24)
  const right = w * random.between(0.76, 0.85)
  const stone = rock(frame)
  // Rocks that part the curtain. The shares stay within 0.25 to 0.35 and 0.59 to 0.69, so the two
  // never change places.
  const gaps = [0.3, 0.64].map((share) => left + (right - left) * (share + random.between(-0.05, 0.05)))
  return (
    sky(frame) +
    peaks(frame, { foot: 0.4, height: 0.26, depth: 0.15, spread: 110 }) +
    peaks(frame, { foot: 0.41, height: 0.13, depth: 0.5 }) +
    fill(
      frame.gradient([mix(stone, palette.leaf, 0.4), mix(stone, '#20343a', 0.45)]),
      d`M0 ${top - 12}Q${w * 0.5} ${top + 8} ${w} ${top - 14}V${h}H0z`,
    ) +
    falling(frame, left, right, top, foot) +
    gaps
      .map((x) =>
        fill(mix(stone, '#20343a', 0.2), d`M${x} ${top + 26}q12 12 9 40l8 ${foot - top - 70}h-26l2-${foot - top - 90}q-4-24 7-50z`),
      )
      .join('') +
    grove(frame, 0.37, Math.round(w / 34), 0.6) +
    water(frame, 0.76) +
    spray(frame, (left + right) / 2, foot, right - left) +
    mist(frame, 0.74, 0.2, 0.7) +
    fill(
      mix(palette.near, '#12302c', 0.3),
      d`M0 ${h * 0.74}q${w * 0.1} 8 ${w * 0.14} ${h * 0.12}T${w * 0.3} ${h}H0zM${w} ${h * 0.7}q${-w * 0.08} 10 ${-w * 0.1} ${h * 0.14}T${w * 0.74} ${h}H${w}z`,
    ) +
    grove(frame, 1.01, 4, 1.3, mix(palette.leaf, palette.near, 0.4))
  )
}

/** A thin fall in three steps between steep walls. */
export const tallFall: Scene = (frame) => {
  const { w, h, palette, random } = frame
  const x = w * random.between(0.42, 0.58)
  const stone = rock(frame)
  const wide = 34
  // The steps widen from 34 to 51 to about 78 units, and each starts 0.01 of the height above the
  // end of the one before, so no gap shows. The water likewise starts at 0.79, just above the last
  // foot at 0.8.
  return (
    sky(frame, 0.5) +
    peaks(frame, { foot: 0.42, height: 0.3, depth: 0.1 }) +
    fill(
      frame.gradient([mix(stone, palette.mist, 0.25), mix(stone, '#1d3336', 0.5)]),
      d`M0 ${h * 0.16}Q${w * 0.2} ${h * 0.12} ${x - 60} ${h * 0.25}H${x + 56}Q${w * 0.8} ${h * 0.1} ${w} ${h * 0.2}V${h}H0z`,
    ) +
    falling(frame, x - wide / 2, x + wide / 2, h * 0.25, h * 0.47) +
    falling(frame, x - wide * 0.8, x + wide * 0.7, h * 0.46, h * 0.62) +
    falling(frame, x - wide * 1.1, x + wide * 1.2, h * 0.61, h * 0.8) +
    fill(
      frame.gradient([mix(palette.leaf, stone, 0.4), mix(palette.near, '#12302c', 0.4)]),
      d`M0 ${h * 0.1}Q${x * 0.5} ${h * 0.2} ${x - 64} ${h * 0.4}T${x - 54} ${h * 0.8}H0zM${w} ${h * 0.14}Q${x + (w - x) * 0.6} ${h * 0.2} ${x + 66} ${h * 0.38}T${x + 62} ${h * 0.8}H${w}z`,
    ) +
    water(frame, 0.79) +
    spray(frame, x, h * 0.8, 110) +
    mist(frame, 0.78, 0.16, 0.6) +
    grove(frame, 0.99, 5, 1.4, mix(palette.leaf, palette.near, 0.3))
  )
}
