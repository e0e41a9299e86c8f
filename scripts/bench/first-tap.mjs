import { effortOf, openPhone, openSubject, readyToTap } from './phone.mjs'

export const runs = 9

/** From a first tap to the painted page, on a phone that has run none of its code. */
export async function measureFirstTap(browser, subject) {
  const phone = await openPhone(browser, subject)
  await openSubject(phone.page, subject)
  await phone.page.waitForLoadState('networkidle')
  const effort = await effortOf(phone, await readyToTap(phone.page, subject))
  await phone.close()
  return effort
}
