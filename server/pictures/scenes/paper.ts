/*
 * Draws flat, graphic pieces: page grounds, tickets, cards, a phone guide, a code-like pattern,
 * stamps and signs. Some exports are scenes as they stand, others take words or colours and return
 * one. `text`, `softHills` and `notched` are the shared parts, and `deepGround` and `certificate`
 * are reused whole inside other scenes. None of it reads the frame's palette, so the mood of light
 * has no effect here. Only the coupons, the phone guide and the code draw random numbers; the rest
 * depends on size and arguments alone.
 */
import { circle, d, fill, rect, stroke, times, type Scene } from '../frame'
import { mix, theme } from '../palette'

/**
 * `x` is the middle of the line and `y` its baseline, so centring words vertically takes a nudge
 * down, such as 18 for size 52 in `deadCode`. `extra` is put inside the tag and must bring its own
 * leading space.
 */
const text = (words: string, x: number, y: number, size: number, colour: string, extra = '') =>
  d`<text x="${x}" y="${y}" font-size="${size}" fill="${colour}" text-anchor="middle" font-family="PingFang SC,Noto Sans SC,sans-serif" font-weight="600"${extra}>${words}</text>`

/**
 * One fixed ridge, stretched to the box it is given; the highest crest reaches only about 0.49 of
 * `h`, since a curve stays well below its control point. Callers layer it by passing a larger `w`,
 * which shifts the crests of the second row and lets its right end run out of the picture.
 * `colour` may also be a gradient.
 */
const softHills = (w: number, h: number, colour: string, opacity: number) =>
  fill(
    colour,
    d`M0 ${h}V${h * 0.76}Q${w * 0.08} ${h * 0.44} ${w * 0.17} ${h * 0.74}Q${w * 0.27} ${h * 0.3} ${w * 0.39} ${h * 0.76}Q${w * 0.5} ${h * 0.54} ${w * 0.58} ${h * 0.75}Q${w * 0.7} ${h * 0.24} ${w * 0.82} ${h * 0.74}Q${w * 0.9} ${h * 0.5} ${w} ${h * 0.72}V${h}z`,
    opacity,
  )

/** Quiet ground for the head of a page with dark words; it ends in nothing. */
export const paleGround: Scene = (frame) => {
  // The ground and both rows of hills fade to zero opacity, so whatever lies behind the picture
  // takes over without an edge. The hills' own boxes end at 0.72 and 0.9 of the height for the
  // same reason.
  const { w, h } = frame
  return (
    rect(frame.gradient(['#bfeeda', '#ddf6eb/0.8', '#f5f6f8/0']), 0, 0, w, h) +
    circle('#ffffff', w * 0.82, h * 0.2, 62, 0.35) +
    softHills(w, h * 0.72, frame.gradient([`${theme.primary}/0.2`, `${theme.primary}/0`]), 1) +
    softHills(w * 1.4, h * 0.9, frame.gradient([`${theme.primary}/0.12`, `${theme.primary}/0`]), 1)
  )
}

/** The same for white words. */
export const deepGround: Scene = (frame) => {
  const { w, h } = frame
  return (
    rect(frame.gradient(['#0d7a5c', '#16a27a', '#4cc39b']), 0, 0, w, h) +
    circle('#d8ffe9', w * 0.8, h * 0.26, 48, 0.22) +
    circle('#d8ffe9', w * 0.8, h * 0.26, 74, 0.12) +
    softHills(w, h, frame.gradient(['#0b6a50/0.5', '#0b6a50/0']), 1) +
    softHills(w * 1.5, h * 1.08, frame.gradient(['#ffffff/0.2', '#ffffff/0']), 1)
  )
}

/** A poster with room for the sender's code. */
export const invitation: Scene = (frame) => {
  // The white panel spans 0.39 to 0.8 of the height and its caption sits at 0.765, which leaves
  // the space above the caption empty for the code. Type is sized by the width so that lines keep
  // fitting across.
  const { w, h } = frame
  return (
    deepGround(frame) +
    text('一起去游贵州', w / 2, h * 0.19, w * 0.1, '#ffffff') +
    text('看瀑布 · 住苗寨 · 吃酸汤鱼', w / 2, h * 0.27, w * 0.042, '#d8ffe9') +
    rect('#ffffff', w * 0.265, h * 0.39, w * 0.47, h * 0.41, w * 0.04) +
    text('扫一扫，注册就出发', w / 2, h * 0.765, w * 0.036, theme.ink)
  )
}

