import { doubleTap } from '@/platform/double-tap'
import { isLoggedIn } from '../auth/auth'
import { goSignIn } from '../auth/session'
import { tellMissingAnswer } from '../missing-answer'

const underWay = new Set<string>()

/**
 * Turns a mark of the user's over at its service, and answers whether that worked; nothing when that isn't known.
 * A service refuses by a false or by a rejection.
 * A guest is sent to sign in. A second tap counts only after the first one's answer: both together would take the mark back.
 */
export async function turnMark(thing: string, send: () => Promise<unknown>): Promise<boolean | undefined> {
  if (!isLoggedIn()) goSignIn()
  if (!isLoggedIn() || underWay.has(thing)) return false
  underWay.add(thing)
  const rested = new Promise((resolve) => setTimeout(resolve, doubleTap))
  try {
    return (await send()) !== false
  } catch (error) {
    tellMissingAnswer(error)
    return undefined
  } finally {
    void rested.then(() => underWay.delete(thing))
  }
}
