import { quietly, redirectTo } from '@/platform/pages'
import { realNameSuccessUrl } from '@/core/service/links/identity-pages'

/** Ends a proof: with the page that the user did it for, else with what he has proved. */
export function showSuccess(delta: string, redirectUrl?: string): void {
  const success = realNameSuccessUrl(delta)
  quietly(redirectTo(redirectUrl || success).catch(() => redirectTo(success)))
}
