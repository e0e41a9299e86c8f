const emoji = [
  // A picture, joined to the next or in colour.
  '[\\uD83C-\\uD83E][\\uDC00-\\uDFFF](?:\\u200D|\\uFE0F)?',
  // Keycaps.
  '[\\d*#]\\uFE0F\\u20E3|[\\d#]\\u20E3',
  '[\\u203C-\\u3299]\\uFE0F\\u200D?',
  // Arrows, shapes, stars.
  '[\\u2122-\\u2B55]',
  '[\\u00A9\\u00AE\\u303D\\u3030]',
].join('|')

/** The phones of the drivers show words alone. */
export const stripEmoji = (text: string) => text.replace(new RegExp(emoji, 'g'), '')
