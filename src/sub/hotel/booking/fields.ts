import type { FieldRule, FormInstance } from 'vant'

/** The rules of the fields that name people, told while somebody types. */
export const required = (message: string): FieldRule => ({ required: true, message, trigger: 'onChange' })
export const matching = (pattern: RegExp, message: string): FieldRule => ({ pattern, message, trigger: 'onChange' })
export const mobile = /^1[3-9]\d{9}$/

/** The fields say themselves what is missing. */
export const isFilledIn = (form: FormInstance | null): Promise<boolean> =>
  form
    ? form.validate().then(
        () => true,
        () => false,
      )
    : Promise.resolve(false)
