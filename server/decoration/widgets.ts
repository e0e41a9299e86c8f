import { stored } from '../lib/stored'
import { poster } from '../storage/posters'
import { selection } from './goods'
import { jump, type Jump } from './jump'
import { widget, type Look } from './layout'

/** White, rounded, inset: what most of a page stands on. */
export const card: Look = { top: 10, sides: 12, radius: 12, color: '#ffffff' }

/** The name says what is drawn. Whole addresses, as of posters, stay. */
const picture = (name: string) => (name.includes(':') ? name : stored(`/decoration/${name}.jpg`))

export const text = (content: string, look?: Look) =>
  widget('TextArea', { content }, { sides: 16, top: 4, size: 13, ink: '#676e7c', ...look })

export const title = (content: string, look?: Look) =>
  widget('Title', { content }, { sides: 16, top: 20, size: 18, weight: 600, ink: '#1f2329', ...look })

/** Stands at the end of the line of the title above it. */
export const more = (content: string, target: Jump, look?: Look) =>
  widget('NavText', { content, jumpData: target }, { top: -24, sides: 16, size: 13, ink: '#676e7c', align: 'right', ...look })

type Slide = readonly [picture: string, target?: Jump]

const slideOf = ([name, jumpData = jump.none]: Slide) => ({ coverUrl: picture(name), jumpData })

export const swiper = (slides: Slide[], props: Record<string, unknown> = {}, look?: Look) =>
  widget('Swiper', { swipData: slides.map(slideOf), interval: 4, ...props }, look)

type Cell = readonly [caption: string, picture: string, target?: Jump]

export const grid = (cells: Cell[], props: Record<string, unknown> = {}, look?: Look) =>
  widget(
    'Grid',
    {
      list: cells.map(([caption, icon, jumpData = jump.none], index) => ({
        id: String(index + 1),
        title: caption,
        iconUrl: icon.startsWith('/') ? stored(icon as `/${string}`) : picture(icon),
        jumpData,
      })),
      ...props,
    },
    look,
  )

export const notice = (look?: Look) => widget('Notice', { icon: stored('/renovation/icon_notice.png') }, look)

/** Pictures that hand out a coupon. */
export const pictureEvent = (pictures: (readonly [picture: string, coupon?: string])[], props: Record<string, unknown> = {}, look?: Look) =>
  widget(
    'PictureEvent',
    {
      list: pictures.map(([name, coupon], index) => ({
        id: String(index + 1),
        iconUrl: picture(name),
        handoffByDate: 0,
        couponItem: coupon && { id: coupon },
      })),
      ...props,
    },
    look,
  )

type Area = readonly [x: number, y: number, width: number, height: number, target: Jump]

/** Counted from the top left corner of the page. */
export const hotArea = (...areas: Area[]) =>
  widget('HotArea', { hotData: areas.map(([x, y, width, height, jumpData]) => ({ x, y, width, height, jumpData })) })

/** Each tab is a page of its own. */
export const pageTabs = (tabs: (readonly [name: string, page: string])[], props: Record<string, unknown> = {}, look?: Look) =>
  widget('PageTabs', { tabItems: tabs.map(([name, id]) => ({ id, name, page: { id } })), ...props }, look)

/** Cards in two columns: the goods or the stories that its id selects. */
export const waterfall = (kind: 'goods' | 'stories', props: Record<string, unknown> = {}, look?: Look) =>
  widget('Strategy', { showType: 2, type: kind === 'goods' ? 2 : 1, goodsNameLines: 2, ...props }, look)

/** Each tab leads to the widget of that id on the same page. */
export const anchorTabs = (tabs: (readonly [name: string, widget: string])[], look?: Look) =>
  widget('AnchorPointTabs', { tabItems: tabs.map(([name, widgetSchemaId]) => ({ id: widgetSchemaId, name, widgetSchemaId })) }, look)

/** Like page tabs, and a finger turns the pages. */
export const swiperTabs = (tabs: (readonly [name: string, page: string])[], props: Record<string, unknown> = {}, look?: Look) => ({
  ...pageTabs(tabs, props, look),
  name: 'SwiperTabs',
})

/** Goods in rows of one, two or three. */
export const goods = (topic: string, perRow: 1 | 2 | 3, props: Record<string, unknown> = {}, look?: Look) =>
  widget(
    'commodity',
    { displayLocation: perRow, showTitle: 2, spareBusinessLine: '-1', commodityList: selection(topic).map(({ id }) => ({ id })), ...props },
    { id: topic, ...look },
  )

type Tab = readonly [topic: string, name: string]

const tabItems = (tabs: Tab[]) => tabs.map(([id, name]) => ({ id, name }))

export const hotRecommend = (tabs: Tab[], props: Record<string, unknown> = {}, look?: Look) =>
  widget('HotRecommend', { activityList: tabItems(tabs), displayLocation: 2, goodsNameLines: 2, ...props }, look)

/** One or two rows of small cards that move sideways; without tabs its id is the topic. */
export const showcase = (tabs: Tab[], props: Record<string, unknown> = {}, look?: Look) =>
  widget(
    'ProductShowcase',
    { isShowTab: tabs.length ? '1' : '0', tabItems: tabItems(tabs), showTitle: 1, tabLocation: 1, goodsImgSize: { width: 200, height: 200 }, ...props },
    look,
  )

/** Coupons to claim; a tab's id is the group that it shows. */
export const couponWallet = (tabs: Tab[], props: Record<string, unknown> = {}, look?: Look) =>
  widget('CouponWallet', { isShowTab: tabs.length ? 1 : 0, tabItems: tabItems(tabs), ...props }, look)

export const rank = (boards: Tab[], props: Record<string, unknown> = {}, look?: Look) =>
  widget(
    'Rank',
    {
      list: boards.map(([id, name]) => ({
        id,
        name,
        showRange: true,
        backgroundIcon: stored(`/renovation/rank-panel-${id}-bg.png`),
        tabIcon: poster(`${id}-night`, name, '榜单', '246x72'),
        tabUnSelectIcon: poster(`${id}-morning`, name, '榜单', '246x72'),
      })),
      ...props,
    },
    look,
  )

/** A button that floats over the page. */
export const floating = (image: string, target: Jump, props: Record<string, unknown> = {}) =>
  widget('Suspend', { backgroundImg: image.startsWith('/') ? stored(image as `/${string}`) : picture(image), jumpData: target, ...props })
