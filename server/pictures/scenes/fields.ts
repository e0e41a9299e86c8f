/*
 * Paints four countryside scenes, each as one string of SVG in which later parts cover earlier
 * ones: sky and hills first, then the ground, then houses, people or trees. Places are mostly
 * shares of `w` and `h`, so a scene follows the shape of its frame. Colours come largely from the
 * palette, blended with `mix`. Random draws happen in the order the code runs, not the order of
 * painting, so moving a line that draws a number changes the picture a seed gives.
 */
import { d, fill, rect, stroke, times, type Frame, type Scene } from '../frame'
import { mix } from '../palette'
import { birds, grove, mist, peaks, range, sky, tree } from './land'
import { stiltHouse } from './village'

/** A line across the picture in `bends` soft bends. */
const wave = (w: number, y: number, swing: number, shift: number, bends = 3) => {
  // The first arch rises by `swing` and each `t` mirrors the one before, so crests and dips
  // alternate. With `w` 600, three bends and `shift` 0.5, a step is 200 and the line runs from
  // -300 to 700. A `shift` from 0 to 1 keeps both ends outside the picture.
  const step = w / bends
  return d`M${-step * (1 + shift)} ${y}q${step / 2} ${-swing} ${step} 0` + times(bends + 1, () => d`t${step} 0`)
}

/** Rice terraces: mirrors of sky between green banks. */
export const terraces: Scene = (frame) => {
  const { w, h, palette, random } = frame
  const rows = 10
  const start = random()
  const flooded = random.chance(0.6)
  // Under snow the share is 0, so the pale field colour isn't greened by the leaves.
  const crop = mix(palette.field, palette.leaf, palette.snow ? 0 : 0.3)
  const steps = times(rows, (i) => {
    const near = i / (rows - 1)
    // The power of 1.5 widens the gaps towards the viewer: at `h` 600 the first two banks are
    // about 11 apart and the last two about 47.
    const y = h * (0.5 + 0.48 * near ** 1.5)
    const line = wave(w, y, h * (0.05 + near * 0.14), (start + i * 0.07) % 1)
    // On flooded terraces, rows 1, 4 and 7 still carry crops; the others shade through two sky
    // colours.
    const field = flooded && i % 3 !== 1 ? mix(palette.sky[1], palette.sky[2], near) : mix(mix(crop, palette.mist, 0.25), crop, near)
    // Each row is filled down past the bottom edge, and the next row covers all but a strip of it.
    // The rows must therefore be drawn from far to near.
    return `<path fill="${field}" stroke="${mix(palette.leaf, palette.near, 0.25 + near * 0.35)}" stroke-width="${Math.round(3 + near * 8)}" d="${line}V${Math.round(h + 40)}H-400z"/>`
  })
  const house = stiltHouse(frame)
  return (
    sky(frame) +
    birds(frame, w * 0.3, h * 0.2) +
    peaks(frame, { foot: 0.46, height: 0.34, depth: 0.08, spread: 150 }) +
    mist(frame, 0.42) +
    peaks(frame, { foot: 0.5, height: 0.17, depth: 0.5, spread: 120 }) +
    steps +
    grove(frame, 0.54, 5, 0.7) +
    times(3, (i) => house(w * (0.62 + i * 0.09), h * (0.6 + (i % 2) * 0.03), 0.6))
  )
}

/**
 * The hem ends 5 above the origin and the hat's tip 41 above it, so the given point lies just
 * under the figure.
 */
const basketCarrier = (frame: Frame) =>
  frame.stamp(
    fill('#e9cf9b', 'M-9-33L0-41l9 8z') +
      fill('#f2c7a2', 'M-4-33h8v6h-8z') +
      fill('#2d5f9a', 'M-7-27H7l3 22h-20z') +
      fill('#b9814d', 'M6-24h9l-2 13H8z') +
      fill('#d8434a', 'M-7-20H7v3H-8z'),
  )

