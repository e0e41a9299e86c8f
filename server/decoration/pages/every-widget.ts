/*
 * Builds one long page that shows the widgets side by side in differing settings, put together
 * once when the module loads. The order of the widgets array is the order on the page. A caption
 * and its widgets come as one array, so such groups are spread into the list, and variants that
 * differ in one setting are made by flatMap over its values. The anchor tabs at the top point to
 * title widgets by id, and the tags point to the waterfalls in the same way, so an id has to be
 * changed in both places.
 */
import { BusinessType } from '../../../src/core/enums/business-type'
import type { WidgetSchema } from '../../../src/components/decoration-engine/model'
import { stored } from '../../lib/stored'
import { poster } from '../../storage/posters'
import { jump } from '../jump'
import { widget, type Layout, type Look } from '../layout'
import { pageIds } from '../page-ids'
import * as make from '../widgets'

/**
 * Taken out of make because it is a set of look values to spread, not a function that makes a
 * widget. Keys written after the spread win, which is how the notice and the panel below set a
 * padding of their own.
 */
const { card } = make

/**
 * Pairs of a picture and where it leads, shared by the swipers, the combined swiper, the picture
 * events and the swiper inside a waterfall tab. The order matters: the first pair serves as the
 * single-picture example, and in the picture events its image is the one that carries activity
 * 5011. Since as const makes the list readonly, the swipers are given a fresh copy with
 * [...banners]. The picture events take just the image and drop the jump.
 */
const banners = [
  [poster('huangguoshu-falls', '黄果树瀑布', '商品'), jump.goods('1001')],
  [poster('xijiang-miao-night', '冬游贵州', '装修页'), jump.page(pageIds.winter)],
  [poster('fanjing-summit', '梵净山带什么', '文章'), jump.article('1851170415020490755')],
  [poster('road-mountain', '西江线路', '搜索'), jump.routes('西江')],
] as const

/**
 * Twelve cells, enough to fill more than the rows being shown: with four to a line, two rows hold
 * eight and leave four over, while six to a line makes exactly two full rows. The second entry
 * joins name and position, from 瀑布-0 to 雪山-11, so no two cells share it. They lead to the same
 * module, as the grid's look is what matters here.
 */
const cells = ['瀑布', '溶洞', '梯田', '鼓楼', '古镇', '花田', '茶园', '银杏', '大桥', '天眼', '温泉', '雪山'].map(
  (name, index) => [name, `${name}-${index}`, jump.module(BusinessType.Scenic)] as const,
)

/**
 * The waterfall with id labelled gets the three of them. The one with id tabbed gets the first
 * two, 亲子 and 冬天, and these belong to its tab winter alone, through subComId. That tab id is
 * separate from the showcase further up, which has winter as its widget id to choose its goods. A
 * widget id may stand once on a page, so winter is taken for other widgets here.
 */
const labels = [
  { id: 'family', name: '亲子' },
  { id: 'winter', name: '冬天' },
  { id: 'drive', name: '自驾' },
]

/** A caption over each setting. */
const shown = (caption: string, ...widgets: WidgetSchema[]) => [make.text(caption, { top: 20, size: 12, ink: '#0b7c5c' }), ...widgets]

/**
 * Holds no id on purpose of use: the look goes to many widgets, and an id in it would be repeated
 * on them. Where one is needed it is added at the call, as in { ...inset, id: 'labelled' }; the
 * others are numbered by widget.
 */
const inset: Look = { sides: 12, top: 8 }
/**
 * Top and padding stand after the spread so that they replace whatever card sets. commonProps
 * reads the three padding numbers as top, both sides and bottom, so the content keeps 12 px from
 * the edge all round.
 */
const panel: Look = { ...card, top: 8, padding: [12, 12, 12] }
/**
 * A tab colour of its own: type '2' comes together with a textColor. The hot recommendations and
 * the page tabs take it as tabSelectColor, so both show the same colour on the selected tab.
 */
const own = { type: '2', textColor: '#d9446c' }

