/*
 * Builds SVG text for people by joining shape strings, where a later string paints over an earlier
 * one. The portrait draws its colours, hair and tilt from the frame's random source, while the
 * placeholder, the outline and the mascot depend on the frame's size alone. Heads are drawn in
 * their own units round 0,0 and then moved and scaled as one group, which lets the portrait and
 * the mascot share the same silver crown.
 */
import { circle, d, fill, rect, stroke, times, type Frame, type Scene } from '../frame'
import { mix } from '../palette'

/**
 * Built once as a constant string in head units, so a change here shows both in the mascot and in
 * the portraits that wear it. The five beads stand 19 units apart, at x -38, -19, 0, 19 and 38,
 * and the small table lifts the middle ones to follow the brow: y is -44, -52, -55, -52, -44.
 */
const silverCrown =
  stroke('#e9f0f6', 9, 'M-34-62Q-74-92-58-134M34-62Q74-92 58-134') +
  fill('#f4f8fb', 'M-50-42Q-46-92 0-94T50-42Q0-66-50-42z') +
  stroke('#b7c6d4', 3, 'M-40-56Q0-78 40-56') +
  times(5, (i) => circle('#ffffff', i * 19 - 38, -44 - [0, 8, 11, 8, 0][i], 5)) +
  circle('#e8402f', 0, -78, 7)

/** Hair and hats round a head of 44 units at 0,0. The first part lies behind the head. */
const heads = [
  (hair: string) => ['', fill(hair, 'M-46 2Q-52-52 0-54T46 2Q38-24 16-28-18-16-36-26-42-14-46 2z')],
  (hair: string) => [fill(hair, 'M-50-6Q-50-56 0-56T50-6L56 66Q0 84-56 66z'), fill(hair, 'M-46 0Q-46-52 4-52T46 0Q34-26-4-34-20-12-46 0z')],
  (hair: string) => [circle(hair, 0, -58, 21), fill(hair, 'M-46 4Q-50-52 0-52T46 4Q36-24 0-30-36-24-46 4z')],
  (hair: string) => [fill(hair, 'M-48 0Q-48-50 0-50T48 0l2 40h-100z'), silverCrown],
  (hair: string) => [
    fill(hair, 'M-42 14V-10H42v24z'),
    fill('#2f8f78', 'M-48-16Q-46-60 0-60T48-16Q0-26-48-16z') + fill('#22705d', 'M-48-16Q20-30 74-8 40-12-48-16z'),
  ],
  (hair: string) => [
    fill(hair, 'M-42 14V-10H42v24z'),
    fill('#e5c07c', 'M-84-16Q-30-34-14-66 0-78 14-66 30-34 84-16 0-2-84-16z') + stroke('#c59a52', 3, 'M-40-31Q0-20 40-31'),
  ],
]

/** A traveller or a neighbour, from the shoulders up. */
export const portrait: Scene = (frame) => {
  const { w, h, random } = frame
  const [ground, hills, cloth] = random.pick([
    ['#cfeee2', '#94d3bd', '#e8694a'],
    ['#ffe6c2', '#f6c48b', '#2f8f78'],
    ['#d5e6f7', '#9fc4e6', '#e0a030'],
    ['#f9d9d3', '#eeb0a8', '#3f6ea8'],
    ['#e5dff5', '#c0b3e2', '#2b8a86'],
    ['#fdf0b8', '#ecd073', '#b6475f'],
  ])
  const skin = random.pick(['#f7d3b2', '#f2c6a0', '#e9b48c'])
  const hair = random.pick(['#2b2430', '#3a2a26', '#23303a'])
  // Each entry of heads is a function of the hair colour that returns a pair. The two halves must
  // stay apart, because body and face are painted between them: long hair falls behind the
  // shoulders while the fringe covers the forehead.
  const [behind, before] = random.pick(heads)(hair)
  // The shorter side sets the scale, so a frame of 600 by 300 gives 1 and the head keeps its shape
  // in wide and tall pictures alike.
  const size = Math.min(w, h) / 300
  const tilt = random.between(-4, 4)
  // The shoulders run down to y 400 in head units, far past a square frame, so that a tall picture
  // is still filled to its lower edge. At 300 by 600 the scale is 1 and they end at 300 + 8 + 400
  // = 708. The tilt comes last in the transform, so it turns the figure round the middle of its
  // own head.
  return (
    rect(ground, 0, 0, w, h) +
    circle('#ffffff', w * random.between(0.15, 0.85), h * random.between(0.14, 0.3), 34, 0.6) +
    fill(
      hills,
      d`M0 ${h}V${h * 0.66}Q${w * 0.16} ${h * random.between(0.2, 0.5)} ${w * 0.36} ${h * 0.66}Q${w * 0.6} ${h * random.between(0.2, 0.6)} ${w * 0.76} ${h * 0.64}Q${w * 0.9} ${h * 0.4} ${w} ${h * 0.6}V${h}z`,
    ) +
    d`<g transform="translate(${w / 2} ${h / 2 + 8 * size})scale(${size})rotate(${tilt})">` +
    behind +
    fill(cloth, 'M-92 400V170Q-92 76-30 68H30Q92 76 92 170V400z') +
    fill(skin, 'M-17 34h34v36q-17 20-34 0z') +
    fill(mix(skin, '#a4593a', 0.3), 'M-17 42q17 16 34 0v8q-17 14-34 0z') +
    stroke(mix(cloth, '#ffffff', 0.55), 6, 'M-32 70Q0 112 32 70') +
    stroke('#fff6e0', 3, 'M-62 92q62 54 124 0', 0.6) +
    fill(skin, 'M-44-8Q-44-48 0-48T44-8Q44 46 0 48T-44-8z') +
    circle(skin, -44, 2, 8) +
    circle(skin, 44, 2, 8) +
    circle('#f08f7c', -25, 16, 8, 0.5) +
    circle('#f08f7c', 25, 16, 8, 0.5) +
    circle('#33262a', -16, 3, 4) +
    circle('#33262a', 16, 3, 4) +
    stroke('#a94f40', 3.4, 'M-10 22q10 10 20 0') +
    before +
    '</g>'
  )
}

