/*
 * Two page layouts for places to stay are built here as plain data when the module loads. The
 * hotel home goes from a large picture through a search box, city areas and a grid of rooms to
 * tabs and a waterfall of goods. Its second swiper leads to the homestay page by putting that
 * page's id into a link, so both layouts and the link depend on the same entry of pageIds. Widgets
 * without a builder in widgets.ts are made with widget() directly.
 */
import { stored } from '../../lib/stored'
import { poster } from '../../storage/posters'
import { jump } from '../jump'
import { widget, type Layout } from '../layout'
import { pageIds } from '../page-ids'
import { card, grid, swiper, title } from '../widgets'

/**
 * With one argument the key is also the label, so tag('温泉') gives 温泉 for both. Pass two when they
 * differ: tag('hot', '限时套餐') keeps the key hot and shows the other words.
 */
const tag = (tagKey: string, tagName = tagKey) => ({ tagKey, tagName, enable: true })

/** Hotels and homestays as their operators put them together. */
export const hotelHome: Layout = {
  id: pageIds.hotelHome,
  title: '酒店民宿',
  immersive: true,
  light: true,
  color: '#f5f7f8',
  widgets: [
    swiper([[poster('hotel-night-mountain', '住进山里', '推窗见瀑布，下楼泡温泉', '750x560')]], { swipSize: { width: 750, height: 560 } }),
    widget(
      'SearchArea',
      {
        tabType: 1,
        tabTitleProps: { type: '1' },
        tabItems: [
          { name: '酒店专区', searchType: 2, tabTags: [tag('温泉'), tag('江景'), tag('hot', '限时套餐')] },
          { name: '严选民宿', searchType: 3, tabTags: [tag('西江'), tag('田间')] },
        ],
      },
      { top: -60, sides: 12, layer: 2 },
    ),
    title('城市商圈'),
    widget('CityBusinessCircle', {}, { sides: 12, top: 8 }),
    {
      ...grid(
        ['黄果树 2001', '梵净山 2002', '甲秀楼 2003', '小七孔 2004', '西江 3001', '肇兴 3002', '万峰林 3003', '镇远 3004', '瀑布房 2001', '火塘 3002'].map((entry) => {
          // Each entry is a name and a goods id with one space between: '黄果树 2001' becomes the
          // caption 黄果树, the picture name hotel-黄果树 and a jump to goods 2001. A space inside a
          // name would push the id out of second place. The empty defaults only apply when a part
          // is absent.
          const [name = '', id = ''] = entry.split(' ')
          return [name, `hotel-${name}`, jump.goods(id)]
        }),
        { countPerLine: 4, xSpace: 8, ySpace: 8, showMoreButton: true, title: '推窗见风景' },
        { ...card, padding: [14, 10, 4] },
      ),
      name: 'HotelGrid',
    },
    widget(
      'HotStay',
      {
        title: '热门入住地',
        displayLocation: 2,
        displayLines: 0,
        tabTitleProps: { type: '2', spacing: 24 },
        activityList: [['hot', '限时套餐'], ['雷山', '西江'], ['贵阳', '贵阳'], ['荔波', '荔波']].map(([id, name]) => ({ id, name })),
      },
      { ...card, padding: [4, 12, 8] },
    ),
    swiper(
      [[poster('homestay-xijiang-night', '严选民宿', '房东带你看'), jump.link(`/sub/hotel/pages/index/special?id=${pageIds.homestays}`)]],
      { swipSize: { width: 702, height: 280 } },
      { top: 10, sides: 12 },
    ),
    title('住客都在收藏'),
    widget('HotelWaterfall', { showTitle: 2 }, { sides: 12, bottom: 90 }),
  ],
}

/** A special page of the same area. */
export const homestays: Layout = {
  id: pageIds.homestays,
  title: '严选民宿',
  color: '#f5f7f8',
  widgets: [
    widget(
      'HotelVideo',
      {
        displayLocation: 2,
        title: '房东带你看',
        videoList: ['homestay-xijiang-night', 'homestay-zhaoxing', 'inn-zhenyuan-river'].map((name) => ({
          coverUrl: stored(`/cover/${name}.jpg`),
          videoUrls: [{ fileUrl: stored(`/enjoy/film/${name}.mp4`) }],
        })),
      },
      { top: 8 },
    ),
    widget(
      'HomestayWaterfall',
      { title: '住进寨子里', tabTitleProps: { type: '2', spacing: 24 }, tabList: [['homestay', '推荐'], ['hotel', '也看看酒店']].map(([id, name]) => ({ id, name })) },
      { top: 10, sides: 12, bottom: 24 },
    ),
  ],
}
