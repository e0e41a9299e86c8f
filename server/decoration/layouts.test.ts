// @vitest-environment happy-dom
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, test, vi } from 'vitest'
import { parsePageUrl } from '@/platform/pages/query'
import { routes } from '@/core/config/routes'
import { dispatchDecorationJump } from '@/core/service/jump-page/decoration'
import { articles } from './articles'
import type { Jump } from './jump'
import { layouts } from './pages'

/** The page that was opened last, or the mini-program's. */
const shown = vi.hoisted(() => ({ last: '' }))

vi.mock('@/platform/pages', async (original) => {
  const pages = await original<typeof import('@/platform/pages')>()
  const open = (url: string) => void (shown.last = url)
  const openPage: typeof pages.openPage = (page, query) => open(pages.pageUrl(page, query))
  return { ...pages, navigateTo: async (url: string) => open(url), switchTab: async (url: string) => open(url), openAddress: open, openPage }
})

vi.mock('@/platform/device/phone', () => ({
  isApp: () => true,
  nativePhone: () => ({
    info: { platform: 'android' },
    shareServices: async () => ['weixin'],
    launchMiniProgram: async ({ path }: { path: string }) => void (shown.last = `/${path.replace(/^\//, '')}`),
  }),
}))

vi.mock('@/platform/http', () => ({
  HttpFailure: Error,
  httpRequest: async () => ({ statusCode: 200, headers: new Headers(), data: { code: 200, data: 'ticket' } }),
}))

beforeEach(() => setActivePinia(createPinia()))

const paths = new Set(routes.map(({ path }) => path))
const known = new Set([...layouts.map(({ id }) => id), ...articles.map(({ articleId }) => articleId)])

function jumpsIn(value: unknown): Jump[] {
  if (typeof value !== 'object' || value === null) return []
  if ('jumpType' in value && 'jumpContent' in value) return [value as Jump]
  return Object.values(value).flatMap(jumpsIn)
}

test.each(layouts.map((layout) => [layout.title, layout] as const))('every link on "%s" leads somewhere', async (_title, { widgets }) => {
  const ids = widgets.map(({ id }) => id)
  expect(new Set(ids).size).toBe(ids.length)

  for (const jump of jumpsIn(widgets)) {
    shown.last = ''
    await dispatchDecorationJump(jump.jumpType, jump.jumpContent, jump)
    await vi.waitFor(() => expect(shown.last, JSON.stringify(jump)).not.toBe(''))
    const { path, query } = parsePageUrl(shown.last)
    expect(paths).toContain(path)
    if (/special$|article/.test(path)) expect(known).toContain(query.id)
  }
})

test('nested pages are there', () => {
  const nested = JSON.stringify(layouts).match(/(?<="page":\{"id":")\d+/g)
  expect(nested?.filter((id) => !known.has(id))).toEqual([])
})