/**
 * A ticket with 20-unit corners and two half-round bites of radius `notch`, facing each other at
 * `cut`. The arcs turn inwards because their sweep flag is 0; with 1 they would bulge out. `cut`
 * must stay at least `notch` + 20 from either side, or the outline crosses itself.
 */
const notched = (w: number, h: number, cut: number, notch: number) =>
  d`M20 0H${cut - notch}a${notch} ${notch} 0 0 0 ${notch * 2} 0H${w - 20}q20 0 20 20V${h - 20}q0 20 -20 20H${cut + notch}a${notch} ${notch} 0 0 0 ${-notch * 2} 0H20q-20 0 -20 -20V20q0-20 20-20z`

/** A blank ticket that a page writes on. */
export const blankTicket: Scene = ({ w, h }) =>
  fill('#ffffff', notched(w, h, w * 0.32, 18)) +
  `<path stroke="#cfe6dc" stroke-width="3" stroke-dasharray="3 11" d="${d`M${w * 0.32} 32V${h - 32}`}"/>`

/** A plain card with hills at its foot. */
export const panel =
  (from: string, to: string): Scene =>
  (frame) => {
    const { w, h } = frame
    // The hills repeat the upper colour at the foot, where the gradient has reached `to`, and so
    // stand out against it.
    return rect(frame.gradient([from, to]), 0, 0, w, h, Math.min(w, h) * 0.08) + softHills(w, h, from, 0.35)
  }

/** Coupons over the hills, for whatever sells with a discount. */
export const couponArt: Scene = (frame) => {
  const { w, h, random } = frame
  const [from, to, strong] = random.pick([
    ['#ff9a5a', '#f4533c', '#e8402f'],
    ['#ffd27a', '#ff9636', '#ef7a18'],
    ['#5ccfa7', '#159a76', '#11886a'],
    ['#f58aa0', '#d9446c', '#c83a60'],
  ])
  // The ticket is 230 × 112 and shifted by half of that, so its centre is the origin and it turns
  // about its middle. The perforation must follow the notch: a cut at 78, less 115, gives the
  // dashed line at -37.
  const voucher = (colour: string, sign: string) =>
    fill(mix(strong, '#3a1410', 0.3), 'M-112-44h224v104h-224z', 0.18) +
    `<g transform="translate(-115 -56)">${fill(colour, notched(230, 112, 78, 11))}</g>` +
    `<path stroke="${strong}" stroke-width="2.4" stroke-dasharray="5 6" d="M-37-38v76" opacity=".5"/>` +
    text(sign, -76, 16, 44, strong) +
    rect(strong, -16, -26, 96, 13, 6) +
    rect(mix(strong, '#ffffff', 0.6), -16, 0, 70, 9, 4.5) +
    rect(mix(strong, '#ffffff', 0.75), -16, 18, 46, 9, 4.5)
  // The smallest limit wins: 750 × 563 would allow 1.88 and 2.27 and is capped at 1.35, while 300
  // × 200 is held by its height to 0.67.
  const size = Math.min(1.35, h / 300, w / 330)
  // The voucher drawn first lies behind and leans clockwise, the second leans the other way, so
  // both signs stay visible where they overlap.
  return (
    rect(frame.gradient([from, to]), 0, 0, w, h) +
    circle('#ffffff', w * random.between(0.1, 0.3), h * 0.2, 90, 0.12) +
    softHills(w, h, '#ffffff', 0.16) +
    softHills(w * 1.4, h * 1.1, '#ffffff', 0.14) +
    d`<g transform="translate(${w * 0.55} ${h * 0.4})rotate(${random.between(7, 13)})scale(${size})">${voucher('#ffeccb', '惠')}</g>` +
    d`<g transform="translate(${w * 0.46} ${h * 0.57})rotate(${random.between(-9, -4)})scale(${size})">${voucher('#fffdf6', '¥')}</g>` +
    times(12, () => circle(random.pick(['#ffffff', '#ffe08a']), random() * w, random() * h, random.between(2, 5), 0.7))
  )
}

