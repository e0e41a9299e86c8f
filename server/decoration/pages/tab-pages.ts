/*
 * Pages that hold other pages are put together here. The city page has a tab for each of three
 * city layouts, and the theme page has tabs for family trips, old towns and the city page itself,
 * which gives tabs inside tabs. Parents name their children only by page id, so a child must be in
 * the exported list under that same id. The three city pages share one builder and differ in
 * words, pictures and goods.
 */
import { poster } from '../../storage/posters'
import { jump } from '../jump'
import type { Layout } from '../layout'
import { pageIds } from '../page-ids'
import { goods, grid, pageTabs, swiper, swiperTabs, text, title, waterfall } from '../widgets'

/**
 * The same constants serve as the ids of layouts and as the targets of tabs, which keeps the two
 * in step.
 */
const { cities, themes, guiyang, anshun, kaili, family, oldTowns } = pageIds

/**
 * Square posters for the cells of a city grid. The words are drawn into the picture, and the
 * caption of the cell repeats the name.
 */
const sight = (picture: string, words: string, line: string) => poster(picture, words, line, '300x300')

/**
 * The topic both selects the goods and becomes the id of their widget, and it need not resemble
 * the page: 黔东南 uses 'liping'. The type of sights is taken from grid because widgets.ts does not
 * export its cell type. Three sights fill the one line that countPerLine allows; a fourth would
 * begin another.
 */
const city = (id: string, name: string, topic: string, slogan: string, picture: string, sights: Parameters<typeof grid>[0]): Layout => ({
  id,
  title: name,
  widgets: [
    swiper([[poster(picture, name, slogan)]], { swipSize: { width: 702, height: 280 } }, { sides: 12, top: 12 }),
    grid(sights, { countPerLine: 3, textModel: 2, arrangeModel: 1 }, { sides: 12, top: 8 }),
    title('本地好价'),
    goods(topic, 2, {}, { top: 0, bottom: 24 }),
  ],
})

/** Nested pages side by side, and nested pages that hold tabs again. */
export const tabPages: Layout[] = [
  {
    id: cities,
    title: '按城市玩',
    color: '#f5f7f8',
    widgets: [
      swiperTabs(
        [
          ['贵阳', guiyang],
          ['安顺', anshun],
          ['黔东南', kaili],
        ],
        { fontSize: 16 },
        { color: '#f5f7f8', layer: 10 },
      ),
    ],
  },
  city(guiyang, '贵阳', 'guiyang', '甲秀楼下吹风，青岩城里吃粉', 'guiyang-miao-night', [
    ['青岩古镇', sight('qingyan-ancient', '青岩古镇', '10元'), jump.goods('1007')],
    ['息烽温泉', sight('xifeng-wenquan-night', '息烽温泉', '128元'), jump.goods('1014')],
    ['肠旺面', sight('noodle-changwang', '肠旺面', '18元'), jump.goods('6006')],
  ]),
  city(anshun, '安顺', 'anshun', '黄果树的水声，三里外就听见', 'anshun-huangguoshu-falls', [
    ['黄果树', sight('huangguoshu-falls', '黄果树', '150元'), jump.goods('1001')],
    ['龙宫', sight('longgong-cave', '龙宫', '120元'), jump.goods('1003')],
    ['坝陵河', sight('balinghe-bridge', '坝陵河', '自驾4日'), jump.goods('4004')],
  ]),
  city(kaili, '黔东南', 'liping', '千户苗寨的灯，侗寨鼓楼的歌', 'zhaoxing-drum-tower-dusk', [
    ['西江', sight('xijiang-miao-night', '西江', '90元'), jump.goods('1002')],
    ['肇兴', sight('zhaoxing-drum', '肇兴', '80元'), jump.goods('1011')],
    ['镇远', sight('zhenyuan-river-lantern', '镇远', '60元'), jump.goods('1006')],
  ]),
  {
    id: themes,
    title: '按主题玩',
    color: '#f5f7f8',
    widgets: [
      swiper([[poster('guizhou-mountain-lake', '这次想怎么玩', '选一个主题，直接出发', '750x360')]], { swipSize: { width: 750, height: 360 } }),
      pageTabs(
        [
          ['带孩子', family],
          ['逛古镇', oldTowns],
          ['按城市', cities],
        ],
        { fontSize: 16 },
        { color: '#f5f7f8', layer: 10 },
      ),
    ],
  },
  {
    id: family,
    title: '带孩子',
    widgets: [
      text('少走路，有得玩，天黑前能回酒店。', { top: 12 }),
      waterfall('stories', {}, { id: 'family', sides: 12, top: 10 }),
    ],
  },
  {
    id: oldTowns,
    title: '逛古镇',
    widgets: [
      text('傍晚到，住一晚。第二天早上八点前，街上没有别人。', { top: 12 }),
      goods('old-towns', 2, {}, { top: 0, bottom: 24 }),
    ],
  },
]
