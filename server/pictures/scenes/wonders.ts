/*
 * Draws set-piece sights as SVG strings, each by a function from a frame to markup. A scene first
 * works out its anchors and colours, then builds repeated parts such as teeth, ribs, cables or
 * clouds with small local helpers, and at last joins the layers from the farthest to the nearest.
 * That order carries the depth: mist and water hide the feet of what was painted before them.
 * Shared ground such as sky, peaks and groves comes from the land helpers.
 */
import { circle, d, fill, rect, stroke, times, type Scene } from '../frame'
import { mix } from '../palette'
import { boat, grove, mist, peaks, range, sky } from './land'

/** Stalactites round a lit hall with a still lake. */
export const cave: Scene = (frame) => {
  const { w, h, random } = frame
  // Each row is read by position as light, middle tone and darkest stone, so a new row must keep
  // that order.
  const [glow, deep, rock] = random.pick([
    ['#ffd08a', '#8c4a6c', '#33203f'],
    ['#9ff0dc', '#25708c', '#12283f'],
    ['#ffe3a1', '#3f7f78', '#152f3a'],
    ['#f5b7d3', '#6350a0', '#231c47'],
  ])
  // Makes one row of teeth as a single closed shape, hanging from the ceiling or, with up set,
  // standing on the floor. A larger reach gives longer teeth and a larger step gives wider ones.
  const teeth = (colour: string, reach: number, step: number, up: boolean) => {
    // The base lies 4 units outside the picture, so its straight edge is not seen.
    const edge = up ? h + 4 : -4
    const way = up ? -1 : 1
    let path = d`M-20 ${edge}V${edge + way * h * 0.08}`
    for (let x = -20; x < w + 20; x += step) {
      // This is 0 in the centre and about 1 at the sides, which keeps the middle of the hall open.
      const middle = Math.abs((x + step / 2) / w - 0.5) * 2
      // With a reach of 0.5 a tooth is 0.1 to 0.175 of the height in the centre, but 0.25 to 0.55
      // at the sides.
      const long = h * (0.05 + reach * (0.25 + middle * 0.75) * random.between(0.4, 1))
      // The two curves go out by the tooth's length and back by the same amount, moving on by one
      // step in all. So each tooth ends on the base line and the path keeps pace with x.
      path += d`q${step * 0.4} ${way * long * 0.2} ${step * 0.5} ${way * long}q${step * 0.12} ${-way * long * 0.8} ${step * 0.5} ${-way * long}`
    }
    return fill(colour, d`${path}V${edge}z`)
  }
  const between = (share: number) => mix(deep, rock, share)
  // The lake is painted after the far floor teeth and covers their feet. The boat comes before the
  // last two rows, which frame it in the darkest stone.
  return (
    rect(frame.gradient([deep, mix(deep, glow, 0.5), glow]), 0, 0, w, h) +
    circle(glow, w / 2, h * 0.52, h * 0.34, 0.35) +
    circle('#fff', w / 2, h * 0.54, h * 0.2, 0.28) +
    teeth(between(0.1), 0.5, 50, false) +
    teeth(mix(between(0.15), glow, 0.2), 0.28, 70, true) +
    rect(frame.gradient([mix(glow, '#ffffff', 0.3), mix(deep, glow, 0.2), deep]), 0, h * 0.72, w, h * 0.3) +
    stroke(
      '#fff',
      2,
      times(9, () => d`M${random() * w} ${h * random.between(0.75, 0.94)}h${random.between(16, 50)}`),
      0.4,
    ) +
    teeth(between(0.5), 0.44, 64, false) +
    boat(frame, w * random.between(0.4, 0.6), h * 0.82, 0.95) +
    teeth(rock, 0.42, 92, false) +
    teeth(rock, 0.34, 104, true)
  )
}

