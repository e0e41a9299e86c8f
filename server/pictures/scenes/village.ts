/*
 * Paints villages, a covered bridge and an inn in front of the shared landscape parts. Houses,
 * lanterns and roofs are stamps: each is built once from the frame's palette and then placed by x,
 * y, size and, for some houses, a mirror flag. All of them rest on one curve for a tiled roof, and
 * the tower and the bridge stack the same white-edged tier. Within a scene the order of the
 * strings is the order of depth, so moving a line changes what hides what.
 */
import { circle, d, fill, rect, stroke, times, type Frame, type Scene } from '../frame'
import { mix } from '../palette'
import { grove, mist, peaks, range, shore, sky, water } from './land'

/** A tiled roof with lifted eaves, its eave line at 0. */
const eaves = (half: number, ridge: number, tall: number, lift = tall * 0.3) =>
  d`M${-half} ${-lift}Q${-half * 0.62} ${-lift * 0.6} ${-ridge} ${-tall}H${ridge}Q${half * 0.62} ${-lift * 0.6} ${half} ${-lift}Q${half * 0.8} ${lift * 0.3} 0 ${lift * 0.3}T${-half} ${-lift}z`

/**
 * Moves a shape along y only; a negative value lifts it. Calls can be nested and their shifts add
 * up, as in the cap of the drum tower.
 */
const raised = (y: number, shape: string) => d`<g transform="translate(0 ${y})">${shape}</g>`

/** A house on stilts, 64 wide; its foot stands at 0,0. */
export function stiltHouse(frame: Frame, wall = frame.palette.wood) {
  const { palette } = frame
  const dark = mix(wall, '#2b1d1c', 0.45)
  // Everything is drawn upwards from the foot, with the top of the roof at -52. Colours are fixed
  // when the stamp is made, so a house with another wall needs a stamp of its own.
  return frame.stamp(
    stroke(dark, 2.6, 'M-22 0v-14M-8 0v-14M8 0v-14M22 0v-14') +
      fill(dark, 'M-22-12h44v4h-44z') +
      fill(wall, 'M-25-34h50v22h-50z') +
      fill(mix(wall, '#ffffff', 0.2), 'M-27-16h54v3h-54z') +
      fill(palette.window, 'M-19-30h8v10h-8zM-4-30h8v10h-8zM11-30h8v10h-8z') +
      raised(-34, fill(palette.roof, eaves(34, 18, 18)) + stroke(mix(palette.roof, '#ffffff', 0.45), 1.4, 'M-18-18h36')),
  )
}

/**
 * The origin is the point it hangs from, unlike the houses, which are placed by their foot.
 */
const lantern = (frame: Frame) =>
  frame.stamp(
    circle('#ffb34d', 0, 12, 13, 0.25) +
      stroke('#7c2f25', 1, 'M0 0v6') +
      fill('#e8402f', 'M-7 12c0-8 14-8 14 0s-14 8-14 0z') +
      fill('#ffd27a', 'M-3 5h6v2h-6zM-3 17h6v2h-6zM-1 19h2v6h-2z'),
  )

/** Wooden houses climb a slope; windows and lanterns are lit. */
export const hillVillage: Scene = (frame) => {
  const { w, h, palette, random } = frame
  const house = stiltHouse(frame)
  const light = lantern(frame)
  // The middle of every row of houses and also the top of the hill drawn later, so that the
  // village sits on the slope.
  const crest = random.between(0.35, 0.65)
  const rows = 6
  // Rows run from back to front, and each one paints over the last. Size grows from 0.62 to 1.37.
  const houses = times(rows, (row) => {
    const depth = row / (rows - 1)
    const size = 0.62 + depth * 0.75
    const reach = 0.2 + depth * 0.42
    // Fits as many houses as the row has room for, counting 66 units each, and at least three. At
    // w 800 the back row spans 320 and gets 8 houses, the front row spans 992 and gets 11.
    const count = Math.max(3, Math.round((w * reach * 2) / (66 * size)))
    return times(count, (i) => {
      // Spreads the houses evenly from crest - reach to crest + reach, each in the middle of its
      // slot. The random part moves a house by at most 0.15 of a slot, so they never change
      // places.
      const at = crest + reach * ((2 * (i + 0.5 + random.between(-0.15, 0.15))) / count - 1)
      // The farther a house is from the crest, the lower it stands, as the hill falls away to both
      // sides. Every second one is mirrored to break the repetition.
      return house(w * at, h * (0.47 + depth * 0.44 + Math.abs(at - crest) * 0.14) + random.between(-4, 4), size, i % 2 > 0)
    })
  })
  // The lanterns do not read their height from the cord but from a formula with nearly the same
  // sag: in the middle the cord hangs at 0.125 of the height and the formula gives 0.1275. Change
  // both together.
  return (
    sky(frame) +
    peaks(frame, { foot: 0.5, height: 0.36, depth: 0.08, spread: 150 }) +
    mist(frame, 0.46) +
    fill(
      frame.gradient([mix(palette.leaf, palette.far, 0.35), palette.leaf, palette.near]),
      d`M0 ${h * 0.56}Q${w * crest * 0.6} ${h * 0.5} ${w * crest} ${h * 0.34}Q${w * (crest + 0.3)} ${h * 0.52} ${w} ${h * 0.56}V${h}H0z`,
    ) +
    grove(frame, 0.56, 7, 0.8) +
    houses +
    stroke('#7c2f25', 1.2, d`M0 ${h * 0.06}Q${w / 2} ${h * 0.2} ${w} ${h * 0.04}`) +
    times(6, (i) => light((w * (i + 0.5)) / 6, h * (0.05 + 0.31 * ((i + 0.5) / 6) * (1 - (i + 0.5) / 6)), 1.25))
  )
}

