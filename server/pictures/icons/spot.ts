/*
 * Builds an empty-state picture from layers painted back to front: pale hills, a ground shadow, a
 * blank card with the glyph on it, a few plants and a gold dot. Everything is in fixed units
 * around the frame's centre, so `w` and `h` only place the drawing and don't scale it.
 */
import { circle, d, fill, rect, stroke, type Scene } from '../frame'
import { theme } from '../palette'
import { drawGlyph, type Glyph } from './glyph'

/** An empty state: the sign of what is missing, at rest in a small landscape. */
export const spot =
  (glyph: Glyph, colour: string = theme.primary): Scene =>
  (frame) => {
    const { w, h } = frame
    // Both washes know just two families: greens for the primary colour, and pinks for whatever
    // else is passed, even gold or grey.
    const tint = colour === theme.primary ? '#d4eee3' : '#fbe0dc'
    const pale = colour === theme.primary ? '#e8f6f0' : '#fdefed'
    return (
      d`<g transform="translate(${w / 2} ${h / 2})">` +
      fill(pale, 'M-196 92Q-214-20-110-84T96-134 196 0 186 92z') +
      fill(tint, 'M-186 92Q-150 74-134 10T-98-12-70 40-44 92zM60 92Q84 60 98-16T134-46 158 20 190 92z') +
      stroke('#ffffff', 7, 'M-176 66H-96M104 62h74M-40-104h40M96-98h34') +
      `<ellipse cy="112" rx="172" ry="13" fill="${pale}"/>` +
      rect(tint, -70, -66, 148, 178, 18) +
      rect('#ffffff', -76, -74, 148, 178, 18) +
      `<rect x="-76" y="-74" width="148" height="178" rx="18" fill="none" stroke="${colour}" stroke-width="4" opacity=".55"/>` +
      `<g transform="translate(-46 -56)scale(3.7)">${drawGlyph(glyph, { colour, solid: true })}</g>` +
      rect(tint, -46, 50, 88, 10, 5) +
      rect(pale, -46, 70, 56, 10, 5) +
      stroke(
        colour,
        4,
        'M-128 108v-34M-128 92q-16-2-18-18 16 2 18 18M-128 84q14-2 16-16-14 2-16 16M118 108V84M118 98q12-2 14-14-12 1-14 14',
        0.8,
      ) +
      circle(theme.gold, 96, -66, 9) +
      '</g>'
    )
  }
