/*
 * Composes travel pictures: a map with a route, a car on a road, a train on a viaduct, a plane
 * over clouds and a shelf of gifts. The landscapes paint from far to near, starting with sky and
 * mountains, and the road and the railway end with a grove in front. Positions are mostly shares
 * of the frame's width and height, while objects are drawn in units of their own. Those needed
 * several times, or at a chosen size, go through frame.stamp or a group with a transform.
 */
import { circle, d, fill, rect, stroke, times, type Frame, type Scene } from '../frame'
import { mix, theme } from '../palette'
import { grove, mist, peaks, range, sky } from './land'
import { stiltHouse } from './village'

/**
 * Pins go from left to right and alternate between a low band round 0.66 of the height and a high
 * one round 0.36. The random shift of 0.08 is too small to make the bands meet, so the route keeps
 * its zigzag.
 */
const stops = (w: number, h: number, random: Frame['random']) =>
  [0.12, 0.34, 0.58, 0.84].map((share, i) => ({ x: w * share, y: h * ((i % 2 ? 0.36 : 0.66) + random.between(-0.08, 0.08)) }))

/** A journey on a map: a dotted line from pin to pin. */
export const routeMap: Scene = (frame) => {
  const { w, h, random } = frame
  const pins = stops(w, h, random)
  const [first, ...others] = pins
  // In others, index i belongs to pins[i + 1], so pins[i] is the pin before. Both control points
  // share one x between the two pins, the first at the old height and the second at the new, so
  // the line leaves and arrives level. At w 1000 the first stretch runs from x 120 to 340 with
  // both controls at 220.
  const way =
    d`M${first.x} ${first.y}` + others.map(({ x, y }, i) => d`C${x - w * 0.12} ${pins[i].y} ${x - w * 0.12} ${y} ${x} ${y}`).join('')
  const hill = frame.stamp(fill('#a9d6ae', 'M-34 0Q-16-4-12-34T6-36 20-4L34 0z') + fill('#8cc49a', 'M-34 0Q-16-4-12-34T0-40q-6 20 4 40z'))
  // The tip is at 0,0, so a pin is placed by the very point it marks. The centre of its head lies
  // 42 above, and the coloured discs drawn later use the same 42.
  const pin = frame.stamp(circle('#1f5a48', 0, 2, 9, 0.2) + fill('#ffffff', 'M0 0Q-27-26-27-42a27 27 0 0 1 54 0Q27-26 0 0z'))
  // One colour for each pin by index; a fifth stop would need a fifth colour.
  const colours = [theme.primary, theme.gold, theme.orange, theme.red]
  // The route comes after hills and house so that nothing hides it, and the pins cover its corners
  // at the end.
  return (
    rect('#eaf4e4', 0, 0, w, h) +
    fill('#d8ebcf', d`M0 ${h * 0.2}Q${w * 0.3} ${h * 0.02} ${w * 0.5} ${h * 0.3}T${w} ${h * 0.3}V0H0z`) +
    stroke(
      '#a8dbe6',
      26,
      d`M-20 ${h * random.between(0.8, 0.95)}Q${w * 0.3} ${h * 0.92} ${w * 0.46} ${h * 0.7}T${w + 20} ${h * random.between(0.5, 0.8)}`,
    ) +
    stroke('#ffffff', 5, d`M0 ${h * 0.5}Q${w * 0.3} ${h * 0.4} ${w * 0.4} 0M${w * 0.6} ${h}Q${w * 0.7} ${h * 0.6} ${w} ${h * 0.46}`, 0.9) +
    times(9, () => hill(random() * w, h * random.between(0.12, 0.98), random.between(0.6, 1.2))) +
    stiltHouse(frame)(w * 0.46, h * 0.9, 0.9) +
    `<path fill="none" stroke="${theme.primary}" stroke-width="7" stroke-dasharray="1 15" d="${way}"/>` +
    pins.map(({ x, y }, i) => pin(x, y) + circle(colours[i], x, y - 42, 18) + circle('#ffffff', x, y - 42, 6)).join('')
  )
}