/** A sample of an identity card or certificate. */
export const certificate =
  (title: string): Scene =>
  (frame) => {
    const { w, h } = frame
    // The card is 480 × 300 units and has to fit both ways. In a frame of 750 × 500 the width
    // would allow 630 and the height 620, so it is drawn 620 wide at a scale of 1.29.
    const wide = Math.min(w * 0.84, h * 1.24)
    const scale = wide / 480
    // Inside the group the origin is the middle of the card. The grey copy lies 4 right and 10
    // down as a shadow. The list of four line widths goes with the count of four rows, so both
    // change together.
    return (
      rect('#eef3f1', 0, 0, w, h) +
      d`<g transform="translate(${w / 2} ${h / 2})scale(${scale})">` +
      rect('#cbdad4', -236, -140, 480, 300, 20) +
      rect(frame.gradient(['#ffffff', '#e2f5ed']), -240, -150, 480, 300, 20) +
      `<g transform="translate(-240 10)">${softHills(480, 140, theme.primary, 0.12)}</g>` +
      text(title, 0, -98, 30, theme.deep) +
      stroke(theme.primary, 2, 'M-206-76H206', 0.4) +
      rect('#d5e9e1', 96, -50, 112, 140, 8) +
      circle('#8fbdac', 152, -2, 28) +
      fill('#8fbdac', 'M104 90q2-52 48-52t48 52z') +
      times(4, (i) => rect('#7d938b', -206, i * 38 - 42, 46, 11, 5) + rect('#c0d1ca', -146, i * 38 - 42, [150, 96, 190, 176][i], 11, 5)) +
      '<g transform="rotate(-14 40 96)" opacity=".75"><circle cx="40" cy="92" r="38" fill="none" stroke="#f0433a" stroke-width="4"/>' +
      text('样例', 40, 100, 22, '#f0433a') +
      '</g></g>'
    )
  }

/** The same card, photographed badly. */
export const spoiled =
  (fault: 'cut' | 'onScreen' | 'glaring'): Scene =>
  (frame) => {
    const { w, h } = frame
    // This is a full picture with its own background, not just the card, which matters to each
    // fault below.
    const card = certificate('居民身份证')(frame)
    // At 750 × 500 the card's right edge moves from 685 to 910 and its lower edge from about 444
    // to 564, both out of the picture. The backing has the card picture's own ground colour, so no
    // seam shows.
    if (fault === 'cut') return rect('#eef3f1', 0, 0, w, h) + d`<g transform="translate(${w * 0.3} ${h * 0.24})">${card}</g>`
    // The smaller picture sits on a dark surround, and a thin line every 9 units crosses it like
    // the rows of a display.
    if (fault === 'onScreen')
      return (
        rect('#2b333a', 0, 0, w, h) +
        d`<g transform="translate(${w * 0.1} ${h * 0.08})scale(.8)">${card}</g>` +
        stroke(
          '#2b333a',
          1.5,
          times(Math.floor(h / 9), (i) => d`M0 ${i * 9}H${w}`),
          0.3,
        ) +
        rect('#4a555e', w * 0.4, h * 0.93, w * 0.2, 8, 4)
      )
    // Three discs on one centre grow denser inwards: the outer covers half, the two together 85
    // percent, and the inner one hides the card.
    return (
      card +
      circle('#ffffff', w * 0.6, h * 0.42, h * 0.34, 0.5) +
      circle('#ffffff', w * 0.6, h * 0.42, h * 0.24, 0.7) +
      circle('#ffffff', w * 0.6, h * 0.42, h * 0.15)
    )
  }

/** A phone that shows where to tap. */
export const guideStep: Scene = (frame) => {
  const { w, h, random } = frame
  // Gives 1 to 4 out of rows 0 to 4, so the first row is never the marked one.
  const row = Math.floor(random.between(1, 5))
  // The scale lets 400 units fill the height below the top margin, and the phone is 440 high, so
  // its foot runs out of the picture. Rows lie 58 apart, and the outline and pointer use the same
  // step: for row 2 the row starts at 204 and its outline at 201.
  return (
    rect('#e4f5ee', 0, 0, w, h) +
    softHills(w, h, theme.primary, 0.12) +
    d`<g transform="translate(${w / 2 - 105} ${h * 0.07})scale(${(h * 0.93) / 400})">` +
    rect('#3b4650', 0, 0, 210, 440, 26) +
    rect('#ffffff', 9, 9, 192, 440, 18) +
    rect(theme.primary, 9, 9, 192, 52, 18) +
    rect(theme.primary, 9, 40, 192, 34) +
    rect('#ffffff', 62, 38, 86, 12, 6) +
    times(
      5,
      (i) =>
        rect(i === row ? '#d3f1e5' : '#f1f4f5', 22, 88 + i * 58, 166, 46, 8) +
        circle(i === row ? theme.primary : '#cfd7da', 44, 111 + i * 58, 11) +
        rect(i === row ? theme.deep : '#cfd7da', 66, 105 + i * 58, random.between(60, 104), 11, 5),
    ) +
    d`<rect x="19" y="${85 + row * 58}" width="172" height="52" rx="10" fill="none" stroke="${theme.orange}" stroke-width="4"/>` +
    `<g transform="translate(176 ${128 + row * 58})">` +
    fill(theme.orange, 'M0 0l34 14-14 6-6 14z') +
    '</g></g>'
  )
}

