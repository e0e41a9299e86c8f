/*
 * Paints two interiors: a guest room with a view, and a dance on a stage. Both first pick a whole
 * row of matching colours, so a wall never meets a cloth from another set, and then paint back to
 * front. The room borrows the outdoor layers from `./land` and hides them behind a wall with a
 * hole in it. The stage has no landscape layers of its own to borrow and builds its hills, lights
 * and curtains here, ignoring the palette.
 */
import { circle, d, fill, rect, stroke, times, type Scene } from '../frame'
import { mix } from '../palette'
import { range, sky, water } from './land'

/** A guest room, its bed on either side. */
export const guestRoom: Scene = (frame) =>
  frame.random.chance(0.5) ? room(frame) : d`<g transform="matrix(-1 0 0 1 ${frame.w} 0)">${room(frame)}</g>`

/** The landscape stands in the window. */
const room: Scene = (frame) => {
  const { w, h, random } = frame
  const [wall, floor, cloth, wood] = random.pick([
    ['#f3e7d6', '#c99b6b', '#2f8f78', '#8d5a38'],
    ['#e6ece6', '#b98a5e', '#d8804f', '#7a4f35'],
    ['#efe3dc', '#c79a72', '#4a7fa5', '#82553a'],
    ['#f5eddf', '#b78256', '#b3555a', '#6f4630'],
  ])
  const left = w * 0.36
  const right = w * 0.9
  const sill = h * 0.62
  // The bed stops growing at 330: a frame 750 wide would give 420 and is capped, one 400 wide
  // gives 224. Its heights are fixed units, so an uncapped bed would look flat in a wide picture.
  const bed = Math.min(w * 0.56, 330)
  // Serves twice, as the hole in the wall and as the wooden window frame, so the two can't drift
  // apart.
  const pane = d`M${left} ${h * 0.12}H${right}V${sill}H${left}z`
  // `way` is 1 for a curtain that falls to the right of `x` and -1 for its mirror image. It is 34
  // wide at the rail and narrows to 24 at its foot, at 0.65 of the height, just below the sill.
  const curtain = (x: number, way: number) =>
    fill(
      frame.gradient(['#fffaf0', mix(cloth, '#fffaf0', 0.7)]),
      d`M${x} ${h * 0.09}h${way * 34}q${way * -2} ${h * 0.3} ${way * -14} ${h * 0.56}h${way * -24}z`,
    )
  // The sun is fixed at 0.66 of the width because the window spans 0.36 to 0.9. Water starts at
  // 0.56 of the height and the sill is at 0.62, so only a thin strip of it shows. The wall needs
  // the even-odd rule: both outlines run the same way round, and the default rule would fill the
  // window in.
  return (
    sky(frame, 0.66) +
    range(frame, 0.6, 0.4) +
    water(frame, 0.56) +
    `<path fill="${wall}" fill-rule="evenodd" d="${d`M0 0H${w}V${h}H0z`}${pane}"/>` +
    rect(floor, 0, h * 0.78, w, h * 0.23) +
    rect(mix(floor, '#5b3a22', 0.35), 0, h * 0.78, w, 4) +
    stroke(wood, 6, d`${pane}M${(left + right) / 2} ${h * 0.12}V${sill}`) +
    stroke('#fffaf0', 7, d`M${left - 12} ${sill + 3}H${right + 12}`) +
    stroke(wood, 4, d`M${left - 24} ${h * 0.09}H${right + 24}`) +
    curtain(left - 16, 1) +
    curtain(right + 16, -1) +
    d`<g transform="translate(${w * 0.04} ${h * 0.9})">` +
    rect(wood, -8, -150, 22, 154, 9) +
    rect(wood, 0, -34, bed, 34, 6) +
    rect('#ffffff', 10, -66, bed - 8, 38, 14) +
    rect('#fff6e8', 16, -94, 66, 36, 14) +
    rect(mix(cloth, '#ffffff', 0.35), 34, -86, 56, 30, 12) +
    fill(cloth, d`M${bed * 0.46} -68H${bed - 12}q16 0 16 16v26H${bed * 0.46}z`) +
    stroke('#ffffff', 3, d`M${bed * 0.52} -67v40M${bed * 0.56} -67v40`, 0.6) +
    '</g>' +
    d`<g transform="translate(${w * 0.9} ${h * 0.92})">` +
    stroke(wood, 4, 'M-18 0v-40M18 0v-40') +
    rect(wood, -28, -46, 56, 8, 3) +
    circle('#ffe9b8', 0, -82, 46, 0.4) +
    fill('#ffd88a', 'M-13-98h26l9 28h-44z') +
    stroke(wood, 3, 'M0-70v22') +
    '</g>' +
    scroll(w * 0.2, h * 0.2)
  )
}

/** A scroll with bamboo on the wall. */
const scroll = (x: number, y: number) =>
  d`<g transform="translate(${x} ${y})">` +
  rect('#fffaf0', -26, -26, 52, 84, 2) +
  stroke('#8d5a38', 3, 'M-30-26h60M-30 58h60') +
  stroke('#4d9a6c', 2.4, 'M-8 48Q-4 10 6-14') +
  fill('#4d9a6c', 'M-5 22q12-2 18 9-12 1-18-9M0 6q-12 0-17 11 13 0 17-11M3-4q12-4 18 5-10 4-18-5') +
  '</g>'

