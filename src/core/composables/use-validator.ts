import { computed, toValue, type ComputedRef, type MaybeRefOrGetter } from 'vue'
import { validateValue, type RuleName, type ValidationResult } from '@/core/utils/validation'

/** The verdict on a field, as it is typed. */
export const useValidator = (value: MaybeRefOrGetter<string>, rule: RuleName): ComputedRef<ValidationResult> =>
  computed(() => validateValue(toValue(value), rule))
