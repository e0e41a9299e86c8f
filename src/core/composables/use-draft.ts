import { watch } from 'vue'
import { forgetDraft, keepDraft, readDraft } from '@/core/drafts'

/** Keeps what is typed into a form until it is sent, also when the phone ends the app meanwhile. */
export function useDraft<T extends object>(form: T) {
  let kept: { name: string; of: string } | undefined
  watch(
    () => JSON.stringify(form),
    () => kept && keepDraft(kept.name, { of: kept.of, form }),
  )

  return {
    /**
     * Fills the form with what was typed under this name, if it was about the same: `of` says of whom or
     * of what. Show the form when it has settled.
     */
    async restore(name: string, of = ''): Promise<void> {
      kept = undefined
      const draft = await readDraft<{ of: string; form: Partial<T> }>(name)
      if (draft?.of === of) Object.assign(form, draft.form)
      kept = { name, of }
    },
    /** The form has been sent. */
    forget() {
      if (kept) void forgetDraft(kept.name)
      kept = undefined
    },
  }
}
