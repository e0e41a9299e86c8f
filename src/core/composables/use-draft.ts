import { watch } from 'vue'
import { forgetDraft, keepDraft, readDraft } from '@/core/drafts'

/**
 * Keeps what is typed into a form until it is sent, also when the phone ends the app meanwhile.
 * `restore` fills the form with what was typed under that name; show the form when it has settled.
 */
export function useDraft<T extends object>(form: T) {
  let name = ''
  const text = () => JSON.stringify(form)
  watch(text, () => name && keepDraft(name, form))

  return {
    async restore(of: string): Promise<void> {
      name = ''
      const typed = await readDraft<T>(of)
      if (typed) Object.assign(form, typed)
      name = of
    },
    /** The form has been sent. */
    forget() {
      if (name) void forgetDraft(name)
      name = ''
    },
  }
}
