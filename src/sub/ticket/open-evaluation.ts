/*
 * Opens one evaluation with the ids of its spot; a visitor who isn't signed in is sent to sign in
 * and the page stays closed.
 */
import { openPage } from '@/platform/pages'
import { isLoggedIn } from '@/core/service/auth/auth'
import { goSignIn } from '@/core/service/auth/session'

/** Only users read what one visitor wrote whole. */
export function openEvaluation(id: string, spot: { scenicId?: string; reservationId?: string }): void {
  if (!isLoggedIn()) return goSignIn()
  const { scenicId, reservationId } = spot
  openPage('/sub/ticket/pages/evaluation-detail/index', { id, scenicId, reservationId })
}
