/*
 * Supplies the layers that outdoor scenes are stacked from: sky, hills, mist, water, banks, trees,
 * a boat and birds. Most take the frame and return SVG text, which the caller joins from back to
 * front. `peaks` does the main work for hills, and `range` calls it three times from far to near
 * with a band of `mist` before the last. Heights given by callers are shares of the frame's
 * height, while trees, boats and clouds are in units. Several layers draw from the frame's one
 * random stream, so the order of calls shapes the result.
 */
import { circle, d, fill, rect, stroke, times, type Frame } from '../frame'
import { mix } from '../palette'

/** Sky with the sun (or moon and stars) and thin clouds. */
export function sky(frame: Frame, sunX = frame.random.between(0.2, 0.8)) {
  // The default `sunX` is itself a random draw. A caller that passes one skips that draw, and
  // everything drawn afterwards shifts.
  const { w, h, palette, random } = frame
  const x = w * sunX
  const y = h * random.between(0.2, 0.34)
  const r = palette.dark ? 20 : 30
  // Stars keep to the upper half. They take 52 draws that a light palette doesn't make, so the
  // same seed places clouds differently by night.
  const stars = palette.dark
    ? fill(
        '#fff',
        times(26, () => d`M${random() * w} ${random() * h * 0.5}h2v2h-2z`),
        0.8,
      )
    : ''
  // The three curves climb by 0.2 and 0.12 of `size` and drop by 0.32, so the cloud ends level
  // with its start and closes on a flat base 1.75 × `size` long.
  const cloud = (cx: number, cy: number, size: number) =>
    d`M${cx - size} ${cy}q${size * 0.1} ${-size * 0.24} ${size * 0.45} ${-size * 0.2}q${size * 0.25} ${-size * 0.4} ${size * 0.7} ${-size * 0.12}q${size * 0.5} ${-size * 0.12} ${size * 0.6} ${size * 0.32}z`
  const clouds = times(3, (i) =>
    cloud(w * (0.15 + i * 0.36) + random.between(-40, 40), h * random.between(0.1, 0.3), random.between(28, 58)),
  )
  return (
    rect(frame.gradient(palette.sky), 0, 0, w, h) +
    stars +
    circle(palette.sun, x, y, r * 2.3, 0.16) +
    circle(palette.sun, x, y, r * 1.55, 0.25) +
    circle(palette.sun, x, y, r) +
    fill(palette.mist, clouds, palette.dark ? 0.2 : 0.65)
  )
}

export interface PeakOptions {
  /** Foot of the hills, as a share of the height. */
  foot: number
  /**
   * A share of the frame's height as well; single hills come out at 0.55 to 1.1 of it.
   */
  height: number
  /** 0 is the haze at the horizon, 1 the nearest hills. */
  depth: number
  /**
   * Scales both the step from hill to hill and their width, before `peaks` enlarges it for wide
   * frames.
   */
  spread?: number
}

/** One row of karst cones, lit from the right, their feet lost in mist. */
export function peaks(frame: Frame, { foot, height, depth, spread: natural = 90 }: PeakOptions) {
  const { w, h, palette, random } = frame
  // Above a width of 560 hills grow with the square root, so a wide picture gets both more and
  // broader hills: at 2240 the spread doubles, not quadruples.
  const spread = natural * Math.max(1, Math.sqrt(w / 560))
  const y = h * foot
  // A low strip along the whole foot, so that no gap shows where two cones fail to meet.
  let body = d`M0 ${y + 30}V${y - 8}H${w}V${y + 30}z`
  let shade = ''
  // Starts left of the picture and runs past its right edge, so cut-off hills fill both sides. The
  // step is random but at least 0.55 of `spread`, which must be above 0 for the loop to end.
  for (let x = random.between(-spread, 0); x < w + spread / 2; x += spread * random.between(0.55, 1.05)) {
    const tall = h * height * random.between(0.55, 1.1)
    const half = spread * random.between(0.5, 0.72)
    const lean = half * random.between(-0.12, 0.12)
    // The left flank from foot to summit, shared by the hill and its shadow so that their edges
    // match.
    const left = d`M${x - half} ${y}c${half * 0.5} ${-tall * 0.2} ${half * 0.54 + lean} ${-tall} ${half + lean} ${-tall}`
    body += left + d`s${half * 0.5 - lean} ${tall * 0.8} ${half - lean} ${tall}`
    // From the summit the shadow falls back to the foot close to the middle, which leaves the
    // right side lit.
    shade += left + d`q${-half * 0.16} ${tall * 0.5} ${half * 0.12} ${tall}`
  }
  const colour = mix(palette.far, palette.near, depth)
  // Distant hills dissolve more: the share of mist at the foot is 0.72 at depth 0 and 0.42 at
  // depth 1.
  const foggy = mix(colour, palette.mist, 0.72 - depth * 0.3)
  return (
    fill(frame.gradient(palette.snow ? ['#ffffff', mix(colour, '#ffffff', 0.75), colour, colour, foggy] : [colour, colour, foggy]), body) +
    fill(frame.gradient([`${palette.near}/0.26`, `${palette.near}/0`]), shade)
  )
}

