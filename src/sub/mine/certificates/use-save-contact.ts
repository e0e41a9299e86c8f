import { ref } from 'vue'
import { usePagePause } from '@/platform/pages'
import { saveCertificateContact, type SavedHolder } from '@/core/apis/certificates'
import { useGuardedAction } from '@/core/composables/use-guarded-action'
import { useLateNavigation } from '@/core/composables/use-late-navigation'
import type { CertificationForm } from '@/components/forms/real-name/certification'
import { useActor } from './pages'

/** The second step of a filing: the holder is checked and kept, then `goOn` with him. */
export function useSaveContact(goOn: (holder: SavedHolder) => unknown, type?: string) {
  const { agencyId } = useActor()
  const refusal = ref('')
  const pause = usePagePause()
  const whenShown = useLateNavigation()

  const { busy, run } = useGuardedAction(async ({ name, idCard }: CertificationForm) => {
    try {
      const holder = await saveCertificateContact(agencyId, { name, cardId: idCard, cerId: type })
      // The toast says first that it went well.
      await pause(1000)
      await whenShown(() => goOn(holder))
    } catch (error) {
      refusal.value = error instanceof Error ? error.message : ''
      return false
    }
    return true
  })
  return { busy, refusal, toSaveContact: run }
}