/** Stands for someone who has no picture yet. */
export const nobody: Scene = ({ w, h }) =>
  rect('#dcefe7', 0, 0, w, h) +
  circle('#8fcdb7', w / 2, h * 0.4, Math.min(w, h) * 0.17) +
  fill('#8fcdb7', d`M${w / 2 - 132} ${h}Q${w / 2 - 126} ${h * 0.64} ${w / 2} ${h * 0.64}T${w / 2 + 132} ${h}z`)

/** Where head and shoulders belong in a portrait. */
export const portraitFrame: Scene = ({ w, h }) =>
  stroke('#ffffff', 5, d`M${w / 2 - 170} ${h - 6}Q${w / 2 - 164} ${h * 0.72} ${w / 2 - 50} ${h * 0.68}A120 150 0 1 1 ${w / 2 + 50} ${h * 0.68}Q${w / 2 + 164} ${h * 0.72} ${w / 2 + 170} ${h - 6}`)

/** The guide of the app: a small figure with a silver headdress, on clear ground. */
export const mascot = (frame: Frame) => {
  const { w, h } = frame
  const size = Math.min(w, h) / 330
  // No background is painted, so whatever lies beneath shows through. The hair reaches 62 units to
  // each side and the face only 52, which leaves a dark rim round it; the crown has to follow
  // both. At 330 by 330 the scale is 1 and the origin lies at y 151.8, which leaves room for the
  // horns of the crown, about 138 units up.
  return (
    d`<g transform="translate(${w / 2} ${h * 0.46})scale(${size})">` +
    fill('#16a27a', 'M-40 44h80l34 84q-74 26-148 0z') +
    stroke('#ffe3a0', 6, 'M-66 108q66 24 132 0M-52 78q52 18 104 0') +
    stroke('#16a27a', 20, 'M-38 54q-30 6-44 34M38 54q34-6 40-42') +
    circle('#f7d3b2', -84, 92, 11) +
    circle('#f7d3b2', 79, 6, 11) +
    fill('#2b2430', 'M-62 0Q-62-62 0-62T62 0Q62 48 0 50T-62 0z') +
    fill('#f9dabd', 'M-52 4Q-52-44 0-44T52 4Q52 48 0 50T-52 4z') +
    circle('#2b2430', -20, 6, 7) +
    circle('#2b2430', 20, 6, 7) +
    circle('#fff', -18, 3, 2.4) +
    circle('#fff', 22, 3, 2.4) +
    circle('#f59a88', -34, 20, 9, 0.6) +
    circle('#f59a88', 34, 20, 9, 0.6) +
    stroke('#a94f40', 4, 'M-9 24q9 9 18 0') +
    silverCrown +
    stroke('#e9f0f6', 8, 'M-28 54q28 26 56 0') +
    '</g>'
  )
}
