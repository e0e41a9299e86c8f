import { computed, reactive, type Ref } from 'vue'
import { hasOpener } from '@/platform/pages'
import type { GuestChoice } from '@/components/forms/guests/use-guest-choice'
import { useDraft } from '@/core/composables/use-draft'
import { forgetDraft } from '@/core/drafts'

const name = 'ticket-order'

interface Choices {
  count: Ref<number>
  /** The day and its session. */
  visit: Ref<string[]>
  reserver: GuestChoice
  tourists: GuestChoice
}

/** Nobody chosen may mean that nobody is known yet. */
const idsOf = (choice: GuestChoice) =>
  computed({
    get: () => choice.chosenIds.value,
    set: (ids) => ids.length > 0 && choice.choose(ids),
  })

/**
 * What was chosen for an order is still chosen when the app comes back to it, as after a reload behind the phone's
 * camera. Whoever opens the form begins anew, wherever he left the one before.
 */
export function useKeptChoices({ count, visit, reserver, tourists }: Choices) {
  const draft = useDraft(reactive({ count, visit, reserver: idsOf(reserver), tourists: idsOf(tourists) }))
  if (hasOpener()) void forgetDraft(name)
  /** Before anything else is asked for. */
  return (productId: string) => draft.restore(name, productId)
}
