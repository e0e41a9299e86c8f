// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { createApp, defineComponent, h, nextTick, type App, type VNode } from 'vue'
import { feedback, showLoading, showModal } from '../feedback'
import { getCurrentPages, navigateBack, navigateTo, pressBack, quietly, reLaunch, startPages } from '.'
import { createPageComponents } from './components'
import { hasOpener, onHide, onLoad, onReady, onShow, onUnload, useOpenerChannel, usePageTimeout } from './hooks'
import PageStackView from './page-stack-view.vue'
import { pageUrl, parsePageUrl, queryJson, resolvePageUrl } from './query'
import { createPageStack, UnknownPageError, type PageStack, type StackEntry } from './stack'

/**
 * Checks the page framework by driving page stacks, drawn by the stack's view, with small made-up
 * pages, and comparing the calls that reach them. The recorder pages write into this one array,
 * which is emptied in place, so a reader has to copy it before the next move. Most order checks
 * use the stack that `beforeEach` builds. Tests of the exported moves call `startPages`, which
 * puts a different stack behind them, and tests with special pages build and unmount an app of
 * their own.
 */
const log: string[] = []

/** A page that writes down its life, with a part inside that does so too. */
const recorder = (name: string) => {
  // Called during set-up, so the hooks find their page. The page registers before its part does,
  // and that is why its line comes first in each pair.
  const record = (who: string) => {
    log.push(`${who} setup`)
    onLoad((query) => log.push(`${who} load ${JSON.stringify(query)}`))
    onShow(() => log.push(`${who} show`))
    onReady(() => log.push(`${who} ready`))
    onHide(() => log.push(`${who} hide`))
    onUnload(() => log.push(`${who} unload`))
  }
  const Part = defineComponent(() => (record(`${name}.part`), () => h('i')))
  return defineComponent(() => (record(name), () => h('div', [h(Part)])))
}

/**
 * The first two are tabs, with `/home` as entry. Its tab index is 0, so being a tab has to be
 * tested against `undefined`, not by truthiness.
 */
const routes = ['/home', '/mine', '/a/list', '/a/detail'].map((path, index) => ({
  path,
  meta: { isEntry: index === 0, tabBarIndex: index < 2 ? index : undefined },
}))

let app: App
let stack: PageStack
let view: HTMLElement

beforeEach(async () => {
  const screens = Object.fromEntries(routes.map(({ path }) => [path, async () => ({ default: recorder(path) })]))
  const components = createPageComponents(screens)
  // With the code loaded beforehand, a single tick after a move is enough to draw the page.
  await Promise.all(routes.map(({ path }) => components.load(path)))
  stack = createPageStack({ routes })
  app = createApp(PageStackView, { stack, components })
  view = document.createElement('div')
  app.mount(view)
  await stack.reLaunch('/home')
  await nextTick()
  // Drops what opening `/home` has written, so each test starts from a shown and ready page.
  log.length = 0
})
afterEach(() => app.unmount())

/**
 * Answers what one move alone has caused. The tick lets the view mount the new page, without which
 * `ready` would be missing; the copy outlives the next clearing.
 */
const events = async (move: () => unknown) => {
  log.length = 0
  await move()
  await nextTick()
  return [...log]
}
/** Without the part's echo. */
const outline = (lines: string[]) => lines.filter((line) => !line.includes('.part') && !line.endsWith('setup'))

// `load` runs within the page's set-up, before its part exists, so the part hears it at its own
// set-up. `show` and `ready` wait until both are mounted. A name without `=`, here `x`, reads as
// an empty string.
it('opens in the order that pages rely on', async () => {
  expect(await events(() => stack.navigateTo('/a/list?name=%E4%BE%97%E5%AF%A8&x'))).toEqual([
    '/home hide',
    '/home.part hide',
    '/a/list setup',
    '/a/list load {"name":"侗寨","x":""}',
    '/a/list.part setup',
    '/a/list.part load {"name":"侗寨","x":""}',
    '/a/list show',
    '/a/list.part show',
    '/a/list ready',
    '/a/list.part ready',
  ])
})

