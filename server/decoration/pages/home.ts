/*
 * Describes the home page from top to bottom: large pictures, a grid of entrances, a notice,
 * winter ideas, coupons to claim and, last, tabs that nest four other pages. The three helpers fix
 * a poster size for one section each, and the rest is data for the widget makers. Goods, pages and
 * coupons are named by id and must exist elsewhere in the sample data.
 */
import { BusinessType } from '../../../src/core/enums/business-type'
import { poster } from '../../storage/posters'
import { jump } from '../jump'
import type { Layout } from '../layout'
import { pageIds } from '../page-ids'
import { card, grid, more, notice, pageTabs, pictureEvent, swiper, title } from '../widgets'

/**
 * The size equals the swipSize of the first swiper, so a change to one needs the other.
 */
const hero = (picture: string, words: string, line: string) => poster(picture, words, line, '750x640')
/**
 * For the winter grid, three to a line. That grid has textModel 2, the setting for cells without
 * text, so the words have to be part of the picture.
 */
const square = (picture: string, words: string, line: string) => poster(picture, words, line, '300x300')
/**
 * The picture is paired with the id of a coupon activity, such as 5011, instead of a jump.
 */
const coupon = (picture: string, words: string, line: string) => poster(picture, words, line, '432x216')

/**
 * Layers and margins work together here. The grid's top of -28 pulls its card up over the large
 * pictures, and layer 2 keeps it in front of them; the tabs at the end have layer 10 and so stand
 * above the card. White status bar text fits because the pictures begin at the very top, without a
 * margin. The tabs come last since the pages nested in them end in a waterfall of goods.
 */
export const home: Layout = {
  id: pageIds.home,
  title: '首页',
  light: true,
  color: '#f5f7f8',
  widgets: [
    swiper(
      [
        [hero('fanjing-summit-snow', '梵净山下雪了', '索道上山，半小时到云海'), jump.goods('1004')],
        [hero('huangguoshu-falls', '走进水帘洞', '黄果树瀑布，150元起'), jump.goods('1001')],
        [hero('xijiang-miao-lantern-night', '千户灯火', '在西江住一晚'), jump.goods('3001')],
        [hero('xiaoqikong-river-morning', '冬天也绿的水', '荔波小七孔，110元起'), jump.goods('1005')],
      ],
      { swipSize: { width: 750, height: 640 } },
    ),
    grid(
      [
        ['景区门票', '/business/icon_ticket.png', jump.module(BusinessType.Scenic)],
        ['酒店民宿', '/business/icon_hotel.png', jump.module(BusinessType.HotelAndHomestay)],
        ['旅游线路', '/business/icon_route.png', jump.module(BusinessType.Route)],
        ['贵州美食', '/business/icon_food.png', jump.module(BusinessType.Foods)],
        ['包车出行', '/business/icon_car.png', jump.module(BusinessType.Travel)],
        ['演出展览', '/business/icon_show.png', jump.module(BusinessType.Entertainment)],
        ['贵州特产', '/business/icon_shopping.png', jump.module(BusinessType.Bazmoqu)],
        ['游玩攻略', '/business/icon_strategy.png', jump.module(BusinessType.Strategy)],
        ['智能行程', '/business/icon_map.png', jump.module(BusinessType.SmartRoute)],
        ['便民服务', '/business/icon_service.png', jump.module(BusinessType.Convenientervice)],
        ['找导游', '/business/icon_guide.png', jump.module(BusinessType.TourGuideService)],
        ['电影票', '/business/icon_movie.png', jump.module(BusinessType.Movie)],
        ['领优惠券', '/business/icon_coupon.png', jump.page(pageIds.coupons)],
        ['山地徒步', '/business/icon_footprint.png', jump.module(BusinessType.Trekla)],
        ['旅行新闻', '/business/icon_news.png', jump.module(BusinessType.News)],
      ],
      { arrangeModel: 2, xSpace: 14, ySpace: 8, itemFontSize: 12, itemFontWeight: 400 },
      { ...card, top: -28, padding: [16, 14, 2], layer: 2 },
    ),
    notice({ ...card, padding: [0, 10, 0] }),
    more('冬天，这样玩贵州 ›', jump.page(pageIds.winter), { top: 20, size: 18, weight: 600, ink: '#1f2329', align: 'left' }),
    grid(
      [
        ['泡温泉', square('wenquan-snow', '泡温泉', '98元起'), jump.page(pageIds.winter)],
        ['看雪山', square('fanjing-winter', '看雪山', '梵净山'), jump.goods('1004')],
        ['去滑雪', square('terraces-snow', '去滑雪', '含雪具168元'), jump.goods('1012')],
        ['过侗年', square('zhaoxing-lantern-night', '过侗年', '4天3晚'), jump.goods('4003')],
        ['酸汤鱼', square('suantang-fish', '酸汤鱼', '双人98元'), jump.goods('6001')],
        ['钻溶洞', square('zhijin-cave', '钻溶洞', '洞里16℃'), jump.goods('1008')],
      ],
      { countPerLine: 3, xSpace: 8, textModel: 2 },
      { top: 10, sides: 12 },
    ),
    title('先领券，再出发'),
    pictureEvent(
      [
        [coupon('xiaoqikong-river-morning', '全场减10元', '满80元可用'), '5011'],
        [coupon('zhaoxing-drum-dusk', '实名减12元', '认证后可领'), '5010'],
      ],
      { countPerLine: 2, imgHeight: 78, xSpace: 8 },
      { top: 10, sides: 12 },
    ),
    pageTabs(
      [
        ['景区', pageIds.homeScenic],
        ['线路', pageIds.homeRoutes],
        ['住宿', pageIds.homeStays],
        ['美食', pageIds.homeFood],
      ],
      { fontSize: 16 },
      { top: 16, color: '#f5f7f8', layer: 10 },
    ),
  ],
}