/** Dancers with silver horns and wide skirts, in front of a painted backdrop. */
export const stage: Scene = (frame) => {
  const { w, h, random } = frame
  const [light, deep, dress] = random.pick([
    ['#ffcf87', '#6d2348', '#c8344a'],
    ['#a6f0e2', '#1b3f73', '#e0527a'],
    ['#ffc0b0', '#3e2a78', '#2b5fb0'],
    ['#ffe59a', '#7a2c26', '#1f7f7a'],
  ])
  const floor = h * 0.74
  const moon = random.between(0.32, 0.68)
  // A function and not a value, so each of the four ridges gets a height of its own.
  const hill = () => h * random.between(0.2, 0.4)
  // Each beam is 10 wide at the top and 0.16 of the width at the floor, where it has faded to
  // nothing. The feet step by 0.2, so the beams lean a little: the last goes from 0.88 down to
  // between 0.7 and 0.86.
  const beams = [0.12, 0.38, 0.62, 0.88]
    .map((from, i) =>
      fill(
        frame.gradient([`${light}/0.55`, `${light}/0`]),
        d`M${w * from - 5} 0h10L${w * (0.26 + i * 0.2)} ${floor}H${w * (0.1 + i * 0.2)}z`,
      ),
    )
    .join('')
  // Drawn once around the origin, with the skirt's hem near 0 and the horn tips at -98, so one
  // `size` unit makes a dancer about 100 high.
  const dancer = frame.stamp(
    fill(dress, 'M-9-50h18l5 14 22 34q-36 12-72 0l22-34z') +
      stroke('#ffe3a0', 3, 'M-31-8q31 10 62 0M-22-22q22 7 44 0') +
      stroke('#f4c9a6', 5, 'M-9-48q-20-4-24-24M9-48q20-4 24-24') +
      stroke(dress, 8, 'M-9-47q-10-2-16-8M9-47q10-2 16-8') +
      circle('#f4c9a6', 0, -61, 9) +
      fill('#2a1a2c', 'M-9-61q-1-12 9-12t9 12q-9-7-18 0z') +
      stroke('#eef4fb', 3, 'M-5-72Q-20-82-15-98M5-72q15-10 10-26') +
      stroke('#eef4fb', 3.4, 'M-8-69q8-6 16 0M-6-49q6 6 12 0'),
  )
  const size = h / 330
  // One dancer per 105 scaled units, give or take one, held between 3 and 9. A frame of 702 × 300
  // has `size` 0.91 and room for 7, so 6 to 8 appear.
  const count = Math.max(3, Math.min(9, Math.round(w / (105 * size)) + random.pick([-1, 0, 1])))
  // Three strips from the edge `x` inwards. They are 26 wide but only 22 apart, so no gap opens
  // between them at the top.
  const folds = (x: number, way: number) =>
    times(3, (i) =>
      fill(
        mix('#b3262f', '#5c1020', i % 2 ? 0.45 : 0.1),
        d`M${x + way * i * 22} 0h${way * 26}q${way * 6} ${h * 0.5} ${way * -8} ${h * 0.78}h${way * -18}z`,
      ),
    )
  // Curtains come after the dancers and cover those at the edges. The valance and its gold trim
  // repeat the same eight scallops, each an eighth of the width, drawn from right to left; a
  // change to one must be made in the other.
  return (
    rect(frame.gradient([deep, mix(deep, light, 0.55)]), 0, 0, w, h) +
    circle(light, w * moon, h * random.between(0.32, 0.42), h * random.between(0.16, 0.24), 0.85) +
    fill(
      mix(deep, light, 0.25),
      d`M0 ${floor}V${h * 0.56}Q${w * 0.1} ${hill()} ${w * 0.2} ${h * 0.55}Q${w * 0.3} ${hill()} ${w * 0.42} ${h * 0.58}Q${w * 0.56} ${hill()} ${w * 0.66} ${h * 0.56}Q${w * 0.78} ${hill()} ${w * 0.88} ${h * 0.54}L${w} ${h * 0.46}V${floor}z`,
    ) +
    beams +
    rect(frame.gradient([mix('#c07a44', light, 0.3), mix('#7b4327', deep, 0.4)]), 0, floor, w, h - floor + 1) +
    times(count, (i) => {
      // Runs evenly from left to right around 0: four dancers get -0.375, -0.125, 0.125 and 0.375.
      const side = (i + 0.5) / count - 0.5
      // Those in the middle stand lower and larger, which bends the row towards the viewer: at
      // 0.375 off centre the scale factor is about 1.04, at 0.125 about 1.11.
      return dancer(w * (0.5 + side * 0.76), h * (0.9 - Math.abs(side) * 0.16), size * (1.15 - Math.abs(side) * 0.3), i % 2 > 0)
    }) +
    folds(0, 1) +
    folds(w, -1) +
    fill('#a3222d', d`M0 0H${w}V${h * 0.06}` + times(8, () => d`q${-w / 16} ${h * 0.08} ${-w / 8} 0`) + 'z') +
    stroke('#ffd27a', 2.4, d`M${w} ${h * 0.06}` + times(8, () => d`q${-w / 16} ${h * 0.08} ${-w / 8} 0`))
  )
}
