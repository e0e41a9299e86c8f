/*
 * Draws a table from above: a cloth, two side plates, chopsticks and a large bowl with one of
 * several fillings. A dish is made in two steps, first with an optional kind and then with the
 * frame, and it picks a filling itself when no kind was given. Fillings are drawn round 0,0 in
 * bowl units and scaled together with the bowl. Most loose pieces are placed by one shared
 * spreading function, which takes a starting angle from the frame's random source on each call.
 */
import { circle, d, fill, rect, stroke, times, type Frame, type Scene } from '../frame'
import { mix } from '../palette'

/** Where things lie in a bowl: spread like seeds, so that they never heap up. */
const scatter = (frame: Frame, count: number, r: number, draw: (x: number, y: number, i: number) => string) => {
  // One draw turns the whole pattern, so two scatters in the same bowl do not line up piece for
  // piece.
  const turn = frame.random() * 6
  return times(count, (i) => {
    // The square root gives every piece the same share of the area; a plain fraction would crowd
    // the middle. With r 80 and count 4 the distances are about 28, 49, 63 and 75. The added half
    // keeps the first piece off the centre and the last one inside r.
    const far = r * Math.sqrt((i + 0.5) / count)
    // A step of 2.4 radians is close to the golden angle, so pieces that follow each other land
    // far apart and form no spokes.
    return draw(Math.cos(turn + i * 2.4) * far, Math.sin(turn + i * 2.4) * far, i)
  })
}

const chives = (frame: Frame, r: number, count = 12) =>
  scatter(frame, count, r, (x, y) => d`<circle cx="${x}" cy="${y}" r="3.4" fill="none" stroke="#5cab4a" stroke-width="2"/>`)
/**
 * Here scatter yields path data instead of elements, and all chillies become one stroke. That
 * works because each piece starts with an absolute M. The bends depend on i modulo 2 and 3, so six
 * different shapes come up before they repeat.
 */
const chillies = (frame: Frame, r: number, count = 6) =>
  stroke(
    '#d92f23',
    5,
    scatter(frame, count, r, (x, y, i) => d`M${x} ${y}q${i % 2 ? 8 : -7} 2 12 ${i % 3 ? 9 : -6}`),
  )

/**
 * Without cx and cy the circle sits at 0,0. Its radius of 98 stays inside the bowl's inner ring of
 * 104, so a rim remains visible.
 */
const soup = (frame: Frame, colours: readonly string[]) => `<circle r="98" fill="${frame.gradient(colours)}"/>`

/**
 * A filling returns SVG text in bowl units and should keep within a radius of 98, since nothing
 * clips it.
 */
type Filling = (frame: Frame) => string

