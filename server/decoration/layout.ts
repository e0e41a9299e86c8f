import type { CommonProps, WidgetSchema } from '../../src/components/decoration-engine/model'
import { stored } from '../lib/stored'
import { jump, type Jump } from './jump'

/** A decorated page as operators leave it in the service. */
export interface Layout {
  id: string
  title: string
  /** White text in the status bar. */
  light?: boolean
  /** The page begins under a transparent navigation bar. */
  immersive?: boolean
  color?: string
  widgets: WidgetSchema[]
  /** Labels of a widget, or of one of its tabs. */
  tags?: { comId: string; subComId?: string; tags: { id: string; name: string }[] }[]
}

/** How a widget stands on its page; px of a 375-wide screen. */
export interface Look {
  /** What its goods and its labels go by. */
  id?: string
  top?: number
  sides?: number
  bottom?: number
  padding?: readonly [top: number, sides: number, bottom: number]
  radius?: number
  color?: string
  size?: number
  weight?: number
  ink?: string
  align?: 'left' | 'center' | 'right'
  layer?: number
  /** Drawn only when it comes near; the place that is kept for it until then. */
  height?: number
}

function commonProps(look: Look): CommonProps {
  const [above, aside, below] = look.padding ?? []
  return {
    marginTop: look.top,
    marginBottom: look.bottom,
    marginLeft: look.sides,
    marginRight: look.sides,
    paddingTop: above,
    paddingBottom: below,
    paddingLeft: aside,
    paddingRight: aside,
    borderTopLeftRadius: look.radius,
    borderTopRightRadius: look.radius,
    borderBottomLeftRadius: look.radius,
    borderBottomRightRadius: look.radius,
    backgroundColor: look.color,
    fontSize: look.size,
    fontWeight: look.weight,
    color: look.ink,
    textAlign: look.align,
    zIndex: look.layer,
    ...(look.height ? { minHeight: { type: 1 }, calculateHeight: look.height } : {}),
  }
}

let widgets = 0

/** Widgets without an id of their own are numbered. */
export const widget = (name: string, props: Record<string, unknown> = {}, look: Look = {}): WidgetSchema => ({
  id: look.id ?? String(++widgets),
  name,
  reference: { name: 'Official' },
  props,
  commonProps: commonProps(look),
})

/** White, rounded, inset: what most of a page stands on. */
export const card: Look = { top: 10, sides: 12, radius: 12, color: '#ffffff' }

/** The name says what is drawn. Whole addresses, as of posters, stay. */
const picture = (name: string) => (name.includes(':') ? name : stored(`/decoration/${name}.jpg`))

export const text = (content: string, look?: Look) =>
  widget('TextArea', { content }, { sides: 16, top: 4, size: 13, ink: '#6b7280', ...look })

export const title = (content: string, look?: Look) =>
  widget('Title', { content }, { sides: 16, top: 20, size: 18, weight: 600, ink: '#1f2329', ...look })

/** Stands at the end of the line of the title above it. */
export const more = (content: string, target: Jump, look?: Look) =>
  widget('NavText', { content, jumpData: target }, { top: -24, sides: 16, size: 13, ink: '#6b7280', align: 'right', ...look })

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