/** The giant dish between the hills, under the Milky Way. */
export const telescope: Scene = (frame) => {
  const { w, h, palette, random } = frame
  const x = w / 2
  const y = h * 0.68
  // The smaller limit wins: 400 by 300 gives 144 from the width, 800 by 300 gives 168 from the
  // height. The outer masts at 1.12 r and the bowl's bottom at 0.4 r below the rim thus stay
  // inside the picture.
  const r = Math.min(w * 0.36, h * 0.56)
  const silver = palette.dark ? '#c9d8ea' : '#e8eef2'
  // The offsets run from -4 to 4, so the ribs start at up to 0.98 r on either side and all meet at
  // one point, just above the bottom of the bowl.
  const ribs = times(9, (i) => d`M${x + (i - 4) * r * 0.245} ${y}Q${x + (i - 4) * r * 0.16} ${y + r * 0.3} ${x} ${y + r * 0.36}`)
  const masts = [-1.12, -0.5, 0.5, 1.12]
  const stars = times(44, () => {
    // One draw serves both x and y, which strings the stars along a slant from mid-height at the
    // left to the top at the right, the same line as the pale band. The draws are made in daylight
    // too, though the stars are then left out.
    const along = random()
    return d`M${along * w} ${h * (0.5 - along * 0.5) + random.between(-1, 1) * h * 0.13}h1.8v1.8h-2z`
  })
  return (
    sky(frame, 0.2) +
    (palette.dark
      ? fill(frame.gradient(['#ffffff/0', '#d9d2ff/0.28', '#ffffff/0']), d`M0 ${h * 0.34}L${w} ${-h * 0.16}V${h * 0.16}L0 ${h * 0.68}z`) +
        fill('#fff', stars, 0.85)
      : '') +
    range(frame, 0.66, 0.34) +
    fill(palette.near, d`M0 ${h * 0.64}Q${x} ${h * 0.72} ${w} ${h * 0.64}V${h}H0z`) +
    stroke(silver, 3, masts.map((side) => d`M${x + side * r} ${y + 12}V${y - r * 0.58}`).join('')) +
    stroke(silver, 1, masts.map((side) => d`M${x + side * r} ${y - r * 0.58}L${x} ${y - r * 0.3}`).join(''), 0.8) +
    fill('#fff', d`M${x - 9} ${y - r * 0.32}h18l-4 12h-10z`) +
    fill(
      frame.gradient([mix(silver, '#5d7892', 0.45), silver]),
      d`M${x - r} ${y}Q${x - r * 0.7} ${y + r * 0.4} ${x} ${y + r * 0.4}T${x + r} ${y}z`,
    ) +
    d`<ellipse cx="${x}" cy="${y}" rx="${r}" ry="${r * 0.2}" fill="${frame.gradient([mix(silver, '#3d5878', 0.6), silver], true)}" stroke="#fff" stroke-width="3"/>` +
    stroke('#fff', 1, ribs, 0.5) +
    stroke(
      '#fff',
      1,
      times(
        3,
        (i) => d`M${x - r * (0.7 - i * 0.2)} ${y - r * 0.02}q${r * (0.7 - i * 0.2)} ${r * (0.2 - i * 0.05)} ${r * (1.4 - i * 0.4)} 0`,
      ),
      0.6,
    ) +
    grove(frame, 0.97, Math.round(w / 50), 1.2, mix(palette.near, palette.leaf, 0.35))
  )
}

/** A bridge on tall towers high over a canyon full of mist. */
export const canyonBridge: Scene = (frame) => {
  const { w, h, palette, random } = frame
  const deck = h * 0.5
  const towers = [w * 0.27, w * 0.73]
  const top = h * 0.17
  const steel = palette.dark ? '#f0c9b5' : random.pick(['#e2593f', '#f7f4ec', '#f0f4f5'])
  // Each tower holds 7 pairs. The highest cable reaches farthest, 0.259 of the width to the left
  // and 0.217 to the right; the lowest starts 42 units further down and reaches 0.037 and 0.031.
  // Between the towers the longest ones just cross.
  const cables = towers
    .map((x) =>
      times(7, (i) => d`M${x} ${top + i * 7}L${x - (7 - i) * w * 0.037} ${deck}M${x} ${top + i * 7}L${x + (7 - i) * w * 0.031} ${deck}`),
    )
    .join('')
  // The deck comes after the towers and so passes in front of them. Their feet end near 0.89 of
  // the height, where the last mist covers them.
  return (
    sky(frame, 0.5) +
    peaks(frame, { foot: 0.62, height: 0.42, depth: 0.05, spread: 150 }) +
    peaks(frame, { foot: 0.78, height: 0.34, depth: 0.35, spread: 130 }) +
    mist(frame, 0.72, 0.4, 0.9) +
    fill(
      frame.gradient([mix(palette.leaf, palette.near, 0.3), mix(palette.near, palette.mist, 0.45)]),
      d`M0 ${deck - 4}H${w * 0.12}Q${w * 0.2} ${h * 0.7} ${w * 0.36} ${h}H0zM${w} ${deck - 4}H${w * 0.88}Q${w * 0.8} ${h * 0.74} ${w * 0.66} ${h}H${w}z`,
    ) +
    stroke(steel, 1.2, cables, 0.85) +
    towers
      .map((x) => fill(frame.gradient([steel, steel, mix(steel, palette.mist, 0.6)]), d`M${x - 4} ${top - 8}h8l5 ${h * 0.72}h-18z`))
      .join('') +
    rect(steel, 0, deck, w, 7) +
    rect(mix(steel, palette.near, 0.5), 0, deck + 7, w, 3) +
    mist(frame, 0.88, 0.24, 0.8)
  )
}

