/*
 * Three pages put the page engine under strain: one with widgets that lack settings, are unknown
 * or have wrong values, one without any widgets, and one that is very long. On the first, a
 * numbered line of text follows each group, so one can see how far drawing got. The long page
 * starts from the real home, takes over its other settings, and is filled up with generated
 * chapters.
 */
import type { WidgetSchema } from '../../../src/components/decoration-engine/model'
import { poster } from '../../storage/posters'
import { jump } from '../jump'
import { widget, type Layout } from '../layout'
import { pageIds } from '../page-ids'
import { card, grid, more, swiper, text, title } from '../widgets'
import { home } from './home'

/**
 * Used twice on the broken page: first as schemas without any props, then with the usual settings
 * all null. The first use makes ids such as bareTitle, so a name listed twice would give two
 * widgets one id.
 */
const kinds = [
  'Title', 'TextArea', 'NavText', 'HotArea', 'Notice', 'Suspend', 'Swiper', 'SwiperCombine', 'Grid', 'PictureEvent',
  'commodity', 'HotRecommend', 'ProductShowcase', 'Rank', 'Strategy', 'CouponWallet', 'PageTabs', 'SwiperTabs',
  'AnchorPointTabs', 'PopView', 'PopRaffle', 'RealName', 'ProjectLibrary', 'ActivityLive', 'Journey',
]

/** What operators manage to save. A line of text after each group tells that the page goes on. */
const broken: Layout = {
  id: pageIds.broken,
  title: '异常组件',
  widgets: [
    title('没有设置的组件'),
    ...kinds.map((name): WidgetSchema => ({ id: `bare${name}`, name, reference: { name: 'Official' } })),
    text('① 没有设置的组件之后，页面还在。'),
    widget('NoSuchWidget', { list: [] }),
    { ...widget('Swiper', {}), reference: undefined },
    text('② 不认识的组件之后，页面还在。'),
    ...kinds.map((name) => widget(name, { list: null, swipData: null, tabItems: null, jumpData: null, popData: null, hotData: null })),
    widget('Grid', { list: 'not a list', countPerLine: 0 }),
    widget('Swiper', { swipData: [null, { coverUrl: 'http://localhost:1/missing.jpg' }], swipSize: null }),
    text('③ 设置错误的组件之后，页面还在。'),
    swiper([['lake']], { swipSize: { width: 702, height: 280 } }, { sides: 12, top: 12 }),
  ],
}

/**
 * The list is present but has no entries, which is a different case from widgets that are broken.
 */
const empty: Layout = { id: pageIds.empty, title: '空页面', widgets: [] }

/**
 * Caption and picture name of each view. "as const" makes these tuples of known length, so
 * views[0] has a certain type and can serve as the fallback in chapter().
 */
const views = [
  ['瀑布', 'huangguoshu-falls'],
  ['苗寨', 'xijiang-miao-night'],
  ['梵净山', 'fanjing-summit'],
  ['溶洞', 'zhijin-cave'],
  ['梯田', 'jiabang-terraces'],
] as const

/** Four widgets a chapter; heights are known, so what is far away waits. */
const chapter = (index: number): WidgetSchema[] => {
  // The views repeat after five: index 7 gives 7 % 5 = 2, so 梵净山, under the title 第8站. The index
  // is also part of every picture name, as in fanjing-summit-7, so repeated views still ask for
  // pictures of their own. Fifty chapters of four widgets are already 200, so with those from home
  // in front the cut leaves exactly 200 and drops the surplus from the last chapters.
  const [name, view] = views[index % views.length] ?? views[0]
  return [
    title(`第${index + 1}站`, { height: 27 }),
    more('去看看 ›', jump.page(pageIds.winter), { height: 20 }),
    swiper(
      [[poster(`${view}-${index}`, name, `第${index + 1}站`)], [`${view}-${index}-b`]],
      { swipSize: { width: 702, height: 280 } },
      { sides: 12, top: 10, height: 146 },
    ),
    grid(
      views.map(([caption, picture]) => [caption, `${picture}-${index}`] as const),
      { itemFontSize: 12 },
      { ...card, padding: [12, 12, 12], height: 105 },
    ),
  ]
}

/** The home, going on to 200 widgets. */
const endless: Layout = {
  ...home,
  id: pageIds.endless,
  title: '长页面',
  widgets: [...home.widgets.slice(0, -1), ...Array.from({ length: 50 }, (_, index) => chapter(index)).flat()].slice(0, 200),
}

/** Pages that try what the engine bears. */
export const trials: Layout[] = [broken, empty, endless]