/** One tier of a Dong roof, 84 wide. */
const whiteEavedRoof = (frame: Frame) =>
  frame.stamp(fill(frame.palette.roof, eaves(42, 25, 13, 5)) + stroke('#f7f2e4', 1.8, 'M-42-5Q-34 1.5 0 1.5T42-5'))

/** A drum tower: roof over roof with white eaves, a bell-shaped cap on top. Foot at 0,0, about 220 high. */
function drumTower(frame: Frame, tiers = 9) {
  const { palette } = frame
  const roof = whiteEavedRoof(frame)
  // Tiers rise by 14 and shrink evenly. With nine of them the scale goes from 1.2 down to 0.56,
  // since the shrinking is divided by the number of tiers.
  const roofs = times(tiers, (i) => roof(0, -34 - i * 14, 1.2 - (i * 0.72) / tiers))
  // One step above the last tier, -160 for nine tiers. Body and cap are both measured from it, so
  // the tower can have another number of tiers without further changes.
  const top = -34 - tiers * 14
  // The wooden body comes before the roofs, which leave only strips of it in view. The cap is
  // lifted by top - 4, and its mast reaches 58 higher, which makes 222 in all for nine tiers.
  return frame.stamp(
    stroke(mix(palette.wood, '#2b1d1c', 0.3), 5, 'M-32 0v-36M-12 0v-36M12 0v-36M32 0v-36') +
      fill(palette.window, 'M-12-28h24V0h-24z', 0.7) +
      fill(palette.wood, d`M-26 -34L-13 ${top - 8}H13L26 -34z`) +
      roofs +
      raised(
        top - 4,
        fill(palette.window, 'M-11-10h22V2h-22z') +
          raised(-8, fill(palette.roof, 'M-30-3Q-10-6 0-34 10-6 30-3 18 4 0 4T-30-3z') + stroke('#f7f2e4', 1.8, 'M-30-3Q-18 4 0 4T30-3')) +
          stroke(palette.roof, 2.4, 'M0-40v-18') +
          circle('#f2c14e', 0, -48, 3.4),
      ),
  )
}

export const towerVillage: Scene = (frame) => {
  const { w, h, palette, random } = frame
  const house = stiltHouse(frame)
  // Used for the tower and again as the control point of the pale ground in front, so that the
  // ground rises towards the tower's foot.
  const x = w * random.between(0.4, 0.6)
  // The tower stands between two rows of houses. Those in front keep to the outer shares 0.04,
  // 0.2, 0.82 and 0.98, because the tower may be anywhere from 0.4 to 0.6.
  return (
    sky(frame) +
    range(frame, 0.6, 0.4) +
    fill(frame.gradient([palette.field, palette.leaf]), d`M0 ${h * 0.6}Q${w / 2} ${h * 0.55} ${w} ${h * 0.61}V${h}H0z`) +
    grove(frame, 0.63, 10, 0.9) +
    times(6, (i) => house(w * (0.08 + i * 0.17), h * (0.7 + (i % 2) * 0.02), 1.15, i % 2 > 0)) +
    drumTower(frame)(x, h * 0.84, Math.min(1.35, h / 330)) +
    times(4, (i) => house(w * [0.04, 0.2, 0.82, 0.98][i], h * (0.86 + (i % 3) * 0.02), 1.6, i > 1)) +
    fill(mix(palette.field, '#fff4dc', 0.5), d`M0 ${h * 0.93}Q${x} ${h * 0.8} ${w} ${h * 0.93}V${h}H0z`)
  )
}

