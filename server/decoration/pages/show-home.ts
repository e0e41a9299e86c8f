/*
 * The home for shows, museums and films is one layout, read from top to bottom: three large slides
 * that lead to goods, a row of shortcuts by business type, then two lists with tabs. The shortcuts
 * are drawn up over the slides by a negative top and a higher layer. Both lists get their title
 * and tabs from the same helper, so a change there reaches both.
 */
import { BusinessType } from '../../../src/core/enums/business-type'
import { poster } from '../../storage/posters'
import { jump } from '../jump'
import { widget, type Layout } from '../layout'
import { pageIds } from '../page-ids'
import { card, grid, swiper } from '../widgets'

/**
 * Same size as swipSize in the first swiper; change them together.
 */
const hero = (picture: string, words: string, line: string) => poster(picture, words, line, '750x640')

/**
 * The topic comes first and the label second. Both are strings, so the compiler does not notice
 * when they are swapped.
 */
type Tab = readonly [topic: string, name: string]

/**
 * Builds tabBarProps: ['film-now', '正在热映'] becomes { id: 'film-now', name: '正在热映' }. showTitle is
 * a number but isShowTab a string, so keep the types. What is passed as more is spread last and
 * can add or replace settings, as the film list does with isShowAllBt.
 */
const head = (title: string, tabs: Tab[], more = {}) => ({
  title,
  showTitle: 1,
  isShowTab: '1',
  tabProps: { tabItems: tabs.map(([id, name]) => ({ id, name })), tabTitleProps: { type: '2', spacing: 20 }, fontSize: 14 },
  ...more,
})

/** Shows, museums and films as their operators put them together. */
export const showHome: Layout = {
  id: pageIds.showHome,
  title: '文娱演出',
  light: true,
  immersive: true,
  color: '#f5f7f8',
  widgets: [
    swiper(
      [
        [hero('stage-miao-dance-night', '今晚看什么', '西江晚场，88元起'), jump.goods('8001')],
        [hero('concert-meadow', '去草原上听歌', '三天，两个舞台'), jump.goods('8003')],
        [hero('museum-drum-morning', '银饰特展', '免费预约，每日讲解'), jump.goods('8301')],
      ],
      { swipSize: { width: 750, height: 640 } },
    ),
    grid(
      [
        ['电影', '/business/icon_movie.png', jump.module(BusinessType.Movie)],
        ['舞台演出', '/business/icon_show.png', jump.module(BusinessType.StagePerformance)],
        ['音乐节', '/business/icon_audio.png', jump.module(BusinessType.MusicFestival)],
        ['展览场馆', '/business/icon_image.png', jump.module(BusinessType.Exhibition)],
        ['休闲娱乐', '/business/icon_tea.png', jump.module(BusinessType.LeisureActivities)],
      ],
      { countPerLine: 5, itemFontSize: 12, itemFontWeight: 400 },
      { ...card, top: -28, padding: [16, 10, 14], layer: 2 },
    ),
    widget(
      'FilmShopwindow',
      {
        tabBarProps: head('影院热映', [['film-now', '正在热映'], ['film-soon', '即将上映']], { isShowAllBt: 1 }),
        goodsImgSize: { width: 208, height: 278 },
      },
      { ...card, padding: [4, 12, 14] },
    ),
    widget(
      'EnjoyGoodsList',
      { tabBarProps: head('近期好去处', [['show', '演出活动'], ['museum', '博物馆'], ['film', '电影'], ['hot-food', '看完吃点']]) },
      { top: 10, sides: 12, bottom: 24 },
    ),
  ],
}
