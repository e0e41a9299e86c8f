import { navigateTo, pageUrl, quietly } from '@/platform/pages'
import { subPackagePaths } from '@/core/config/page-paths'
import { isLoggedIn } from '@/core/service/auth/auth'
import { goSignIn } from '@/core/service/auth/session'

/** Only users read what one visitor wrote whole. */
export function openEvaluation(id: string, spot: { scenicId?: string; reservationId?: string }): void {
  if (!isLoggedIn()) return goSignIn()
  const { scenicId, reservationId } = spot
  quietly(navigateTo(pageUrl(`${subPackagePaths.ticket}/evaluation-detail/index`, { id, scenicId, reservationId })))
}
