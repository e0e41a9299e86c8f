/*
 * Measures a cold start to the first content under added network delay, as work and as answers
 * awaited in turn.
 */
import { effortOf, openPhone, openSubject, writeEffort } from './phone.mjs'

export const title = 'start to first content'
export const target = '3 times the work of the bare page, no more answers'
export const runs = 7
export const write = writeEffort
/**
 * Both must hold: less work doesn't make up for one more wait.
 */
export const isReached = (ours, bare) => ours.work <= 3 * bare.work && ours.waits <= bare.waits

export async function measure(browser, subject) {
  const phone = await openPhone(browser)
  const effort = await effortOf(phone, () => openSubject(phone.page, subject))
  await phone.close()
  return effort
}
