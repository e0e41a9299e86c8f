/*
 * The winter page is one long layout in four sections, with tabs near the top that lead to them.
 * Each tab names the id of a section's title, such as toSpa, so the two must be changed together,
 * and in the same order if the tabs are to follow the page. Goods lists use their topic as id,
 * while the showcase without tabs gets its topic from the id gift in its look. The floating button
 * at the end leads to the coupon page.
 */
import { poster } from '../../storage/posters'
import { jump } from '../jump'
import type { Layout } from '../layout'
import { pageIds } from '../page-ids'
import { anchorTabs, card, floating, goods, more, rank, showcase, swiper, text, title } from '../widgets'

/**
 * As high as the 300 of the snow swiper but narrower than its 750, unlike the opening picture,
 * which has exactly the size of its slide.
 */
const wide = (picture: string, words: string, line: string) => poster(picture, words, line, '686x300')

/** The special page of the season. */
export const winter: Layout = {
  id: pageIds.winter,
  title: '冬游贵州',
  light: true,
  immersive: true,
  color: '#eef5f8',
  widgets: [
    swiper([[poster('jianhe-wenquan-snow', '雪落山里，人在汤里', '温泉、雪山、侗年和一锅酸汤', '750x720')]], {
      swipSize: { width: 750, height: 720 },
    }),
    anchorTabs(
      [
        ['泡温泉', 'toSpa'],
        ['看雪', 'toSnow'],
        ['过年', 'toNewYear'],
        ['吃热的', 'toFood'],
      ],
      { color: '#ffffff', layer: 10 },
    ),

    title('泡温泉', { id: 'toSpa' }),
    text('石阡的池子有四百年，剑河的泉带硫磺味，都能看雪。'),
    goods('spa', 2, {}, { top: 6 }),

    title('看雪', { id: 'toSnow' }),
    text('雪后第二天上午去梵净山，云海最多。想滑雪，去乌蒙。'),
    swiper(
      [
        [wide('fanjing-summit-snow', '梵净山赏雪 3日', '含索道和一晚温泉，880元'), jump.goods('4002')],
        [wide('terraces-snow', '乌蒙滑雪 2小时', '含雪具，168元'), jump.goods('1012')],
        [wide('balinghe-bridge-snow', '雪后自驾看大桥', '4天3晚，960元'), jump.goods('4004')],
      ],
      { swipType: 1, swipSize: { width: 750, height: 300 } },
      { top: 12 },
    ),
    text('上山带防滑鞋，冰爪在索道上站免费借。', { top: 10 }),
    more('冬天上梵净山，带什么 ›', jump.article('1851170415020490755'), { top: 6, align: 'left', ink: '#0b7c5c' }),

    title('过年', { id: 'toNewYear' }),
    text('腊月里到侗寨，杀年猪，吃长桌宴，跟着踩歌堂。'),
    goods('new-year', 2, {}, { top: 6 }),
    showcase([], { title: '年货带回家' }, { ...card, id: 'gift', top: 12, padding: [14, 12, 14] }),

    title('吃热的', { id: 'toFood' }),
    text('贵州人过冬靠三样：酸汤、羊肉粉、豆米火锅。'),
    goods('hot-food', 1, {}, { top: 6 }),
    rank([['food', '冬天最热的一锅'], ['breakfast', '早上第一碗']], { title: '暖胃榜', subTitle: '本周订得最多' }, { ...card, top: 12, padding: [14, 0, 14] }),
    text('价格以下单时为准', { top: 24, bottom: 24, size: 12, ink: '#676e7c', align: 'center' }),

    floating('/tabbar/reservation.gif', jump.page(pageIds.coupons), { postiton: 'right', rightOffsetTop: 420, width: 112, height: 112 }),
  ],
}
