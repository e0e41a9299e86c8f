/*
 * Lays out three food pages: a home, a night market and a breakfast page. The home links to the
 * other two with the page type Food, and the night market nests the breakfast page again as a tab,
 * so the ids have to stay in step with the pages defined here. Goods in the boards are copied out
 * of the selection when the module loads, while the shop lists are left empty and carry just a
 * sort rule.
 */
import { RenovationPageType } from '../../../src/core/enums/decoration'
import { stored } from '../../lib/stored'
import { poster } from '../../storage/posters'
import { selection } from '../goods'
import { jump } from '../jump'
import { widget, type Layout } from '../layout'
import { pageIds } from '../page-ids'
import { card, grid, pageTabs, swiper, title } from '../widgets'

/**
 * Gives the three slides of the picture and text swiper one poster size, 514x440. The slides stand
 * in a frame of 702x360, so the size here is the picture's own and not that of the swiper.
 */
const upright = (picture: string, words: string, line: string) => poster(picture, words, line, '514x440')

/** As operators leave it in a board; the service knows the present prices. */
const ranked = (topic: string) =>
  selection(topic).map(({ spuId, bizType, goodsName, coverUrl, minPrice, extInfo }) => ({ spuId, bizType, goodsName, coverUrl, minPrice, extInfo }))

/**
 * An entry for a board tab of type '3', which holds written tips instead of goods. The picture is
 * named without folder or ending: greens-bacon becomes /decoration/greens-bacon.jpg before stored
 * turns it into its final form. The article is an id and must exist among the articles, or the
 * link leads nowhere.
 */
const sketch = (name: string, reason: string, picture: string, article: string) => ({
  name,
  reason,
  imgUrl: stored(`/decoration/${picture}.jpg`),
  jumpTypeData: jump.article(article),
})

/**
 * One object used twice, as the last tab of the home's board and as the single tab of the
 * breakfast page, so a change here shows on both. Its goods come from selection without the
 * fallback that goodsFor has: a topic that matches nothing leaves the tab empty instead of filling
 * it with everything.
 */
const breakfast = { id: 'breakfast', name: '早餐榜', tabType: '1', tabData: ranked('breakfast') }

/**
 * Spread into the props of the food circle swiper. Just the background of the selected tab is type
 * '2' and brings a colour; the other three are type '1' and name none.
 */
const circleColours = { tabSelectBgColor: { type: '2', textColor: '#c2410c' }, tabNormalBgColor: { type: '1' }, tabSelectColor: { type: '1' }, tabNormalColor: { type: '1' } }

/** Food as its operators put it together. */
export const foodPages: Layout[] = [
  {
    id: pageIds.foodHome,
    title: '贵州美食',
    immersive: true,
    color: '#f7f5f2',
    widgets: [
      widget(
        'PictureTextSwiper',
        {
          swipData: [
            { id: '1', coverUrl: upright('suantang-fish', '先来一锅酸汤', '凯里人从小吃到大'), jumpData: jump.goods('6001') },
            { id: '2', coverUrl: upright('noodle-lamb', '羊肉粉的早上', '九点前要排队'), jumpData: jump.page(pageIds.foodBreakfast, RenovationPageType.Food) },
            { id: '3', coverUrl: upright('hotpot-bean', '豆米火锅', '煮到起沙才算好'), jumpData: jump.goods('6003') },
          ],
          swipSize: { width: 702, height: 360 },
        },
        { sides: 12, top: 100 },
      ),
      grid(
        [
          ['夜市', 'food-night-lantern', jump.page(pageIds.foodNight, RenovationPageType.Food)],
          ['早餐', 'noodle-changwang', jump.page(pageIds.foodBreakfast, RenovationPageType.Food)],
          ['攻略', 'greens-bacon', jump.link('/sub/food/pages/guide/index')],
          ['换个城市', 'map-guizhou', jump.link('/sub/food/pages/select-area/index')],
        ],
        { countPerLine: 4 },
        { ...card, padding: [14, 10, 12] },
      ),
      title('美食圈'),
      widget(
        'FoodCircleSwiper',
        {
          tabTitleProps: { type: '2', spacing: 16 },
          tabItems: [{ id: 'circle-guiyang', name: '贵阳' }, { id: 'circle-zunyi', name: '遵义' }],
          interval: 4,
          swipSize: { width: 702, height: 360 },
          itemPadding: '200rpx',
          ...circleColours,
        },
        { sides: 12, top: 8 },
      ),
      title('吃货榜单'),
      widget(
        'FoodRank',
        {
          tabTitleProps: { type: '1', spacing: 8 },
          tabItems: [
            { id: 'food', name: '套餐榜', tabType: '1', tabData: ranked('food') },
            { id: 'shops', name: '门店榜', tabType: '2', tabData: Array.from({ length: 8 }, () => ({})) },
            {
              id: 'sketches',
              name: '一定要试',
              tabType: '3',
              tabData: [
                sketch('折耳根', '凉拌、蘸水、炒腊肉，吃过三次就离不开了', 'greens-bacon', '1851170415020490754'),
                sketch('木姜子', '酸汤里那一点柠檬香', 'suantang-fish', '1851170415020490755'),
              ],
            },
            breakfast,
          ],
        },
        { sides: 12, top: 8, height: 420 },
      ),
      title('附近好店'),
      widget('FoodShopList', { shopList: [], sortRule: 1 }, { sides: 12, top: 8, bottom: 90, height: 900 }),
    ],
  },
  {
    id: pageIds.foodNight,
    title: '贵州夜市',
    color: '#f7f5f2',
    widgets: [
      swiper([[poster('food-night-lantern', '夜里也好吃', '从烤鱼吃到冰粉')]], { swipSize: { width: 702, height: 280 } }, { sides: 12, top: 12 }),
      widget(
        'ArticleSwiper',
        {
          interval: 4,
          itemPadding: '',
          swipSize: { width: 702, height: 320 },
          swipData: ['1851170415020490754', '1851170415020490755'].map((articleId, at) => ({
            coverUrl: stored(`/decoration/${['food-night-lantern', 'hotpot-bean'][at] ?? ''}.jpg`),
            articleData: { articleId, articleName: ['三天吃遍贵阳', '下雪天吃什么'][at], articleAbstract: '跟着本地人走' },
          })),
        },
        { sides: 12, top: 12 },
      ),
      // Its pages hold food again.
      pageTabs([['早餐', pageIds.foodBreakfast], ['还没开张', pageIds.empty]], {}, { top: 8 }),
    ],
  },
  {
    id: pageIds.foodBreakfast,
    title: '贵州早餐',
    color: '#f7f5f2',
    widgets: [
      widget('FoodRank', { tabTitleProps: { type: '1' }, tabItems: [breakfast] }, { sides: 12, top: 12 }),
      widget('FoodShopList', { shopList: [], sortRule: 2 }, { sides: 12, top: 12, bottom: 24 }),
    ],
  },
]