it('goes back, replaces, switches and relaunches in order', async () => {
  await events(() => stack.navigateTo('/a/list'))
  // A relative address starts from the folder of the page in front: `/a/list` makes it
  // `/a/detail`.
  await events(() => stack.navigateTo('detail?id=1'))
  // The same path with another query is a new page. Only the top one is exchanged, so `/a/list`
  // below it stays silent.
  expect(outline(await events(() => stack.redirectTo('/a/detail?id=2')))).toEqual([
    '/a/detail hide',
    '/a/detail unload',
    '/a/detail load {"id":"2"}',
    '/a/detail show',
    '/a/detail ready',
  ])
  expect(outline(await events(() => stack.navigateBack()))).toEqual(['/a/detail unload', '/a/list show'])
  expect(outline(await events(() => stack.switchTab('/mine')))).toEqual([
    '/a/list hide',
    '/a/list unload',
    '/mine load {}',
    '/mine show',
    '/mine ready',
  ])
  // A tab is hidden, not unloaded, and comes back without a second `load`.
  expect(outline(await events(() => stack.switchTab('/home')))).toEqual(['/mine hide', '/home show'])
  // `/home` is the only page and the entry too, so there is nowhere to go and nothing is told.
  expect(outline(await events(() => stack.navigateBack(5)))).toEqual([])
  expect(outline(await events(() => stack.redirectTo('/home')))).toEqual([
    '/home hide',
    '/home unload',
    '/home load {}',
    '/home show',
    '/home ready',
  ])
  // A tab's path opened this way becomes an ordinary page on top, beside the `/mine` that the
  // switch left hidden. That hidden one isn't among the entries, yet the relaunch unloads it too,
  // hence two `/mine unload` lines.
  await events(() => stack.navigateTo('/mine?from=home'))
  expect(stack.entries().map(({ path }) => path)).toEqual(['/home', '/mine'])
  expect(outline(await events(() => stack.reLaunch('/a/list')))).toEqual([
    '/mine hide',
    '/mine unload',
    '/home unload',
    '/mine unload',
    '/a/list load {}',
    '/a/list show',
    '/a/list ready',
  ])
})

it('refuses an unknown page and changes nothing', async () => {
  // The moves are called detached from the stack, so they must not depend on `this`.
  for (const move of [stack.navigateTo, stack.redirectTo, stack.switchTab, stack.reLaunch]) {
    expect(await events(() => move('/nowhere').catch((error) => expect(error).toBeInstanceOf(UnknownPageError)))).toEqual([])
  }
  expect(stack.entries()).toEqual([{ path: '/home', query: {} }])
})

it('tells the user when a tap leads to a page that the app does not have', async () => {
  // From here the exported moves act on the stack made by this call, not on the file's own
  // `stack`.
  startPages({ routes })
  expect(feedback.notice).toBeUndefined()
  quietly(navigateTo('/nowhere'))
  await nextTick()
  expect(feedback.notice?.title).toBe('敬请期待')
})

it('leads from the only page home, and takes back what it asked', async () => {
  startPages({ routes })
  // Comes before the questions, since a change of the page in front would withdraw them.
  await reLaunch('/a/detail')
  const answer = showModal({ content: '确认退款吗？' })
  void showModal({ content: '订单已提交', showCancel: false })
  await navigateBack()
  expect(getCurrentPages().map(({ path }) => path)).toEqual(['/home'])
  // The withdrawn question settles as a refusal, so its caller doesn't wait forever. The notice
  // without a cancel button asks nothing and stays.
  expect(await answer).toBe(false)
  expect(feedback.modals.map(({ content }) => content)).toEqual(['订单已提交'])
  feedback.modals = []
})

it('ends the loading mask of a page that the user leaves', async () => {
  startPages({ routes })
  showLoading()
  // There is no page below to return to, so the mask stays. With `/a/list` on top the same call
  // ends it at once, before the move itself is done.
  pressBack()
  expect(feedback.notice?.kind).toBe('loading')
  await navigateTo('/a/list')
  pressBack()
  expect(feedback.notice).toBeUndefined()
})

