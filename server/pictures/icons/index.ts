/*
 * Draws icons from nothing but their path, and offers the scenes for round buttons and the logo.
 * For an icon two questions are settled apart: the words of the whole path choose the look, while
 * glyphFor chooses the shape and prefers the file's own name. drawGlyph joins the two and iconSvg
 * wraps the result at the size asked for.
 */
import { circle, rect, type Scene } from '../frame'
import { theme } from '../palette'
import { drawGlyph, iconSvg, outlined, type Glyph, type GlyphLook } from './glyph'
import { glyphFor, wordsOf } from './names'

/** Colours of the kinds of business, so that a list of orders can be told apart at a glance. */
const business: [RegExp, string][] = [
  [/hotel/, '#4a8df0'],
  [/food/, '#ff8a34'],
  [/shopping/, '#f2607a'],
  [/route|fly/, '#2ba8c9'],
  [/show|video/, '#8b6cf0'],
  [/play|activity/, '#ffab1f'],
  [/audio|strategy/, '#3fb38d'],
  [/./, theme.primary],
]

const solid = (colour: string): GlyphLook => ({ colour, solid: true })

/** How a name asks to be drawn: the first row that fits. */
const looks: [RegExp, GlyphLook][] = [
  [/(^| )(un ?select(ed)?|un ?checked|normal|nomal)( |$)/, { colour: theme.grey }],
  [/\bliked\b|collected|select collect|collect selected|fav (4|6)|like selected/, solid(theme.red)],
  [/ev star (2|4)|icon star( level)?$|ic star|(evaluation|images) star icon|half star|points star|member (star|diamond)|crown/, solid(theme.gold)],
  [/star grey|ev star|fav (3|5)|grey|gray/, { colour: theme.grey }],
  [/sign warn/, solid(theme.grey)],
  [/white|play icon|destination voice|step\d$|step arrow/, { colour: '#ffffff', accent: '#7d8b93' }],
  [/ticket icon collect$|status full/, solid(theme.red)],
  [/icon (un)?collect$/, { colour: '#8b959e' }],
  [/fail|error|wrong|icon red|upload camera red/, solid(theme.red)],
  [/status crowd|warn|\bhot\d?\b|fire|icon yellow/, solid(theme.orange)],
  [/status free/, solid(theme.primary)],
  [/icon blue/, solid('#4a8df0')],
  [
    /\bsel$|select|\bact(ive)?\b|\bon$|green|succ?ess|cer (ex )?right|choice$|student g$|step done|has bind|check 2|icon gou|checked icon|strategy (play|pause)|icon mete/,
    solid(theme.primary),
  ],
  [/arrow|next|close|cloce|down|mark up|more|arrow [lr]$/, { colour: '#7b858f' }],
  [/./, outlined],
]

export function icon(path: string, width: number, height: number) {
  const name = wordsOf(path)
  // Business icons skip the table of looks and are solid in the colour of their kind: "business
  // icon hotel" is blue. Elsewhere the order of rows counts: "tab unselected" fits the first row
  // and turns grey, though the later row for "select" would fit as well and make it solid.
  const look = /\bbusiness icon\b/.test(name)
    ? solid(business.find(([words]) => words.test(name))?.[1] ?? theme.primary)
    : looks.find(([words]) => words.test(name))?.[1]
  // A name without any words fits not even the last row, so outlined steps in.
  return iconSvg(drawGlyph(glyphFor(path), look ?? outlined), width, height)
}

/** The large button in the middle of a tab bar. */
export const centreButton =
  (glyph: Glyph): Scene =>
  (frame) =>
    circle('#ffffff', frame.w / 2, frame.h / 2, 200) +
    circle(frame.gradient(['#3fd3a0', theme.primary, theme.deep]), frame.w / 2, frame.h / 2, 180) +
    `<g transform="translate(${frame.w / 2 - 122} ${frame.h / 2 - 122})scale(10.2)">${drawGlyph(glyph, { colour: '#ffffff', solid: true, cut: theme.primary })}</g>`

/**
 * The glyph's field of 24 grows ninefold to 216 units, so moving it back by 108 from the middle
 * centres it.
 */
export const roundButton =
  (glyph: Glyph): Scene =>
  ({ w, h }) =>
    circle('#ffffff', w / 2, h / 2, 192) +
    `<g transform="translate(${w / 2 - 108} ${h / 2 - 108})scale(9)">${drawGlyph(glyph, outlined)}</g>`

/**
 * The paths have fixed coordinates made for a square frame of 400 by 400; only the ground and the
 * sun follow the frame.
 */
export const logo: Scene = (frame) =>
  rect(frame.gradient(['#3fcf9c', theme.primary, theme.deep]), 0, 0, frame.w, frame.h, 88) +
  circle('#ffe08a', frame.w * 0.7, frame.h * 0.3, 34) +
  '<path fill="#d8f7ea" d="M40 300C120 270 110 110 166 110S220 260 300 300z"/><path fill="#fff" d="M130 310c70-24 60-130 108-130s50 100 122 130z"/><path fill="none" stroke="#fff" stroke-width="16" stroke-linecap="round" d="M84 336h232"/>'
