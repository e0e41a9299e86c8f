import { stroke } from '../frame'
import { mix, theme } from '../palette'

/** A sign on a field of 24: closed shapes, strokes upon them, and strokes beside them. */
export interface Glyph {
  body?: string
  marks?: string
  loose?: string
}

export interface GlyphLook {
  colour: string
  /** Solid shapes with marks cut out of them; otherwise an outline over a tint. */
  solid?: boolean
  accent?: string
  /** Colour of the marks upon a solid shape. */
  cut?: string
}

const line = 1.7

export function drawGlyph({ body, marks, loose }: Glyph, { colour, solid, accent = colour, cut = '#ffffff' }: GlyphLook) {
  const shape = body
    ? `<path d="${body}" fill="${solid ? colour : mix(accent, '#ffffff', 0.84)}" stroke="${colour}" stroke-width="${line}"/>`
    : ''
  return shape + (loose ? stroke(colour, line, loose) : '') + (marks ? stroke(solid ? cut : accent, line, marks) : '')
}

export const iconSvg = (drawing: string, width: number, height: number, field = '0 0 24 24') =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${Math.round(width)}" height="${Math.round(height)}" viewBox="${field}" stroke-linecap="round" stroke-linejoin="round">${drawing}</svg>`

export const outlined: GlyphLook = { colour: theme.ink, accent: theme.primary }