it('restores a stack, keeps what is open and wakes lower pages when they are shown', async () => {
  const entries: StackEntry[] = [
    { path: '/home', query: {} },
    { path: '/a/list', query: { q: '1' } },
    { path: '/a/detail', query: {} },
  ]
  // The open `/home` is kept and merely hidden. `/a/list` sleeps, so its `load` comes only with
  // the step back to it.
  expect(outline(await events(() => stack.restore(entries)))).toEqual([
    '/home hide',
    '/a/detail load {}',
    '/a/detail show',
    '/a/detail ready',
  ])
  expect(outline(await events(() => stack.navigateBack()))).toEqual([
    '/a/detail unload',
    '/a/list load {"q":"1"}',
    '/a/list show',
    '/a/list ready',
  ])
  expect(outline(await events(() => stack.navigateBack()))).toEqual(['/a/list unload', '/home show'])
})

function fail(): never {
  throw new Error('broken')
}
/**
 * `size` is never passed, so Vue calls the default while it resolves the props, before any set-up
 * or drawing of this part.
 */
const Undrawable = defineComponent({ props: { size: { type: Number, default: fail } }, render: () => h('i') })

it.each<[string, () => () => VNode]>([
  ['set-up', fail],
  ['drawing', () => fail],
  ['part', () => () => h('div', [h(fail)])],
  // This one leaves the tree that it stands in half drawn.
  ['part in its making', () => () => h('div', [h(Undrawable)])],
])('keeps a page whose %s fails to itself, and draws it anew', async (_, broken) => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  let isBroken = true
  // The flag is read at set-up, so mending it shows only once the page is set up anew, as the
  // button must do.
  const Fragile = defineComponent(() => (isBroken ? broken() : () => h('p', 'mended')))
  const components = createPageComponents({ '/home': async () => ({ default: recorder('/home') }), '/a/list': async () => ({ default: Fragile }) })
  await Promise.all([components.load('/home'), components.load('/a/list')])
  const own = createPageStack({ routes })
  const root = document.createElement('div')
  const view = createApp(PageStackView, { stack: own, components })
  view.mount(root)
  await own.reLaunch('/home')
  await nextTick()
  await own.navigateTo('/a/list')
  await nextTick()
  expect(root.querySelector('[data-page="/a/list"]')?.textContent).toContain('暂时无法显示')

  isBroken = false
  root.querySelector<HTMLElement>('.page-failed button')?.click()
  await nextTick()
  expect(root.querySelector('[data-page="/a/list"]')?.textContent).toBe('mended')
  // Opening another page proves that the failure has left the surrounding tree able to draw.
  expect(await events(() => own.navigateTo('/home?again'))).toContain('/home ready')
  view.unmount()
})

it('lets opener and opened page talk, also before and after the other listens', async () => {
  const heard: unknown[] = []
  // Overwritten by each set-up, so it holds the end of the page opened last, even after that page
  // has closed.
  let opened!: ReturnType<typeof useOpenerChannel>
  let isOpened = true
  const Talker = defineComponent(() => {
    opened = useOpenerChannel()
    isOpened = hasOpener()
    opened.on('hello', (text: string) => heard.push(text))
    return () => h('div')
  })
  const components = createPageComponents({ '/home': async () => ({ default: Talker }), '/a/list': async () => ({ default: Talker }) })
  await Promise.all([components.load('/home'), components.load('/a/list')])
  const own = createPageStack({ routes })
  const view = createApp(PageStackView, { stack: own, components })
  view.mount(document.createElement('div'))
  await own.reLaunch('/home')
  await nextTick()
  // A page without an opener gets a channel too, one that swallows what is sent.
  expect(() => opened.emit('nobody listens')).not.toThrow()

  const { channel } = await own.navigateTo('/a/list', { events: { chosen: (value: number) => heard.push(value) } })
  channel.emit('hello', 'early')
  await nextTick()
  await own.navigateBack()
  opened.emit('chosen', 7)
  // 'early' is heard once although `/home` listens to the same name: each page has its own
  // channel.
  expect(heard).toEqual(['early', 7])
  expect(isOpened).toBe(true)

  // A link's page waits for nobody.
  await own.reLaunch('/a/list')
  await nextTick()
  expect(isOpened).toBe(false)
  view.unmount()
})

