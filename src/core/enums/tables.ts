/** Texts, colours or icons by code. Codes come from servers: one may be missing here. */
export type ByCode<T = string> = Readonly<Record<string | number, T | undefined>>

/* @__NO_SIDE_EFFECTS__ */
export function byCode<T = string>(entries: Record<string | number, T>): ByCode<T> {
  return Object.freeze(entries)
}

/** Choices in the order in which they are shown. */
export type Options<Value = number> = readonly { readonly value: Value; readonly label: string }[]

/** Codes come as numbers or as texts. */
export const labelOf = (options: Options, code?: number | string) => options.find(({ value }) => value === Number(code))?.label
