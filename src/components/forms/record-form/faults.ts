/** What is wrong with each field, in the order of the form; right ones are missing. */
export type Faults<Field extends string> = Partial<Record<Field, string>>

/** The first complaint of each field. */
export const faultsOf = <Field extends string>(checks: [field: Field, isWrong: boolean, message: string][]): Faults<Field> =>
  checks.reduce<Faults<Field>>(
    (faults, [field, isWrong, message]) => (isWrong && !faults[field] ? { ...faults, [field]: message } : faults),
    {},
  )
