import { BusinessType } from '../../../src/core/enums/business-type'
import { jump } from '../jump'
import { card, grid, more, notice, pageTabs, pictureEvent, swiper, title, type Layout } from '../layout'
import { pageIds } from '../page-ids'

export const home: Layout = {
  id: pageIds.home,
  title: '首页',
  light: true,
  color: '#f5f7f8',
  widgets: [
    swiper(
      [
        ['fanjing-summit-winter.jpg', jump.page(pageIds.winter)],
        ['huangguoshu-falls.jpg', jump.goods('1001')],
        ['xijiang-miao-lantern-night.jpg', jump.goods('1002')],
        ['xiaoqikong-river-morning.jpg', jump.goods('1005')],
      ],
      { swipSize: { width: 750, height: 680 } },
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
      { arrangeModel: 2, xSpace: 20, ySpace: 14, itemFontSize: 12, itemFontWeight: 400 },
      { ...card, top: -28, padding: [16, 14], layer: 2 },
    ),
    notice({ ...card, padding: [0, 10] }),
    title('冬天，去山里泡个汤'),
    more('更多冬日玩法 ›', jump.page(pageIds.winter)),
    swiper(
      [
        ['shiqian-hotspring-snow.jpg', jump.goods('1013')],
        ['fanjing-summit-snow.jpg', jump.goods('1004')],
        ['zhaoxing-drum-lantern.jpg', jump.goods('4003')],
      ],
      { swipType: 2, swipSize: { width: 750, height: 340 }, isStatic: true },
      { top: 10 },
    ),
    title('先领券，再出发'),
    pictureEvent([['coupon-ticket.jpg', '7001'], ['coupon-hotel.jpg', '7002']], { countPerLine: 2, imgHeight: 96, xSpace: 10 }, { top: 10, sides: 12 }),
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
