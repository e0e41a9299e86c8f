import { computed, reactive, type Ref } from 'vue'
import { onUnload } from '@/platform/pages'
import type { GuestChoice } from '@/components/forms/guests/use-guest-choice'
import { useDraft } from '@/core/composables/use-draft'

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
 * camera. Whoever leaves the form begins anew.
 */
export function useKeptChoices({ count, visit, reserver, tourists }: Choices) {
  const draft = useDraft(reactive({ count, visit, reserver: idsOf(reserver), tourists: idsOf(tourists) }))
  onUnload(draft.forget)
  /** Before anything else is asked for. */
  return (productId: string) => draft.restore('ticket-order', productId)
}
