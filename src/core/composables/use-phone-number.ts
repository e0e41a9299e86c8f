import { ref } from 'vue'
import { showToast } from '@/platform/feedback'
import { useValidator } from './use-validator'

/** A field for a mainland mobile number. */
export function usePhoneNumber() {
  const phoneNumber = ref('')
  const phoneNumValid = useValidator(phoneNumber, 'phone-number')

  /** Says what is wrong with the number, if anything. */
  function phoneNumVerify(): boolean {
    const { verify, errText } = phoneNumValid.value
    if (!verify) showToast(errText)
    return verify
  }

  return { phoneNumber, phoneNumValid, phoneNumVerify }
}

/** What is typed or pasted as a number, "+86 138 0000 0000" too. */
export const phoneDigits = (text: string) =>
  text
    .replace(/\D/g, '')
    .replace(/^86(?=1\d{10}$)/, '')
    .slice(0, 11)
