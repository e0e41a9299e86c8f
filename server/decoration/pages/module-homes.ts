import { HomePageType } from '../../../src/core/enums/decoration'
import { poster } from '../../storage/posters'
import type { Layout } from '../layout'
import { pageIds } from '../page-ids'
import { foodPages } from './food-home'
import { homestays, hotelHome } from './hotel-home'
import { goods, swiper, text, title } from '../widgets'

const moduleHome = (id: string, name: string, picture: string, words: string, line: string, topic: string, lead: string): Layout => ({
  id,
  title: name,
  color: '#f5f7f8',
  widgets: [
    swiper([[poster(picture, words, line)]], { swipSize: { width: 702, height: 280 } }, { sides: 12, top: 12 }),
    title(lead),
    goods(topic, 2, {}, { top: 0, bottom: 24 }),
  ],
})

/** What operators put into the homes of the modules. */
export const moduleHomes: Layout[] = [
  hotelHome,
  homestays,
  ...foodPages,
  moduleHome(pageIds.hikingHome, '山地徒步', 'fanjing-mountain-morning', '用脚认识贵州', '12条步道，走完有徽章', 'snow', '冬季路线'),
  {
    id: pageIds.outdoor,
    title: '户外',
    color: '#f5f7f8',
    widgets: [title('这个周末去走走'), text('路线难度以星级标注，出发前请看天气。'), goods('route', 1, {}, { top: 4, bottom: 24 })],
  },
]

/** Whose home which layout is. */
export const homes: Record<number, string> = {
  [HomePageType.Home]: pageIds.home,
  [HomePageType.Food]: pageIds.foodHome,
  [HomePageType.Hotel]: pageIds.hotelHome,
  [HomePageType.Entertainment]: pageIds.showHome,
  [HomePageType.Road]: pageIds.routeHome,
  [HomePageType.Trekla]: pageIds.hikingHome,
}