/**
 * The band is centred on `at` and clear at both edges, so it leaves no hard line: at 0.42 with the
 * usual thickness it covers 0.35 to 0.49 of the height.
 */
export const mist = (frame: Frame, at: number, thick = 0.14, opacity = 0.75) =>
  rect(
    frame.gradient([`${frame.palette.mist}/0`, `${frame.palette.mist}/${opacity}`, `${frame.palette.mist}/0`]),
    0,
    frame.h * (at - thick / 2),
    frame.w,
    frame.h * thick,
  )

/** Three rows of hills from haze to green. */
export const range = (frame: Frame, foot: number, height = 0.34, depth = 0.75) =>
  peaks(frame, { foot: foot - 0.04, height: height * 1.15, depth: 0.05, spread: 150 }) +
  peaks(frame, { foot: foot - 0.02, height: height * 0.85, depth: depth * 0.45, spread: 118 }) +
  mist(frame, foot - 0.06) +
  peaks(frame, { foot, height: height * 0.5, depth, spread: 84 })

export function water(frame: Frame, from: number) {
  const { w, h, palette, random } = frame
  const y = h * from
  // Squaring `near` crowds the glints towards the far shore, and nearer ones are longer: 0.5 lies
  // a quarter of the way down and is 39 long.
  const glints = times(11, () => {
    const near = random()
    return d`M${random() * w} ${y + 6 + near * near * (h - y - 12)}h${14 + near * 50}`
  })
  return rect(frame.gradient(palette.water), 0, y, w, h - y + 1) + stroke(palette.sun, 1.8, glints, 0.45)
}

/**
 * A bank some 12 units above the line and a few below it. Painted after `water` with the same
 * share, it hides the straight edge where the water starts.
 */
export const shore = (frame: Frame, at: number, depth = 0.9) => {
  const { w, h, palette, random } = frame
  const y = h * at
  return fill(
    mix(palette.far, palette.near, depth),
    d`M0 ${y - 12}Q${w * 0.2} ${y - random.between(10, 24)} ${w * 0.45} ${y - 3}T${w} ${y - 9}V${y + 3}Q${w * 0.6} ${y + 7} 0 ${y + 3}z`,
  )
}

/** A round tree; its foot stands at 0,0 and it is 40 high. */
export const tree = (leaf: string, trunk: string) =>
  stroke(trunk, 2.4, 'M0 0V-17M0-10l6-7') +
  fill(leaf, 'M-13-16c-4-7 1-13 5-14 1-8 13-11 17-3 7 1 9 10 4 15-5 6-21 8-26 2z') +
  fill('#fff', 'M2-37c5-1 8 2 8 5 5 1 7 7 4 11-2-8-6-12-12-16z', 0.22)

/** Trees in a loose row along `at`. */
export function grove(frame: Frame, at: number, count: number, size = 1, leaf = frame.palette.leaf) {
  const { w, h, random, palette } = frame
  const set = frame.stamp(tree(leaf, mix(palette.wood, palette.near, 0.5)))
  // Each tree gets an equal slot and a random place within it: five trees over 750 have 150 each,
  // so the row is loose but never leaves a long gap.
  return times(count, (i) =>
    set(((i + random()) / count) * w, h * at + random.between(-4, 5), size * random.between(0.7, 1.25), random.chance(0.5)),
  )
}

/**
 * The hull's bottom lies 6 below the origin, so `y` is close to the waterline. Each call makes a
 * stamp of its own, unlike `grove`, which reuses one.
 */
export const boat = (frame: Frame, x: number, y: number, scale = 1) => {
  const { palette } = frame
  const drawing =
    fill(palette.sun, 'M-34 8h66l-8 4h-50z', 0.25) +
    fill(mix(palette.wood, '#2c2320', 0.45), 'M-36-3q4 9 12 9h46q9 0 16-11-10 4-22 4h-36q-9 0-16-2z') +
    fill(mix(palette.wood, '#fff1cf', 0.35), 'M-14 0q0-15 16-15t16 15z') +
    fill('#f3efe4', 'M-25-21h6l2 19h-9z') +
    circle('#8a5a44', -22, -24, 3.2) +
    fill('#e9c98a', 'M-30-24l8-6 8 6z') +
    stroke('#6b4a36', 1.6, 'M-33-30L-15 8')
  return frame.stamp(drawing)(x, y, scale)
}

/**
 * Only the first bird is placed absolutely; the second starts 30 to the right and 14 up from it,
 * the third 36 to the right and 8 down.
 */
export const birds = (frame: Frame, x: number, y: number) =>
  stroke(frame.palette.near, 1.8, d`M${x} ${y}q5-6 9 0q5-6 9 0m12-14q4-5 7 0q4-5 7 0m-8 22q3-4 6 0q3-4 6 0`, 0.55)