/** Looks like a code and leads nowhere. */
export const deadCode =
  (note?: string): Scene =>
  ({ w, h, random }) => {
    // The pattern has 21 cells a side, and dividing by 25 leaves a margin of at least two cells: a
    // side of 250 gives cells of 10.
    const size = Math.min(w, h) / 25
    // Three nested squares of 7, 5 and 3 cells; the even-odd rule of the path turns the middle one
    // into a white ring.
    const corner = (x: number, y: number) => d`M${x} ${y}h7v7h-7zM${x + 1} ${y + 1}v5h5v-5zM${x + 2} ${y + 2}h3v3h-3z`
    const dots = times(21 * 21, (i) => {
      const x = i % 21
      const y = Math.floor(i / 21)
      // Keeps each corner mark and one clear cell beside it free of dots, an area of 8 × 8 cells.
      const taken = (x < 8 && y < 8) || (x > 12 && y < 8) || (x < 8 && y > 12)
      // Cells in the corners draw no random number, so 249 of the 441 cells use one.
      return !taken && random.chance(0.42) ? `M${x} ${y}h1v1h-1z` : ''
    })
    // A note turns the pattern grey and lies across it on a white label; an empty note counts as
    // none.
    return (
      rect('#ffffff', 0, 0, w, h) +
      `<g transform="translate(${w / 2 - size * 10.5} ${h / 2 - size * 10.5})scale(${size})"><path fill-rule="evenodd" fill="${note ? '#c3c9ce' : theme.ink}" d="${corner(0, 0)}${corner(14, 0)}${corner(0, 14)}${dots}"/></g>` +
      (note
        ? d`<g transform="rotate(-16 ${w / 2} ${h / 2})">` +
          rect('#ffffff', w / 2 - 104, h / 2 - 38, 208, 76, 12) +
          text(note, w / 2, h / 2 + 18, 52, theme.red) +
          '</g>'
        : '')
    )
  }

/** A round stamp on clear ground. */
export const seal =
  (words: string, colour: string): Scene =>
  ({ w, h }) =>
    d`<g transform="translate(${w / 2} ${h / 2})rotate(-18)" fill="none" stroke="${colour}" opacity=".85"><circle r="184" stroke-width="10"/><circle r="160" stroke-width="4" stroke-dasharray="14 9"/>` +
    `<path stroke-width="5" d="M-140-54H140M-140 54H140"/></g>` +
    d`<g transform="translate(${w / 2} ${h / 2})rotate(-18)">` +
    text(words, 0, 28, words.length > 3 ? 72 : 88, colour) +
    text('★ ★ ★', 0, -82, 34, colour) +
    text('★ ★ ★', 0, 106, 34, colour) +
    '</g>'

/** A little sign with words, or an empty one for a page's own words. */
export const badge =
  (from: string, to: string, words = '', colour = '#ffffff'): Scene =>
  (frame) => {
    const { w, h } = frame
    // Three corners are round, the lower right one the most, and the lower left stays square.
    // Without words only the shape is returned.
    return (
      fill(
        frame.gradient([from, to], true),
        d`M0 ${h * 0.24}Q0 0 ${h * 0.24} 0H${w - h * 0.24}Q${w} 0 ${w} ${h * 0.24}V${h * 0.6}Q${w} ${h} ${w - h * 0.4} ${h}H0z`,
      ) + (words ? text(words, w / 2, h * 0.69, h * 0.54, colour) : '')
    )
  }

/** Words drawn as a heading. */
export const heading =
  (words: string, colour: string): Scene =>
  ({ w, h }) =>
    text(words, w / 2, h * 0.74, Math.min(h * 0.72, w / words.length), colour)

/** Stands where a picture will be: hills in pale green. */
export const placeholder: Scene = ({ w, h }) =>
  rect('#e9f3ef', 0, 0, w, h) +
  circle('#ffffff', w * 0.68, h * 0.32, 30, 0.9) +
  softHills(w, h, '#bfdccf', 0.7) +
  softHills(w * 1.45, h * 1.12, '#a6cdbc', 0.6)