/** What lies in the bowl; the bowl is 100 units round 0,0. */
const fillings = {
  sourFish: (frame) => {
    // Calls to a stamp elsewhere pass a size as the third argument. The arrow function round
    // tomato below therefore matters: handing the stamp straight to scatter would pass the index
    // as the size.
    const tomato = frame.stamp(
      circle('#f4573b', 0, 0, 16) + circle('#ff8e68', 0, 0, 11) + fill('#ffe0a8', 'M-2-8h4v5h-4zM-8 2l4-2 2 4-4 2zM4 0l4 2-2 4-4-2z'),
    )
    return (
      soup(frame, ['#f5793a', '#e24a27']) +
      scatter(frame, 7, 80, (x, y) => tomato(x, y)) +
      '<g transform="rotate(-24)">' +
      fill('#f6ead6', 'M-66 0Q-30-36 34-10L68-30q-6 30 0 58L34 10Q-30 36-66 0z') +
      fill('#d9c3a4', 'M-66 0q14-18 30-21 8 20 0 42-18-4-30-21z') +
      stroke('#cdb390', 2.6, 'M-18-14q8 14 0 28M0-14q8 14 0 28M18-10q6 10 0 20') +
      circle('#3a2b25', -50, -5, 3.4) +
      '</g>' +
      chillies(frame, 70, 4) +
      chives(frame, 82)
    )
  },
  // The rings have radii 74, 61, 48, 35 and 22, and their centres shift a little by index, which
  // makes the gaps uneven like loose noodles. The four slices lie 17 units apart but are 20 wide,
  // so each overlaps the one before.
  noodles: (frame) =>
    soup(frame, ['#f6a951', '#dd6a2c']) +
    times(
      5,
      (i) =>
        `<circle cx="${i % 2 ? 4 : -3}" cy="${i % 3}" r="${74 - i * 13}" fill="none" stroke="${i % 2 ? '#fbe3b4' : '#fff3d8'}" stroke-width="8"/>`,
    ) +
    stroke('#fff3d8', 6, 'M-70 6Q-30 50 20 30T70-12M-62-30Q-10-4 10 40T-20 72') +
    times(
      4,
      (i) =>
        d`<g transform="translate(${i * 17 - 48} ${-34 + i * 5}) rotate(24)">` +
        rect('#a9543a', -10, -21, 20, 42, 7) +
        rect('#d98a6a', -6, -17, 5, 34, 2.5) +
        '</g>',
    ) +
    '<circle cx="42" cy="38" r="22" fill="#fffaf0"/><circle cx="42" cy="38" r="12" fill="#ffb52e"/>' +
    chives(frame, 84, 14) +
    chillies(frame, 66, 3),
  // Red soup fills the whole bowl first, then the pale half covers the right side along an S of
  // two arcs. The grey divider repeats those arcs, so both paths must change together.
  hotpot: (frame) =>
    soup(frame, ['#e0442a', '#b9251d']) +
    fill('#f7e9c9', 'M0-98a98 98 0 0 1 0 196 49 49 0 0 1 0-98 49 49 0 0 0 0-98z') +
    stroke('#c9ced4', 5, 'M0-98a49 49 0 0 1 0 98 49 49 0 0 0 0 98') +
    chillies(frame, 84, 9) +
    circle('#fffaf0', 54, 40, 13) +
    circle('#fffaf0', 68, 8, 11) +
    circle('#e8b98a', 30, 62, 10) +
    stroke('#5cab4a', 5, 'M62-28q10 8 6 18M46 4q8 4 10 12') +
    chives(frame, 80, 8),
  // One wedge is turned by 72 degrees for each of the five colours. It spans about 61 degrees,
  // which leaves a strip of rice between neighbours. The transform is put in by replacing '<path',
  // so this relies on that text in what fill returns; without it all wedges would lie on top of
  // each other.
  rice: (frame) =>
    '<circle r="98" fill="#fff8ea"/>' +
    ['#f6c531', '#c2446c', '#6a4aa0', '#fffdf5', '#3d8f5c']
      .map((colour, i) => fill(colour, 'M0 0L-46-78A90 90 0 0 1 46-78z').replace('<path', `<path transform="rotate(${i * 72})"`))
      .join('') +
    fill(
      '#ffffff',
      scatter(frame, 48, 84, (x, y) => d`M${x} ${y}l7 2-1 3-7-2z`),
      0.5,
    ) +
    circle('#fff8ea', 0, 0, 20) +
    circle('#d92f23', 0, 0, 9),
  // Leaves reach 28 units from their centre and the outermost centre lies about 69 out, which
  // makes 97 and just stays within the bowl. Every third leaf, starting with the first, is the
  // darker green.
  greens: (frame) =>
    '<circle r="98" fill="#fdf6e6"/>' +
    scatter(frame, 16, 70, (x, y, i) =>
      fill(i % 3 ? '#5fae4e' : '#3f8f46', 'M-28 0Q0-22 28 0 0 22-28 0z').replace(
        '<path',
        d`<path transform="translate(${x} ${y})rotate(${i * 50})"`,
      ),
    ) +
    scatter(
      frame,
      9,
      60,
      (x, y, i) =>
        d`<g transform="translate(${x} ${y})rotate(${i * 70})">` +
        rect('#a9543a', -15, -8, 30, 16, 6) +
        rect('#e0a283', -11, -4, 22, 4, 2) +
        '</g>',
    ) +
    chillies(frame, 76, 8),
  sweet: (frame) =>
    soup(frame, ['#fdf3e4', '#f0d7b4']) +
    scatter(frame, 9, 62, (x, y, i) => circle(['#ffffff', '#f7b3c0', '#b7dc9a'][i % 3], x, y, 17)) +
    scatter(frame, 9, 74, (x, y) => circle('#d24a3a', x, y, 4.6)),
  tea: (frame) =>
    soup(frame, ['#cfe08a', '#a9c24f']) +
    stroke('#ffffff', 5, 'M-66-34A76 76 0 0 1-20-72', 0.7) +
    scatter(frame, 7, 66, (x, y, i) =>
      fill('#5a8f35', 'M-15 0Q0-9 15 0 0 9-15 0z').replace('<path', d`<path transform="translate(${x} ${y})rotate(${i * 55})"`),
    ),
} satisfies Record<string, Filling>

