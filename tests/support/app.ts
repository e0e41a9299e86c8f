import { test as base, type BrowserContext, type Page } from '@playwright/test'

export { expect } from '@playwright/test'

declare global {
  interface Window {
    varneloPages: typeof import('../../src/platform/pages')
  }
}

interface Flow {
  /** Parts of the addresses that a flow makes fail on purpose. */
  provoked: string[]
  ownWorld: void
  noHiddenFaults: void
}

/**
 * Every flow has services of its own, and fails on what a person wouldn't see:
 * errors in the console and requests without an answer.
 */
export const test = base.extend<Flow>({
  provoked: [[], { option: true }],
  ownWorld: [
    async ({ context, baseURL }, use, { testId }) => {
      await context.addCookies([{ name: 'world', value: `${testId}-${Date.now()}`, url: baseURL }])
      await use()
    },
    { auto: true },
  ],
  noHiddenFaults: [
    async ({ context, baseURL, provoked }, use) => {
      const faults = listenForFaults(context, new URL(baseURL ?? '').origin)
      await use()
      const unexpected = faults.filter((fault) => !provoked.some((part) => fault.includes(part)))
      if (unexpected.length) throw new Error(`The app had hidden faults:\n${unexpected.join('\n')}`)
    },
    { auto: true },
  ],
})

/** Opens the app at a page, as a link from outside does. */
export const openApp = (page: Page, path = '') => page.goto(`/#${path}`)

/** Opens a page over the present one, for flows whose subject isn't the way there. */
export async function pushPage(page: Page, url: string): Promise<void> {
  await page.waitForFunction(() => 'varneloPages' in window)
  await page.evaluate((url) => window.varneloPages.navigateTo(url).then(() => undefined), url)
}

/** The page on top, once it is the one of this path. */
export const screen = (page: Page, path: string) => page.locator(`.page:not(.page-covered)[data-page="${path}"]`)

function listenForFaults(context: BrowserContext, origin: string): string[] {
  const faults: string[] = []
  context.on('weberror', (error) => faults.push(`uncaught: ${error.error().stack ?? error.error().message}`))
  context.on('console', (message) => {
    // The browser's own lines on answers with an error status say less than the answers below.
    const isAboutAnswer = message.text().startsWith('Failed to load resource')
    if (message.type() === 'error' && !isAboutAnswer) faults.push(`console: ${message.text()}`)
  })
  context.on('request', (request) => {
    const url = new URL(request.url())
    if (url.protocol.startsWith('http') && url.origin !== origin) faults.push(`left the machine: ${request.url()}`)
  })
  context.on('requestfailed', (request) => {
    const reason = request.failure()?.errorText
    if (reason !== 'net::ERR_ABORTED') faults.push(`${reason}: ${request.url()}`)
  })
  context.on('response', (response) => {
    const request = response.request()
    // The server hands out the app itself for files that don't exist.
    const isStray = request.resourceType() !== 'document' && response.headers()['content-type']?.startsWith('text/html')
    const isUnanswered = [400, 404, 500].includes(response.status()) || isStray
    if (isUnanswered) faults.push(`${response.status()}: ${request.method()} ${request.url()}`)
  })
  return faults
}