/** A covered bridge on stone piers, with towers along its roof, over quiet water. */
export const coveredBridge: Scene = (frame) => {
  const { w, h, palette } = frame
  // Mountains, water, shore and grove all receive this one height, so that they meet in the same
  // line. The deck at 0.62 lies just above it.
  const at = 0.66
  const deck = h * 0.62
  const roof = whiteEavedRoof(frame)
  const from = w * 0.08
  const to = w * 0.92
  // Rounds to whole bays of about 22 units, so the posts always divide the length evenly. A width
  // of 600 gives a bridge of 504 and 23 bays.
  const bays = Math.round((to - from) / 22)
  // One post more than there are bays, so that both ends have one. The pieces are path data for a
  // single stroke.
  const posts = times(bays + 1, (i) => d`M${from + ((to - from) * i) / bays} ${deck}v-26`)
  // The walls lean in by 3 units a side for each tier, and every roof is 0.2 smaller than the one
  // below. The scale would reach zero at a sixth tier.
  const pavilion = (x: number, tiers: number) =>
    d`<g transform="translate(${x} ${deck - 34})">` +
    fill(palette.wood, d`M-22 4L${tiers * 3 - 22} ${8 - tiers * 15}H${22 - tiers * 3}L22 4z`) +
    times(tiers, (i) => roof(0, -i * 15, 1 - i * 0.2)) +
    stroke(palette.roof, 2.4, d`M0 ${-tiers * 15}v-12`) +
    '</g>'
  // Shares of the bridge, not of the picture: at w 1000 they give 248, 500 and 752. Piers and
  // pavilions both use this list, so each pavilion stands above its pier.
  const piers = [0.2, 0.5, 0.8].map((share) => from + (to - from) * share)
  const stone = mix('#8d8a80', palette.near, palette.dark ? 0.6 : 0.2)
  // Each pier is painted twice, the second time faint and narrowing downwards as its reflection,
  // which is why the water has to come first. The pavilions come last, over the long roof, and the
  // middle one has four tiers instead of three.
  return (
    sky(frame) +
    range(frame, at, 0.42) +
    water(frame, at) +
    shore(frame, at) +
    grove(frame, at, 7, 0.8) +
    piers
      .map(
        (x) =>
          fill(stone, d`M${x - 13} ${deck}h26l5 ${h * 0.15}h-36z`) +
          fill(stone, d`M${x - 20} ${deck + h * 0.16}h40l-8 ${h * 0.1}h-24z`, 0.25),
      )
      .join('') +
    rect(mix(palette.wood, palette.window, 0.35), from, deck - 24, to - from, 24) +
    stroke(mix(palette.wood, '#2b1d1c', 0.35), 3, posts) +
    rect(palette.wood, from - 14, deck - 7, to - from + 28, 10, 2) +
    fill(palette.roof, d`M${from - 18} ${deck - 24}l16-16H${to + 2}l16 16z`) +
    stroke('#f7f2e4', 1.8, d`M${from - 18} ${deck - 24}H${to + 18}`) +
    piers.map((x, i) => pavilion(x, i === 1 ? 4 : 3)).join('')
  )
}

/** One large house by the water, lit for its guests. */
export const inn: Scene = (frame) => {
  const { w, h, palette, random } = frame
  const x = w * random.between(0.42, 0.58)
  // Depends on the height alone. A house is 52 units high, so it takes up about half the picture:
  // at h 420 the scale is 4 and the house 208 high.
  const size = h / 105
  const light = lantern(frame)
  const house = stiltHouse(frame)
  // The two wings are painted first, so the main house covers their inner ends. The lanterns hang
  // at -33 in house units, just under the eaves at -34. The water follows the houses and hides
  // what lies below 0.84, and the grey strip then covers the edge between bank and water.
  return (
    sky(frame) +
    range(frame, 0.62, 0.42) +
    grove(frame, 0.66, Math.round(w / 55), 1.3) +
    fill(frame.gradient([palette.field, palette.leaf]), d`M0 ${h * 0.66}Q${w / 2} ${h * 0.6} ${w} ${h * 0.66}V${h}H0z`) +
    house(x - 34 * size, h * 0.79, size * 0.62) +
    house(x + 34 * size, h * 0.79, size * 0.62, true) +
    house(x, h * 0.83, size) +
    [-0.5, 0.5].map((side) => light(x + side * 51 * size, h * 0.83 - 33 * size, size * 0.28)).join('') +
    water(frame, 0.84) +
    fill('#b9b3a6', d`M0 ${h * 0.83}H${w}v9H0z`) +
    grove(frame, 0.84, 3, 1.7)
  )
}
