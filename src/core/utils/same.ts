/** Whether two records say the same in these fields; services write a number as its text, too. */
export const isSameIn = <Field extends string>(one: { [name in Field]?: unknown }, other: { [name in Field]?: unknown }, ...fields: Field[]): boolean =>
  fields.every((field) => String(one[field] ?? '') === String(other[field] ?? ''))