it('ends delayed work with its page', async () => {
  // Must precede the set-ups, or their timeouts would run on the real clock.
  vi.useFakeTimers()
  const late = vi.fn()
  const Delayed = defineComponent(() => {
    usePageTimeout()(late, 1000)
    return () => h('div')
  })
  const components = createPageComponents({ '/home': async () => ({ default: Delayed }), '/a/list': async () => ({ default: Delayed }) })
  await Promise.all([components.load('/home'), components.load('/a/list')])
  const own = createPageStack({ routes })
  const view = createApp(PageStackView, { stack: own, components })
  view.mount(document.createElement('div'))
  await own.reLaunch('/home')
  await nextTick()
  await own.navigateTo('/a/list')
  await nextTick()
  await own.navigateBack()
  vi.advanceTimersByTime(2000)
  // Both pages asked for a call after 1000 ms. The closed one's is gone; that of `/home` fires,
  // though the page was covered for a while.
  expect(late).toHaveBeenCalledTimes(1)
  view.unmount()
  vi.useRealTimers()
})

it('gives the rest of the taps that brought a page to the front, new or again, to nobody', async () => {
  vi.useFakeTimers()
  // A plain mouse event will do, as the listener reads only the target and the two coordinates.
  const press = (x: number) => document.body.dispatchEvent(new MouseEvent('pointerdown', { clientX: x, clientY: 700, bubbles: true }))
  const pane = () => document.querySelector<HTMLElement>('.opening-tap')?.style.left
  /** What the page shows at the point of the tap. */
  let below = document.body
  // The test environment has no layout, so the test itself says what lies under the tap.
  document.elementsFromPoint = () => [below]

  press(200)
  await stack.navigateTo('/a/list')
  await nextTick()
  expect(pane()).toBe('200px')
  // Exactly the calm time. The asynchronous advance also lets the wait for the first paint settle,
  // after which the page's changes are watched.
  await vi.advanceTimersByTimeAsync(800)
  expect(pane()).toBeUndefined()

  below = document.createElement('button')
  // Something new under the point, 800 ms after the tap and so within the 3000 ms of arrival,
  // brings the pane back.
  view.querySelector('[data-page="/a/list"] .page-screen')?.append(below)
  await nextTick()
  expect(pane()).toBe('200px')
  press(20)
  expect(pane()).toBeUndefined()

  await stack.navigateBack()
  await nextTick()
  expect(pane()).toBe('20px')
  // Each tap on the pane comes after 700 ms, less than the calm 800, and prolongs it: the sixth,
  // at 4200 ms, moves the end to 5000. The 800 ms that follow reach it.
  for (let taps = 0; taps < 6; taps++) {
    vi.advanceTimersByTime(700)
    document.querySelector('.opening-tap')!.dispatchEvent(new MouseEvent('pointerdown', { bubbles: true }))
  }
  vi.advanceTimersByTime(800)
  expect(pane()).toBeUndefined()
  vi.useRealTimers()
})

it('encodes queries once and decodes them once', () => {
  // The `%20` is literal text; decoding twice would turn it into a space. `none` is left out of
  // the address, and the list travels as JSON.
  const query = { name: 'A&B=C#?%20 侗', list: [1, { a: '&' }], none: undefined, zero: 0, no: false }
  const { path, query: read } = parsePageUrl(pageUrl('/a/list', query))
  expect(path).toBe('/a/list')
  expect(read).toEqual({ name: query.name, list: '[1,{"a":"&"}]', zero: '0', no: 'false' })
  expect(queryJson(read.list, [])).toEqual(query.list)
  expect(queryJson('{broken', 'fallback')).toBe('fallback')
  expect(queryJson('null', 'fallback')).toBe('fallback')
  // A broken escape is kept as it came instead of throwing, and only the first `=` separates name
  // and value.
  expect(parsePageUrl('/p?back=%E0%A4%A&a=b=c').query).toEqual({ back: '%E0%A4%A', a: 'b=c' })
  // Only the path is resolved; the `../` inside the query is left alone.
  expect(resolvePageUrl('../detail/index?id=../1', '/sub/a/list/index')).toBe('/sub/a/detail/index?id=../1')
})