/** Tea: round bushes in rows that follow the hills. */
export const teaGarden: Scene = (frame) => {
  const { w, h, palette, random } = frame
  // Rows start at `top` and divide the way to slightly below the picture: with `h` 600, `top` 300
  // and 5 rows, they lie 66 apart, at 300, 366 and so on to 564.
  const mound = (x: number, top: number, wide: number, rows: number, depth: number) =>
    times(rows, (i) => {
      const y = top + (i * (h * 1.05 - top)) / rows
      const half = wide * (0.5 + i * 0.16)
      // The ends hang 0.3 of `half` below `y` and the control point sits 0.26 above it, which puts
      // the middle of the curve almost exactly at `y`.
      const hill = d`M${x - half} ${y + half * 0.3}Q${x} ${y - half * 0.26} ${x + half} ${y + half * 0.3}`
      const bush = mix(mix(palette.leaf, palette.field, 0.45 - i * 0.05), palette.near, depth)
      // Bushes are zero-length dashes, which show only under a round or square line cap; the path
      // sets none itself and relies on inheriting it. At size 13 they repeat every 9 units, so
      // neighbours overlap into a hedge.
      const size = 13 + i * 4
      return (
        fill(mix(bush, palette.near, 0.6), d`${hill}V${h + 60}H${x - half}z`) +
        `<path fill="none" stroke="${bush}" stroke-width="${size}" stroke-dasharray="0 ${Math.round(size * 0.7)}" d="${hill}"/>`
      )
    })
  const picker = basketCarrier(frame)
  // The left mound comes second and so lies in front of the right one; the pickers follow so that
  // neither hill hides them.
  return (
    sky(frame) +
    range(frame, 0.54, 0.36) +
    mound(w * random.between(0.72, 0.9), h * 0.5, w * 0.55, 5, 0.12) +
    mound(w * random.between(0.12, 0.3), h * 0.58, w * 0.62, 5, 0) +
    picker(w * 0.36, h * 0.72, 1) +
    picker(w * 0.46, h * 0.78, 1.15, true)
  )
}

/** Yellow rows that run to the hills, with a village at their end. */
export const blossomField: Scene = (frame) => {
  const { w, h, palette, random } = frame
  const x = w * random.between(0.35, 0.65)
  const y = h * 0.58
  const bloom = palette.dark ? palette.field : '#f8cf35'
  // Lines stand 14 apart at the horizon and 0.24 of the width apart at the bottom, which gives the
  // perspective. With `w` 750 and `x` 375, the first runs from 305 to -525, so the fan fills the
  // corners too.
  const rows = Array.from({ length: 11 }, (_, i) => d`M${x + (i - 5) * 14} ${y}L${x + (i - 5) * w * 0.24} ${h + 10}`)
  const house = stiltHouse(frame, '#f4efe2')
  return (
    sky(frame) +
    birds(frame, w * 0.6, h * 0.16) +
    range(frame, 0.58, 0.36) +
    rect(frame.gradient([mix(bloom, palette.mist, 0.25), bloom, mix(bloom, '#e79f1c', 0.35)]), 0, y - 3, w, h - y + 4) +
    stroke(mix(palette.leaf, bloom, 0.25), 3, rows.join(''), 0.75) +
    `<path stroke="#fff3a6" stroke-width="5" stroke-dasharray="0 17" d="${rows.join('')}" opacity=".8" transform="translate(9 6)"/>` +
    times(5, (i) => house(w * (0.16 + i * 0.08), h * (0.6 + (i % 2) * 0.012), 0.55 + (i % 3) * 0.08)) +
    grove(frame, 0.6, 9, 0.62)
  )
}

/** Old gingko trees over a house, their leaves on the ground. */
export const gingko: Scene = (frame) => {
  const { w, h, palette, random } = frame
  const gold = palette.dark ? '#d99a3a' : '#f6b62c'
  // A tree is 40 high, so the front one at scale 4.4 stands 176, while the row behind, at 1.3 to
  // 2, stands 52 to 80.
  const big = frame.stamp(tree(gold, '#7b5236'))
  const back = frame.stamp(tree(mix(gold, '#e27d2c', 0.5), '#7b5236'))
  const ground = mix(gold, '#fff0c8', 0.45)
  // Fallen leaves keep to the lowest quarter or so, on the ground that starts near 0.66 of the
  // height; `falling` ones stay above it or just past its edge.
  const leaves = times(34, () => d`M${random() * w} ${h * random.between(0.74, 0.99)}l6-3 1 5z`)
  const falling = times(9, () => d`M${random() * w} ${h * random.between(0.25, 0.7)}l5-4 2 6z`)
  const house = stiltHouse(frame)
  return (
    sky(frame) +
    range(frame, 0.62, 0.36) +
    fill(frame.gradient([ground, mix(ground, '#c9822c', 0.35)]), d`M0 ${h * 0.66}Q${w * 0.4} ${h * 0.6} ${w} ${h * 0.66}V${h}H0z`) +
    times(6, (i) => back(w * (i / 5), h * 0.68, random.between(1.3, 2))) +
    house(w * 0.55, h * 0.76, 1.7) +
    big(w * random.between(0.14, 0.26), h * 0.84, 4.4) +
    big(w * 0.9, h * 0.8, 3.4, true) +
    fill('#d98a1f', leaves, 0.8) +
    fill(gold, falling)
  )
}
