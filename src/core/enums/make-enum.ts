/** Member name to value, and for numeric values the name again: `Kind.Road` is 4, `Kind[4]` is "Road". */
export type Enum<Members> = Members & { readonly [value: number]: keyof Members | undefined }

/** Every value that a field of this enum may hold. */
export type EnumValue<E> = E[keyof E & string]

/** A frozen enum; texts don't read backwards. The mark below lets bundles leave out enums that nobody reads. */
/* @__NO_SIDE_EFFECTS__ */
export function makeEnum<const Members extends Readonly<Record<string, string | number>>>(members: Members): Enum<Members> {
  const names = Object.entries(members).flatMap(([name, value]) => (typeof value === 'number' ? [[value, name]] : []))
  return Object.freeze({ ...Object.fromEntries(names), ...members })
}