/** A car on a winding road into the hills. */
export const roadTrip: Scene = (frame) => {
  const { w, h, palette, random } = frame
  const paint = random.pick(['#e8553f', '#f4b63a', '#f7f7f2', '#2f9a82', '#3f78b8'])
  const x = w * 0.5
  // Both edges are one closed path. It is 8 units wide at the horizon, from x + 6 to x + 14, and
  // 0.48 of the width at the bottom, which gives the depth.
  const road = d`M${x + 6} ${h * 0.56}Q${x + w * 0.2} ${h * 0.62} ${x - w * 0.02} ${h * 0.7}T${x - w * 0.14} ${h}H${x + w * 0.34}Q${x + w * 0.02} ${h * 0.82} ${x + w * 0.16} ${h * 0.7}T${x + 14} ${h * 0.56}z`
  // The wheels stand near y 0, so the car is placed by its foot. Its shadow is a circle flattened
  // to 0.16 of its height by adding a transform after the text r="58"; the radius therefore
  // appears three times here and must agree, or the shadow stays a full disc.
  const car =
    circle('#1e2a30', 0, 2, 58, 0.16).replace('r="58"', 'r="58" transform="scale(1 .16)"') +
    rect('#28323a', -46, -16, 18, 18, 5) +
    rect('#28323a', 28, -16, 18, 18, 5) +
    fill(paint, 'M-52-10v-22q0-10 10-12l10-24q3-6 10-6h44q7 0 10 6l10 24q10 2 10 12v22z') +
    fill('#d8eef4', 'M-31-46l8-20h46l8 20z') +
    fill('#ffffff', 'M-14-46l10-20h12l-10 20z', 0.5) +
    rect('#ffe9a8', -47, -32, 16, 9, 4) +
    rect('#ffe9a8', 31, -32, 16, 9, 4) +
    rect(mix(paint, '#1e2a30', 0.4), -20, -28, 40, 7, 3)
  return (
    sky(frame) +
    range(frame, 0.57, 0.4) +
    fill(frame.gradient([palette.field, palette.leaf]), d`M0 ${h * 0.56}H${w}V${h}H0z`) +
    grove(frame, 0.6, 8, 0.8) +
    fill(mix('#6f7b83', palette.near, palette.dark ? 0.6 : 0.15), road) +
    `<path fill="none" stroke="#fff" stroke-width="4" stroke-dasharray="16 14" d="${d`M${x + w * 0.07} ${h}Q${x - w * 0.02} ${h * 0.82} ${x + w * 0.07} ${h * 0.7}`}"/>` +
    frame.stamp(car)(x + w * 0.03, h * 0.9, Math.min(1.3, h / 330)) +
    grove(frame, 0.99, 3, 1.5)
  )
}

/** A fast train on a viaduct between the cones. */
export const railway: Scene = (frame) => {
  const { w, h, palette } = frame
  // Viaduct, train and windows are all measured from this height, so they move together.
  const deck = h * 0.62
  // The train enters at the left edge and ends here. Its body, windscreen and windows count back
  // from this point.
  const nose = w * 0.84
  // Piers stand 110 apart from x 30, so a width of 600 gets six. They are painted before the deck,
  // which covers their tops. The windows are a single dashed line, 17 on and 9 off, with butt
  // ends: round ones would add 5.5 at each end of a dash and close the gaps.
  return (
    sky(frame) +
    range(frame, 0.78, 0.5) +
    fill(frame.gradient([palette.field, palette.leaf]), d`M0 ${h * 0.8}Q${w / 2} ${h * 0.74} ${w} ${h * 0.8}V${h}H0z`) +
    times(Math.ceil(w / 110), (i) => rect(mix('#e6e4dc', palette.near, 0.12), i * 110 + 30, deck, 18, h * 0.28)) +
    rect(mix('#f2f0e8', palette.near, 0.08), 0, deck, w, 13) +
    fill(
      '#fbfcfd',
      d`M0 ${deck - 42}H${nose - 70}Q${nose - 20} ${deck - 40} ${nose} ${deck - 8}Q${nose} ${deck - 2} ${nose - 10} ${deck - 2}H0z`,
    ) +
    fill(theme.primary, d`M0 ${deck - 14}H${nose - 6}l6 6H0z`) +
    fill('#33505f', d`M${nose - 62} ${deck - 35}q24 3 38 17h-38z`) +
    `<path stroke="#33505f" stroke-width="11" stroke-linecap="butt" stroke-dasharray="17 9" d="${d`M8 ${deck - 27}H${nose - 80}`}"/>` +
    grove(frame, 0.86, Math.round(w / 60), 1.1)
  )
}

