import { reactive } from 'vue'
import { usePage } from '@/platform/pages'
import { forgetDraft } from '../drafts'
import { useDraft } from './use-draft'

/**
 * What was chosen on a page, each in a ref, is still chosen when the app comes back to it, as after a reload behind
 * the phone's camera. A page that the user opens, also by a link, begins without earlier choices. Settles once all is there.
 */
export function useKeptChoices(choices: object): Promise<void> {
  const { path, query, restored } = usePage()
  const draft = useDraft(reactive(choices))
  if (!restored) void forgetDraft(path)
  return draft.restore(path, JSON.stringify(query))
}
