/*
 * Measures the first tap that leads from the page `mine` to the order list, beside the bare page.
 * The app's subject is marked `isSignedIn`, so `measure` hands it the stored state of a signed-in
 * browser; the bare page goes without.
 */
import { runnerImport } from 'vite'
import { measureFirstTap } from './first-tap.mjs'
import { writeEffort } from './phone.mjs'
import { contentOf } from './subjects.mjs'

export { runs } from './first-tap.mjs'
export const title = 'first tap on 我的订单'
export const target = '5 times the work of the bare page, no answers'
export const write = writeEffort
export const isReached = (ours, bare) => ours.work <= 5 * bare.work && !ours.waits

const mine = '/pages/mine/index'
export const subjects = ({ app, bare }) => [
  { ...app, path: `#${mine}`, first: contentOf(mine), opener: 'text=全部', next: contentOf('/sub/mine/pages/order/index'), isSignedIn: true },
  bare,
]

export async function measure(browser, subject) {
  if (!subject.isSignedIn) return measureFirstTap(browser, subject)
  return measureFirstTap(browser, { ...subject, storageState: await (session ??= signIn(browser, subject)) })
}

/**
 * Holds the promise of the first sign-in, so later runs reuse its state.
 */
let session
async function signIn(browser, { url }) {
  // Within this function the imported `signIn` hides the outer one, so the call below doesn't
  // recurse.
  const { signIn } = (await runnerImport('./tests/support/session.ts')).module
  const context = await browser.newContext({ baseURL: url, hasTouch: true, isMobile: true })
  await signIn(await context.newPage())
  const storageState = await context.storageState()
  await context.close()
  return storageState
}