/** Above the clouds, peaks looking through. */
export const flight: Scene = (frame) => {
  const { w, h, palette, random } = frame
  // Circles stand one size apart with a radius of at least 0.55 of it, so neighbours overlap and
  // leave no hole. The extra one carries the row past the right edge: at w 600 and size 84 there
  // are nine, the last at x 672.
  const clouds = (y: number, size: number) =>
    times(Math.ceil(w / size) + 1, (i) => circle(palette.mist, i * size, y + random.between(-9, 9), size * random.between(0.55, 0.8)))
  // The mist rectangle fills everything below the row of clouds, whose centres lie slightly above
  // its top edge. The plane is moved and tilted but not scaled, so it looks larger in a small
  // picture.
  return (
    sky(frame) +
    peaks(frame, { foot: 0.8, height: 0.3, depth: 0.2, spread: 160 }) +
    mist(frame, 0.74, 0.3) +
    clouds(h * 0.88, 84) +
    rect(palette.mist, 0, h * 0.9, w, h) +
    d`<g transform="translate(${w * 0.5} ${h * 0.4})rotate(-9)">` +
    stroke('#ffffff', 5, 'M-250 8H-120', 0.6) +
    fill('#ffffff', 'M-106-40l26 2 24 28H70q34 2 44 16-8 14-44 14H-70Q-96 16-106-40z') +
    fill(theme.primary, 'M-106-40l26 2 24 28h-38z') +
    fill('#d3e2ea', 'M-10 10h40L-26 62h-20z') +
    fill('#e4eef3', 'M0-10h28l-24-32h-16z') +
    `<path stroke="#46616f" stroke-width="6" stroke-linecap="butt" stroke-dasharray="6 8" d="M-50-1H74"/>` +
    '</g>'
  )
}

/** Things to take home, on a shelf. */
export const souvenirs: Scene = (frame) => {
  const { w, h, random } = frame
  const [wall, cloth] = random.pick([
    ['#f7e6cc', '#2b5a92'],
    ['#dcefe6', '#8e3f4c'],
    ['#f8dcd2', '#2d7f72'],
    ['#e3e6f4', '#b1683a'],
  ])
  // Each thing stands on y 0 and grows upwards round x 0, so moving it to the top of the shelf is
  // enough to set it down. A new one must keep to this.
  const things = [
    rect(cloth, -46, -92, 92, 92, 8) +
      stroke('#ffffff', 3, 'M0-80q34 34 0 68-34-34 0-68zM-34-46H34M-22-68l44 44M22-68l-44 44') +
      stroke(cloth, 7, 'M-24-90q0-40 24-40t24 40'),
    rect('#3f8f5c', -34, -104, 68, 104, 8) +
      rect('#2f6f48', -36, -116, 72, 20, 6) +
      circle('#fff7df', 0, -48, 23) +
      fill('#4fa862', 'M-14-40Q-14-62 14-60 12-36-14-40z'),
    stroke('#dfe7ee', 12, 'M-38-64a38 38 0 1 0 76 0') +
      stroke('#aebdca', 2.4, 'M-38-64a38 38 0 1 0 76 0') +
      times(5, (i) => circle('#eef4f8', i * 17 - 34, -18 + [-8, 2, 6, 2, -8][i], 8)) +
      rect('#7b4a35', -34, -10, 68, 10, 3),
    fill('#a8432f', 'M-16-120h32v26q26 12 26 44v36q0 14-14 14h-56q-14 0-14-14v-36q0-32 26-44z') +
      rect('#f3d48c', -20, -62, 40, 40, 3) +
      rect('#e8402f', -19, -130, 38, 18, 5),
  ]
  // Only the starting point is random. The order stays the same, so things repeat only when the
  // shelf holds more than there are to show.
  const turn = Math.floor(random() * things.length)
  // About one thing for every 140 units, held between 2 and 6: a width of 500 gives 4, and 1000
  // gives 7, cut to 6.
  const count = Math.max(2, Math.min(6, Math.round(w / 140)))
  // Each thing stands in the middle of an equal slot. With turn 3 and count 4 the indices run 3,
  // 0, 1, 2. The scale follows the height alone and stops growing at 1.25.
  return (
    rect(wall, 0, 0, w, h) +
    circle('#ffffff', w * random.between(0.35, 0.65), h * 0.42, Math.min(w, h) * 0.36, 0.5) +
    rect('#a8693f', 0, h * 0.78, w, 16) +
    rect('#7f4b2d', 0, h * 0.78 + 16, w, h) +
    times(
      count,
      (i) =>
        d`<g transform="translate(${(w * (i + 0.5)) / count} ${h * 0.78})scale(${Math.min(1.25, h / 330)})">${things[(i + turn) % things.length]}</g>`,
    )
  )
}
