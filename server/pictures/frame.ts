/*
 * Turns a scene, a function from frame to markup, into a complete SVG text. drawScene works out
 * the frame's units, runs the scene, and gathers in one shared list what gradient and stamp define
 * on the way. The other helpers just return strings for a scene to join. The scene has to run
 * before the defs are joined, or its definitions would be left out.
 */
import type { Palette } from './palette'
import type { Random } from './random'

/** What a scene draws on: the short side counts 400 units, so things keep their size in any shape of picture. */
export interface Frame {
  w: number
  h: number
  random: Random
  palette: Palette
  /** A fill that runs down (or across) through the colours; "#rrggbb/0.5" is a colour half seen. */
  gradient(colours: readonly string[], across?: boolean): string
  /** Defines a drawing once and answers how to set it down again and again. */
  stamp(drawing: string): (x: number, y: number, scale?: number, flip?: boolean) => string
}

export type Scene = (frame: Frame) => string

/**
 * One decimal below 10, whole numbers from there on, and no leading zero: 0.54 becomes .5 and 12.3
 * becomes 12.
 */
const short = (value: number) => String(Math.abs(value) < 10 ? Math.round(value * 10) / 10 : Math.round(value)).replace('0.', '.')

/** Path data (or any markup) with its numbers cut to what the eye can tell. */
export const d = (texts: TemplateStringsArray, ...values: (string | number)[]) =>
  texts.reduce((whole, text, i) => {
    // reduce starts with the first text as the whole, so i begins at 1 and value i - 1 belongs
    // before text i. Strings go in uncut.
    const value = values[i - 1]
    return whole + (typeof value === 'number' ? short(value) : value) + text
  })

export const fill = (colour: string, path: string, opacity = 1) =>
  `<path fill="${colour}"${opacity < 1 ? ` opacity="${short(opacity)}"` : ''} d="${path}"/>`

export const stroke = (colour: string, width: number, path: string, opacity = 1) =>
  `<path fill="none" stroke="${colour}" stroke-width="${short(width)}"${opacity < 1 ? ` opacity="${short(opacity)}"` : ''} d="${path}"/>`

export const circle = (colour: string, x: number, y: number, r: number, opacity = 1) =>
  d`<circle cx="${x}" cy="${y}" r="${r}" fill="${colour}"` + (opacity < 1 ? ` opacity="${opacity}"/>` : '/>')

export const rect = (colour: string, x: number, y: number, w: number, h: number, radius = 0) =>
  d`<rect x="${x}" y="${y}" width="${w}" height="${h}"` + (radius ? ` rx="${short(radius)}"` : '') + ` fill="${colour}"/>`

export const times = (count: number, draw: (i: number) => string) => Array.from({ length: count }, (_, i) => draw(i)).join('')

export function drawScene(scene: Scene, width: number, height: number, palette: Palette, random: Random) {
  // A picture of 750 by 500 gets a unit of 0.8 and so a frame of 600 by 400.
  const unit = 400 / Math.min(width, height)
  const defs: string[] = []
  const gradients = new Map<string, string>()
  // Gradients and stamps share the list, so its length gives a fresh id as long as each name is
  // followed by its push before the next is asked for.
  const name = () => `d${defs.length}`
  const frame: Frame = {
    w: width * unit,
    h: height * unit,
    random,
    palette,
    gradient(colours, across) {
      const key = `${colours.join()}${across}`
      const known = gradients.get(key)
      if (known) return known
      const id = name()
      const stops = colours.map((entry, i) => {
        const [colour, opacity] = entry.split('/')
        return (
          d`<stop offset="${Math.round((i * 100) / (colours.length - 1))}%" stop-color="${colour}"` +
          (opacity ? ` stop-opacity="${opacity}"/>` : '/>')
        )
      })
      defs.push(`<linearGradient id="${id}"${across ? '' : ' x2="0" y2="1"'}>${stops.join('')}</linearGradient>`)
      gradients.set(key, `url(#${id})`)
      return `url(#${id})`
    },
    stamp(drawing) {
      const id = name()
      defs.push(`<g id="${id}">${drawing}</g>`)
      return (x, y, scale = 1, flip = false) => {
        // Kept as text with two decimals, since d would cut the number 0.25 to .3.
        const size = String(Math.round(scale * 100) / 100)
        // A negative x scale mirrors the drawing about its own origin, the point that translate
        // moves to x and y.
        const sizes = flip ? `-${size} ${size}` : size
        return d`<use href="#${id}" transform="translate(${x} ${y})` + (sizes === '1' ? '"/>' : `scale(${sizes})"/>`)
      }
    },
  }
  const drawing = scene(frame)
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" width="${Math.round(width)}" height="${Math.round(height)}" ` +
    d`viewBox="0 0 ${frame.w} ${frame.h}" preserveAspectRatio="xMidYMid slice" stroke-linecap="round" stroke-linejoin="round">` +
    `<defs>${defs.join('')}</defs>${drawing}</svg>`
  )
}
