import { sampleCodes } from '../build/settings'

/** The sites that a signed-in user may enter with a ticket: app key to endpoint code. */
export const applications: Partial<Record<string, string>> = {
  [sampleCodes.MEMBER_KEY]: sampleCodes.MEMBER_ENDPOINT,
  [sampleCodes.TRAVEL_KEY]: sampleCodes.TRAVEL_ENDPOINT,
  [sampleCodes.SIBLING_SHOP_KEY]: sampleCodes.SIBLING_SHOP_ENDPOINT,
}
