/** A text around facts; empty when one of them is missing: nobody reads "undefined". */
export const phrase = (parts: TemplateStringsArray, ...facts: (string | number | undefined)[]): string =>
  facts.some((fact) => fact === undefined || fact === '') ? '' : parts.reduce((text, part, at) => `${text}${facts[at - 1] ?? ''}${part}`)
