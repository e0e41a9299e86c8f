import { createServer } from 'node:net'
import { defineConfig } from '@playwright/test'
import { findBrowser, howToGetBrowser } from './scripts/lib/browser.mjs'

const executablePath = findBrowser()
if (!executablePath) throw new Error(howToGetBrowser)

/** Workers read this file again and must find the port of the first reading. */
const port = (process.env.FLOWS_PORT ??= String(await freePort()))
/** Flows run against the built app (`npm run build:trial`), or against `APP_URL`, for instance `npm start`. */
const baseURL = process.env.APP_URL ?? `http://127.0.0.1:${port}`

export default defineConfig({
  testDir: 'tests',
  fullyParallel: true,
  workers: 6,
  // A second try records what happened; a flow that needs one has failed all the same.
  retries: 1,
  failOnFlakyTests: true,
  timeout: 60_000,
  expect: { timeout: 10_000 },
  reporter: 'list',
  forbidOnly: Boolean(process.env.CI),
  use: {
    baseURL,
    launchOptions: { executablePath },
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    isMobile: true,
    hasTouch: true,
    locale: 'zh-CN',
    timezoneId: 'Asia/Shanghai',
    trace: 'on-first-retry',
  },
  webServer: process.env.APP_URL
    ? undefined
    : {
        // Another preview of the project may be open.
        command: `npx vite preview --mode trial --host 127.0.0.1 --port ${port} --strictPort --bypass-lock`,
        url: baseURL,
        stdout: 'ignore',
      },
})

function freePort(): Promise<number> {
  return new Promise((resolve) => {
    const server = createServer().listen(0, '127.0.0.1', () => {
      const address = server.address()
      server.close(() => resolve(typeof address === 'object' ? (address?.port ?? 0) : 0))
    })
  })
}
