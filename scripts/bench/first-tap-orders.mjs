import { runnerImport } from 'vite'
import { measureFirstTap } from './first-tap.mjs'
import { contentOf } from './subjects.mjs'

export const title = 'first tap on 我的订单, line with 60 ms, median of 9'
export const target = '600 ms at most'
export const write = (ms) => `${ms.toFixed(0)} ms`
export const isReached = (ms) => ms <= 600

const mine = '/pages/mine/index'
export const subjects = ({ app, bare }) => [
  { ...app, path: `#${mine}`, first: contentOf(mine), opener: 'text=全部', next: contentOf('/sub/mine/pages/order/index'), isSignedIn: true },
  bare,
]

export async function measure(browser, subject) {
  if (!subject.isSignedIn) return measureFirstTap(browser, subject)
  const { signIn } = (await runnerImport('./tests/support/session.ts')).module
  const context = await browser.newContext({ baseURL: subject.url, hasTouch: true, isMobile: true })
  await signIn(await context.newPage())
  const storageState = await context.storageState()
  await context.close()
  return measureFirstTap(browser, { ...subject, storageState })
}