export type Dish = keyof typeof fillings
/**
 * The choice when no kind is asked for. Tea is not among them and appears only by name; likewise a
 * new filling turns up by chance only once it is listed here.
 */
const anyDish = ['sourFish', 'noodles', 'hotpot', 'rice', 'greens', 'sweet'] as const

const smallPlate = (frame: Frame, x: number, y: number) => {
  // Picked once, outside the scatter, so that all pieces on a plate match.
  const kind = frame.random.pick(['#d92f23', '#5cab4a', '#f0b23c', '#b0643f'])
  return (
    d`<g transform="translate(${x} ${y})">` +
    circle('#3a2a20', 3, 6, 46, 0.18) +
    circle('#fdfaf2', 0, 0, 46) +
    circle('#dfe9e6', 0, 0, 34) +
    scatter(frame, 13, 25, (px, py) => circle(kind, px, py, 7)) +
    '</g>'
  )
}

/** A dish seen from above on a set table. */
export const dish =
  (kind?: Dish): Scene =>
  (frame) => {
    const { w, h, random } = frame
    const [table, cloth, bowl] = random.pick([
      ['#c08552', '#2d5f8a', '#f6f3ea'],
      ['#e9d8bd', '#4a9478', '#35566b'],
      ['#8d5a3c', '#d9b37c', '#f8f5ee'],
      ['#4f7f78', '#e9dcc0', '#fbf8f0'],
      ['#d9a06b', '#b34a3f', '#3f3a3a'],
    ])
    const x = w * 0.5
    const y = h * 0.51
    // Only the bowl follows this scale; its 232 units take up about 89 percent of the shorter
    // side. Cloth, plates and chopsticks keep fixed distances from the middle, so at a width of
    // 300 the plates and chopsticks fall outside the picture.
    const size = Math.min(w, h) / 262
    // The cloth starts at -80 and ends 80 below the picture, because its ends would otherwise show
    // once it is turned by 12 degrees. Random numbers are drawn in the order of these lines, and a
    // given kind skips the pick of a dish, so moving a line or naming a kind changes what later
    // parts receive.
    return (
      rect(table, 0, 0, w, h) +
      stroke(
        mix(table, '#3a2414', 0.25),
        2,
        times(4, (i) => d`M0 ${(h * (i + 1)) / 5}H${w}`),
        0.6,
      ) +
      d`<g transform="rotate(-12 ${x} ${y})">` +
      rect(cloth, x - 190, -80, 380, h + 160) +
      stroke('#ffffff', 3, d`M${x - 176} -80v${h + 160}M${x + 176} -80v${h + 160}`, 0.6) +
      stroke(
        '#ffffff',
        2.4,
        times(Math.ceil(h / 30), (i) => d`M${x - 170} ${i * 34 - 20}l10 9-10 9M${x + 170} ${i * 34 - 20}l-10 9 10 9`),
        0.45,
      ) +
      '</g>' +
      smallPlate(frame, x - 205 - w * 0.03, h * 0.2) +
      smallPlate(frame, x + 208 + w * 0.03, h * 0.82) +
      d`<g transform="translate(${x} ${y})scale(${size})">` +
      circle('#2a1a12', 5, 11, 116, 0.22) +
      circle(bowl, 0, 0, 116) +
      circle(mix(bowl, '#8b98a0', 0.3), 0, 0, 104) +
      fillings[kind ?? random.pick(anyDish)](frame) +
      stroke('#ffffff', 4, 'M-108-26A111 111 0 0 1-60-93', 0.7) +
      '</g>' +
      stroke('#3d231a', 6, d`M${x + 172} ${h * 0.1}l26 ${h * 0.56}M${x + 190} ${h * 0.09}l18 ${h * 0.57}`) +
      stroke('#e0b25a', 6, d`M${x + 172} ${h * 0.1}l2 32M${x + 190} ${h * 0.09}l1 32`)
    )
  }