/** Steaming pools between stones. */
export const hotSpring: Scene = (frame) => {
  const { w, h, palette } = frame
  const stone = mix('#a79b8b', palette.near, 0.35)
  // The thick outline is dashed, 22 on and 3 off, which makes it look like a ring of separate
  // stones.
  const pool = (x: number, y: number, wide: number) =>
    d`<ellipse cx="${x}" cy="${y}" rx="${wide}" ry="${wide * 0.3}" fill="${frame.gradient(['#d8f4ee', '#4fb9b8'])}" stroke="${stone}" stroke-width="13" stroke-dasharray="22 3"/>`
  // The first three plumes rise from the near pool at 0.78 of the height, the others from the
  // level of the far pool at 0.66.
  const steam = times(6, (i) => d`M${w * (0.15 + i * 0.13)} ${h * (i < 3 ? 0.78 : 0.66)}q-9-10 0-20t0-20 0-16`)
  return (
    sky(frame) +
    range(frame, 0.58, 0.4) +
    fill(frame.gradient([palette.leaf, palette.near]), d`M0 ${h * 0.57}H${w}V${h}H0z`) +
    grove(frame, 0.6, Math.round(w / 45), 1.1) +
    pool(w * 0.74, h * 0.68, w * 0.17) +
    pool(w * 0.3, h * 0.8, w * 0.25) +
    stroke('#fff', 4, steam, 0.55) +
    grove(frame, 1, 3, 1.6)
  )
}

/** A split pillar with a temple on each half, above a sea of clouds. */
export const summit: Scene = (frame) => {
  const { w, h, palette, random } = frame
  const x = w * random.between(0.4, 0.6)
  const stone = mix('#8f7f6d', palette.near, 0.35)
  const sunny = mix(stone, palette.mist, 0.3)
  // Drawn round the origin with its foot at y = 0, so the point given at each use is where the
  // temple stands.
  const temple = frame.stamp(
    fill('#b4483a', 'M-13-14h26V0h-26z') +
      fill('#ffe2a0', 'M-4-10h8V0h-8z') +
      fill(palette.roof, 'M-22-12Q-12-16-8-26H8q4 10 14 14-22 4-44 0z'),
  )
  // A radius is at least half the spacing, so neighbours meet or nearly do. The extra circle
  // closes the right edge: 720 wide at size 70 gives 12, the last centred at 770.
  const clouds = (y: number, size: number) =>
    times(Math.ceil(w / size) + 1, (i) => circle(palette.mist, i * size, y + random.between(-10, 10), size * random.between(0.5, 0.8)))
  const top = h * 0.26
  // The split is 28 units wide at the top and narrows to a point 96 below it; the brown stroke is
  // the footbridge across. The clouds and the rectangle under them come last and hide the pillar's
  // base.
  return (
    sky(frame) +
    peaks(frame, { foot: 0.74, height: 0.3, depth: 0.05, spread: 150 }) +
    mist(frame, 0.66, 0.3) +
    peaks(frame, { foot: 0.82, height: 0.24, depth: 0.4, spread: 130 }) +
    fill(
      frame.gradient([stone, mix(palette.leaf, stone, 0.5), palette.leaf]),
      d`M${x - 8} ${top + 96}L${x - 12} ${top + 8}q-20-14-40 2l-12 ${h * 0.2}-16 ${h * 0.14}-50 ${h * 0.34}H${x + 130}l-48 ${-h * 0.32}-8 ${-h * 0.16}-10 ${-h * 0.24}q-24-16-48 2z`,
    ) +
    fill(
      sunny,
      d`M${x + 16} ${top - 10}q24-18 48-2l10 ${h * 0.24}-16 ${h * 0.18}-14 ${-h * 0.14}zM${x - 50} ${top + 12}q10-10 20-8l-4 ${h * 0.16}-12 ${h * 0.12}-8 ${-h * 0.1}z`,
      0.5,
    ) +
    stroke('#7b4a35', 4, d`M${x - 16} ${top + 20}Q${x + 2} ${top + 12} ${x + 18} ${top + 16}`) +
    temple(x - 32, top + 5) +
    temple(x + 38, top - 15, 1.2) +
    clouds(h * 0.88, 70) +
    rect(palette.mist, 0, h * 0.9, w, h)
  )
}
