// @vitest-environment happy-dom
import { createPinia } from 'pinia'
import { createApp, defineComponent, h, nextTick, provide } from 'vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { pageKey } from '@/platform/pages/hooks'
import { Page } from '@/platform/pages/page'
import DecorationProjectRenderer from './decoration-project-renderer.vue'
import type { DecorationProject, WidgetSchema } from './model'
import { areaWidgetsKey } from './widget'

/**
 * Vitest moves vi.mock calls above the imports, so what their factories use has to be hoisted as
 * well. The map outlives a single test.
 */
const layouts = vi.hoisted(() => new Map<string, DecorationProject>())
vi.mock('@/core/apis/decoration', () => ({
  // An id without a layout gives false, which useNestedPages passes over before reading. The
  // content is text because readProject parses it.
  getDecorationPage: async (id: string) => layouts.has(id) && { decorationId: id, content: JSON.stringify(layouts.get(id)) },
}))

vi.mock('@/platform/http', async (original) => ({
  ...(await original<object>()),
  // Everything else in the module stays real; a widget that asks for data meets a failure instead
  // of the network.
  httpRequest: () => Promise.reject(new Error('no network')),
}))

const widget = (id: number, name: string, props?: WidgetSchema['props']): WidgetSchema => ({ id, name, reference: { name: 'Official' }, props })
const page = (...widgetSchemas: WidgetSchema[]) => ({ id: 'page', pages: [{ widgetSchemas }] })

/**
 * Fails while rendering, not while loading.
 */
const Broken = () => {
  throw new Error('broken')
}

/**
 * The wrapper exists because provide works only inside a component's setup and reaches only its
 * descendants. The host comes back right after mounting, before lazy widgets have loaded, so tests
 * with such widgets have to wait.
 */
function draw(project: DecorationProject) {
  const host = document.createElement('div')
  const Host = defineComponent({
    setup() {
      provide(pageKey, new Page({ path: '/pages/index/special', meta: {} }, {}, false))
      provide(areaWidgetsKey, { Broken })
      return () => h(DecorationProjectRenderer, { project })
    },
  })
  createApp(Host).use(createPinia()).mount(host)
  return host
}

// The void matters: Vitest runs a function returned from beforeEach as a cleanup, and the spy is
// itself a function.
beforeEach(() => void vi.spyOn(console, 'warn').mockImplementation(() => undefined))

test('nothing around a broken or unknown widget disappears', async () => {
  // Each kind is drawn twice, once without settings and once with null where lists or their
  // entries belong. The offsets 10 and 30 keep the ids of the eight kinds apart, as 10 to 17 and
  // 30 to 37.
  const known = ['Swiper', 'Grid', 'HotArea', 'Notice', 'Suspend', 'PopView', 'RealName', 'PageTabs']
  const host = draw(
    page(
      widget(1, 'Title', { content: 'first' }),
      widget(2, 'Broken'),
      widget(3, 'Hologram'),
      widget(4, 'Grid', { list: 7 }),
      JSON.parse('null'),
      { id: 5, name: 'Title' },
      ...known.map((name, index) => widget(10 + index, name)),
      ...known.map((name, index) => widget(30 + index, name, JSON.parse('{"swipData":null,"list":[null],"hotData":[null],"tabItems":[null]}'))),
      widget(99, 'Title', { content: 'last' }),
    ),
  )
  await vi.waitFor(() => expect(host.textContent).toBe('firstlast'), { timeout: 5000 })
})

// The inner page holds a title and a strip that points back to the same page. That second strip is
// drawn, but its page stays empty because the id already lies around it; hence two strips and a
// single "inside".
test('tabs draw pages in the page, but never a page in itself', async () => {
  const tabs = (id: number, page: string) => widget(id, 'PageTabs', { tabItems: [{ name: `tab ${page} `, page: { id: page } }] })
  layouts.set('inner', page(widget(1, 'Title', { content: 'inside ' }), tabs(2, 'inner')))
  const host = draw(page(tabs(1, 'inner'), widget(2, 'Title', { content: 'below' })))
  await vi.waitFor(() => expect(host.textContent).toBe('tab inner inside tab inner below'), { timeout: 5000 })
  await nextTick()
  expect(host.querySelectorAll('.u-tabs')).toHaveLength(2)
})

// The last case comes from JSON.parse because its nulls wouldn't pass the type check.
test.each([{ id: '1' }, { id: '1', pages: [] }, JSON.parse('{"id":"1","pages":[null,{"widgetSchemas":null}]}')])('an empty layout (%o) draws nothing', (project) => {
  expect(draw(project).textContent).toBe('')
})
