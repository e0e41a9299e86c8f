import { sampleCodes } from '../build/settings'
import { Refusal } from './lib/answers'

/** The sites that a signed-in user may enter with a ticket: app key to endpoint code. */
export const applications: Partial<Record<string, string>> = {
  [sampleCodes.MEMBER_KEY]: sampleCodes.MEMBER_ENDPOINT,
  [sampleCodes.TRAVEL_KEY]: sampleCodes.TRAVEL_ENDPOINT,
  [sampleCodes.SIBLING_SHOP_KEY]: sampleCodes.SIBLING_SHOP_ENDPOINT,
}

/** Refuses callers that don't say which app they are. */
export function requireApp(appKey: string | undefined): void {
  if (appKey !== sampleCodes.APP_KEY) throw new Refusal('应用不存在')
}
