/*
 * Two route pages are described here: the home with departures, shortcuts and a waterfall, and the
 * page where a visitor asks for a private trip. The third shortcut of the home leads to the second
 * page through the shared page id. Both draw their films from one list, built once, which the home
 * shows whole and the wish page shows in two overlapping parts.
 */
import { poster } from '../../storage/posters'
import { stored } from '../../lib/stored'
import { jump } from '../jump'
import { widget, type Layout } from '../layout'
import { pageIds } from '../page-ids'
import { card, grid } from '../widgets'

/**
 * As high as the 440 of the swiper that shows it, but narrower than its width of 702.
 */
const upright = (picture: string, words: string, line: string) => poster(picture, words, line, '514x440')

/**
 * One name serves both files: 'fanjing-snow-mountain' gives /cover/fanjing-snow-mountain.jpg and
 * /enjoy/film/fanjing-snow-mountain.mp4. A new name therefore needs a picture and a film.
 */
const video = (picture: string) => ({
  coverUrl: stored(`/cover/${picture}.jpg`),
  videoUrls: [{ fileUrl: stored(`/enjoy/film/${picture}.mp4`) }],
})
/**
 * The order counts, because the wish page cuts this list by position. slice(0, 3) takes the first
 * three and slice(2) the third to the fifth, so zhaoxing-dong-lantern appears in both of its
 * widgets.
 */
const videos = ['route-road-huangguoshu', 'fanjing-snow-mountain', 'zhaoxing-dong-lantern', 'balinghe-bridge-road', 'tianyan-telescope-star'].map(video)

/**
 * Begins with a slash, so grid passes it to stored() unchanged instead of treating it as the name
 * of a decoration picture.
 */
const icon = (name: string) => `/road/images/custom-trip-icon-${name}.png` as const

/** Routes as their operators put them together, and the wish for one's own. */
export const routePages: Layout[] = [
  {
    id: pageIds.routeHome,
    title: '旅游线路',
    color: '#f5f7f8',
    widgets: [
      widget(
        'PictureTextSwiper',
        {
          swipData: [
            { id: '1', coverUrl: upright('road-mountain-autumn', '小团出发', '12人以内，不进购物店'), jumpData: jump.goods('4001') },
            { id: '2', coverUrl: upright('fanjing-snow-mountain', '上山赏雪', '含一晚温泉'), jumpData: jump.goods('4002') },
            { id: '3', coverUrl: upright('zhaoxing-dong-lantern', '侗寨过年', '吃长桌宴'), jumpData: jump.goods('4003') },
            { id: '4', coverUrl: upright('balinghe-bridge-road', '桥梁自驾', '四座世界级大桥'), jumpData: jump.goods('4004') },
          ],
          swipSize: { width: 702, height: 440 },
        },
        { sides: 12, top: 8 },
      ),
      grid(
        [
          ['全部线路', '/business/icon_route.png', jump.link('/sub/road/pages/index/index')],
          ['目的地', '/business/icon_scenic.png', jump.link('/sub/road/pages/destination/index')],
          ['私人定制', icon('professional-custom'), jump.page(pageIds.routeWish, 4)],
          ['西江线路', '/business/icon_image.png', jump.routes('西江')],
        ],
        { countPerLine: 4, itemFontSize: 12, itemFontWeight: 400 },
        { ...card, padding: [16, 10, 14] },
      ),
      widget('HotelVideo', { displayLocation: 0, title: '先看一眼', videoList: videos }, { top: 10 }),
      widget(
        'RouteWaterfall',
        { title: '本周出发', tabList: [{ id: 'route', name: '全部' }, { id: 'snow', name: '赏雪' }, { id: 'old-towns', name: '古城' }], tabTitleProps: { type: '2', spacing: 20 } },
        { sides: 12, top: 10, bottom: 80, color: '#f5f7f8' },
      ),
    ],
  },
  {
    id: pageIds.routeWish,
    title: '私人定制',
    color: '#f5f7f8',
    widgets: [
      widget('HotelVideo', { displayLocation: 1, title: '他们这样走', videoList: videos.slice(0, 3) }),
      widget('HotelVideo', { displayLocation: 2, title: '一路风景', videoList: videos.slice(2) }),
      widget('PrivateCustom', {}),
    ],
  },
]
