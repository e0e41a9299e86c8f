/**
 * Holds the colours of each light that scenes paint with, the app's own fixed colours, and a way
 * to blend two colours. Scenes read a palette from their frame and pass its entries to `mix` for
 * the shades in between, which works on six-digit hex alone. `dark` and `snow` are switches, not
 * colours: scenes test them to choose stars or white peaks.
 */
export interface Palette {
  /** From the top down to the horizon. */
  sky: readonly [string, string, string]
  sun: string
  /** Hills fade from `near` to `far`. */
  far: string
  near: string
  mist: string
  water: readonly [string, string]
  leaf: string
  field: string
  wood: string
  roof: string
  window: string
  dark?: boolean
  snow?: boolean
}

/**
 * Spread first in each entry, so an entry's own values win: sunset replaces `wood` and `roof` but
 * keeps this `window`.
 */
const wooden = { wood: '#a9683f', roof: '#4a4f5c', window: '#ffe2a0' }

/**
 * `satisfies` checks each entry yet keeps the literal keys, so `Mood` is a union of these names
 * and not plain string.
 */
export const palettes = {
  morning: {
    ...wooden,
    sky: ['#9fd6dc', '#d3ecdf', '#fff0cf'],
    sun: '#fffaeb',
    far: '#a8d2cd',
    near: '#2a7a68',
    mist: '#f6f9ec',
    water: ['#cfe9dc', '#4fa9a0'],
    leaf: '#3f9468',
    field: '#9ccb6b',
  },
  noon: {
    ...wooden,
    sky: ['#58b3dc', '#a4dcea', '#eaf8ef'],
    sun: '#fffdf2',
    far: '#93cad0',
    near: '#1f7d5e',
    mist: '#f1fbf7',
    water: ['#a9e2dd', '#1f97a0'],
    leaf: '#359562',
    field: '#8ccc62',
  },
  spring: {
    ...wooden,
    sky: ['#8fd0e6', '#cdeeed', '#fff7e2'],
    sun: '#ffffff',
    far: '#a5d6c8',
    near: '#3d935c',
    mist: '#fbfcef',
    water: ['#cdeee2', '#55b5a8'],
    leaf: '#5bab58',
    field: '#f8d241',
  },
  autumn: {
    ...wooden,
    sky: ['#8cc4cf', '#f2dfb4', '#ffeccb'],
    sun: '#fff8e0',
    far: '#d9bd97',
    near: '#8f6335',
    mist: '#fff4dd',
    water: ['#f0dcae', '#5f9a96'],
    leaf: '#eda52e',
    field: '#f0bd4a',
  },
  winter: {
    ...wooden,
    sky: ['#a5c4db', '#d3e2ec', '#f8f3ee'],
    sun: '#fffaf2',
    far: '#bccfdf',
    near: '#55789a',
    mist: '#ffffff',
    water: ['#dfeaf1', '#7fa6bf'],
    leaf: '#6d93a6',
    field: '#eef4f8',
    snow: true,
  },
  sunset: {
    ...wooden,
    sky: ['#e9836a', '#f8b17b', '#ffe3ae'],
    sun: '#fff3cd',
    far: '#e0a18c',
    near: '#69405a',
    mist: '#ffdfb4',
    water: ['#fbcb94', '#a5607a'],
    leaf: '#8a4a55',
    field: '#d9825a',
    wood: '#7a4242',
    roof: '#4b2f4a',
  },
  dusk: {
    ...wooden,
    sky: ['#2f4a86', '#8a76ad', '#f7b59a'],
    sun: '#ffe9c9',
    far: '#8d84b3',
    near: '#233463',
    mist: '#e7b3b0',
    water: ['#dba4ac', '#354a86'],
    leaf: '#2c4a6b',
    field: '#56659a',
    wood: '#7b4a45',
    roof: '#232b4e',
    window: '#ffcf6b',
    dark: true,
  },
  night: {
    ...wooden,
    sky: ['#0d1c44', '#1f3a70', '#4f79a6'],
    sun: '#fff6d8',
    far: '#44699a',
    near: '#0e2240',
    mist: '#7ba3c4',
    water: ['#4d7aa5', '#10284f'],
    leaf: '#17395a',
    field: '#24507a',
    wood: '#5b3d40',
    roof: '#101c38',
    window: '#ffcf6b',
    dark: true,
  },
} satisfies Record<string, Palette>

export type Mood = keyof typeof palettes

export const theme = {
  primary: '#16a27a',
  deep: '#0d7a5c',
  pale: '#e4f5ee',
  ink: '#3b4650',
  grey: '#a3abb5',
  red: '#f0433a',
  gold: '#ffb02e',
  orange: '#ff7a1a',
}

/**
 * Reads the digit pairs at 1, 3 and 5; a short form such as "#fff" has no third pair and would
 * give NaN.
 */
const channels = (colour: string) => [1, 3, 5].map((at) => parseInt(colour.slice(at, at + 2), 16))

/** `share` 0 is `from`, 1 is `to`. Both are "#rrggbb". */
export function mix(from: string, to: string, share: number) {
  // Halfway from "#000000" to "#ffffff" is 127.5 per channel, rounded to 128, so "#808080".
  // Padding keeps small values two digits wide. `share` isn't clamped, so it must stay within 0
  // and 1.
  const target = channels(to)
  return `#${channels(from)
    .map((value, i) =>
      Math.round(value + (target[i] - value) * share)
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')}`
}
