import { toastComingSoon } from '@/platform/feedback'
import { navigateTo, quietly, redirectTo } from '@/platform/pages'
import { parsePageUrl } from '@/platform/pages/query'
import { tellMissingAnswer } from '@/core/service/missing-answer'
import { watchStay } from '@/core/utils/current-page'

let latest = 0

/** For a tap that must ask before it leads on: whether the user still waits for it, on the same page. */
export function beginTap(): () => boolean {
  const tap = ++latest
  const stays = watchStay()
  return () => tap === latest && stays()
}

/**
 * Opens the page that a tap asked for, once its address is known.
 * Of several taps only the newest one leads anywhere.
 */
export async function followTap(address: string | undefined | Promise<string | undefined>): Promise<void> {
  const isAwaited = beginTap()
  try {
    const page = await address
    if (!isAwaited()) return
    if (!page) return toastComingSoon()
    const replaces = parsePageUrl(page).query.redirect === 'true'
    quietly(replaces ? redirectTo(page) : navigateTo(page))
  } catch (error) {
    tellMissingAnswer(error)
  }
}
