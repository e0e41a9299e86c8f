import { navigateTo, quietly, redirectTo } from '@/platform/pages'
import { parsePageUrl } from '@/platform/pages/query'
import { tellMissingAnswer } from '@/core/service/missing-answer'

let latest = 0

/**
 * Opens the page that a tap asked for, once its address is known; empty opens nothing.
 * Of several taps only the newest one leads anywhere.
 */
export async function openPage(address: string | undefined | Promise<string | undefined>): Promise<void> {
  const tap = ++latest
  try {
    const page = await address
    if (!page || tap !== latest) return
    const replaces = parsePageUrl(page).query.redirect === 'true'
    quietly(replaces ? redirectTo(page) : navigateTo(page))
  } catch (error) {
    tellMissingAnswer(error)
  }
}