/** Each kind of widget in the settings that change its look. */
export const everyWidget: Layout = {
  id: pageIds.everyWidget,
  title: '全部组件',
  color: '#f5f7f8',
  tags: [{ comId: 'labelled', tags: labels }, { comId: 'tabbed', subComId: 'winter', tags: labels.slice(0, 2) }],
  widgets: [
    make.anchorTabs([['轮播', 'atSwiper'], ['栅格', 'atGrid'], ['商品', 'atGoods'], ['券包', 'atCoupons'], ['瀑布流', 'atWaterfall']], { color: '#ffffff' }),
    make.title('标题 Title', { id: 'atTitle' }),
    make.text('正文 TextArea，可以有\n第二行。'),
    make.more('文本导航 NavText ›', jump.link('/pages/mine/index'), { top: 8, align: 'left' }),
    make.notice({ ...card, padding: [0, 10, 0] }),

    make.title('轮播 Swiper', { id: 'atSwiper' }),
    ...shown('滑动', make.swiper([...banners], { swipSize: { width: 702, height: 280 } }, inset)),
    ...shown('淡入淡出', make.swiper([...banners], { animationType: 'fade', swipSize: { width: 702, height: 280 } }, inset)),
    ...shown('两侧露出', make.swiper([...banners], { swipType: 1, swipSize: { width: 750, height: 280 } }, { top: 8 })),
    ...shown('右侧露出，不自动播放', make.swiper([...banners], { swipType: 2, isStatic: true, swipSize: { width: 750, height: 280 } }, { top: 8 })),
    ...shown('缩略图', make.swiper([...banners], { swipType: 3, swipSize: { width: 702, height: 280 } }, inset)),
    ...shown('一张图', make.swiper([banners[0]], { swipSize: { width: 702, height: 200 } }, inset)),
    ...[0, 1].flatMap((combineType) =>
      shown(
        combineType ? '组合轮播 SwiperCombine，图在左' : '组合轮播 SwiperCombine，图在右',
        widget(
          'SwiperCombine',
          {
            combineType,
            leftRightSpace: 16,
            combineSize: { width: 702, height: 300 },
            animationType: combineType ? 'fade' : 'slide',
            swipData: banners.map(([coverUrl, jumpData]) => ({ coverUrl, jumpData })),
            imgData: { coverUrl: poster('wenquan-snow', '泡温泉', '98元起', '300x300'), jumpData: jump.page(pageIds.winter) },
          },
          inset,
        ),
      ),
    ),

    make.title('栅格 Grid', { id: 'atGrid' }),
    ...shown('一行，更多按钮', make.grid(cells, { showMoreButton: true, showTitleSetting: true, title: '去哪儿玩' }, panel)),
    ...shown('两行，四列，文字在图内', make.grid(cells, { arrangeModel: 2, countPerLine: 4, textModel: 1, itemTextColor: '#ffffff', itemFontSize: 12 }, panel)),
    ...shown('全部展开，无文字', make.grid(cells, { arrangeModel: 1, countPerLine: 6, textModel: 2 }, panel)),

    make.title('活动图片 PictureEvent'),
    ...[0, 1].flatMap((arrangeModel) =>
      shown(
        arrangeModel ? '全部展开' : '一行，左右滑动',
        make.pictureEvent(
          banners.map(([image], index) => [image, index === 0 ? '5011' : undefined]),
          { countPerLine: 2, imgHeight: 78, arrangeModel },
          inset,
        ),
      ),
    ),
    ...shown(
      '按日期换图',
      widget(
        'PictureEvent',
        {
          countPerLine: 1,
          imgHeight: 120,
          list: [
            {
              iconUrl: stored('/decoration/lake.jpg'),
              handoffByDate: 1,
              iconUrlList: [
                { date: '', url: poster('lake', '平时', '没有日期') },
                { date: '2025-12-01', url: poster('lake-snow', '12月以后', '按日期更换') },
              ],
            },
          ],
        },
        inset,
      ),
    ),

    make.title('商品 commodity', { id: 'atGoods' }),
    ...([1, 2, 3] as const).flatMap((perRow) =>
      shown(`每行${perRow}个`, make.goods(['snow', 'spa', 'breakfast'][perRow - 1] ?? '', perRow, { showTitle: 1, title: '当季推荐' }, { top: 8 })),
    ),
    ...shown('热门推荐 HotRecommend', make.hotRecommend([['scenic', '景区'], ['stay', '住宿'], ['route', '线路']], { title: '大家都在订', tabSelectColor: own }, { ...inset, color: '#f5f7f8' })),
    ...shown('商品橱窗 ProductShowcase，一行', make.showcase([['scenic', '景区'], ['food', '美食']], { title: '好价', isShowAllBtn: true }, panel)),
    ...shown('两行，无标签', make.showcase([], { title: '冬天', multilineSetting: 2 }, { ...panel, id: 'winter' })),
    ...shown('排行榜 Rank', make.rank([['snow', '看雪'], ['spa', '温泉'], ['food', '美食']], { title: '贵州榜', subTitle: '每周更新' }, panel)),
    ...shown('排行榜，图片标签', make.rank([['snow', '看雪'], ['spa', '温泉'], ['food', '美食']], { title: '贵州榜', displayStyle: 'tab' }, panel)),

    make.title('券包 CouponWallet', { id: 'atCoupons' }),
    ...shown('有标签', make.couponWallet([['coupon-scenic', '景区'], ['coupon-stay', '住宿'], ['coupon-all', '全场']], {}, panel)),
    ...shown('两行，无标签', make.couponWallet([], { multilineSetting: 2, showTitle: 1, title: '全部券' }, panel)),

    make.title('实名校验 RealName'),
    widget(
      'RealName',
      {
        width: 702,
        height: 200,
        unverifiedImg: poster('people-miao', '完成实名，领专属券', '去认证', '702x200'),
        verifiedImg: poster('lake-morning', '已实名', '去领券', '702x200'),
        jumpData: jump.page(pageIds.coupons),
      },
      inset,
    ),
    make.title('项目库 ProjectLibrary'),
    widget('ProjectLibrary', { year: '2026' }, { ...inset, height: 400 }),

    make.title('页面标签 PageTabs'),
    make.pageTabs([['贵阳', pageIds.guiyang], ['安顺', pageIds.anshun]], { topUp: false, tabSelectColor: own }, { top: 8 }),
    make.title('滑动标签 SwiperTabs'),
    make.swiperTabs([['贵阳', pageIds.guiyang], ['黔东南', pageIds.kaili]], { topUp: false, tabAutoSwitch: { type: 1, interval: 5 } }, { top: 8 }),

    make.title('瀑布流 Strategy', { id: 'atWaterfall' }),
    ...shown('攻略，标签筛选', make.waterfall('stories', { labelUse: true, showTitle: 1, title: '大家怎么玩' }, { ...inset, id: 'labelled' })),
    ...shown(
      '分页签，有轮播',
      make.waterfall(
        'goods',
        {
          tabTitleProps: { use: true, type: '1' },
          tabList: [
            { id: 'scenic', name: '景区', type: 2, swipSetting: { swipUse: true, swipHeight: 200, interval: 3, swipData: banners.map(([coverUrl, jumpData]) => ({ coverUrl, jumpData })) } },
            { id: 'winter', name: '攻略', type: 1, labelUse: true },
          ],
        },
        { ...inset, id: 'tabbed' },
      ),
    ),
    make.floating('/tabbar/reservation.gif', jump.page(pageIds.coupons), { rightOffsetTop: 360, postiton: 'right' }),
    widget('PopView', {
      popData: {
        id: 'sample',
        bgImageUrl: poster('wenquan-snow', '冬天来泡汤', '点图看看', '670x670'),
        popupFrequency: 1,
        popupTargetType: 1,
        availableStartTime: '2025-01-01 00:00:00',
        availableEndTime: '2099-12-31 23:59:59',
        jumpType: 'decoration_jump_decoration_page',
        jumpTarget: JSON.stringify({ id: pageIds.winter }),
      },
    }),
    widget('PopRaffle'),
  ],
}
