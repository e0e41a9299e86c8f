/*
 * Holds the fixed contents that the configuration routes answer with: coded settings, parameters
 * behind QR codes, legal texts and banners. Much of it is text inside text, since a setting is
 * stored as a JSON string that its reader must parse once more. Lookup tables are typed as
 * partial, so the compiler makes each caller deal with a key that has no entry. Image paths are
 * kept without a host; the address is put in when an answer is made.
 */
import { stored } from '../lib/stored'

/**
 * The id stays a string on purpose: its 19 digits are beyond what a JavaScript number holds
 * exactly, and the last ones would change. It goes into the query unescaped, so it must be plain
 * digits.
 */
const specialPage = (id: string) => `/pages/index/special?id=${id}`

/**
 * Gives both icon fields of a tab, to be spread into its entry. With one name the tab looks the
 * same whether selected or not, as with 'reservation.gif'.
 */
const tabIcons = (icon: string, selected = icon) => ({
  iconPath: stored(`/tabbar/${icon}`),
  selectedIconPath: stored(`/tabbar/${selected}`),
})

/** Contents by code, as operators keep them: texts, most of them JSON. A code that is missing has no value. */
export const commonConfig: Partial<Record<string, string>> = {
  decoration_address: JSON.stringify({
    ticketLinkage: specialPage('2015612196218281986'),
    couponDecoration: specialPage('2020709124090195969'),
    discountedTickets: specialPage('1955196417245425666'),
  }),
  display_all_order_menu: '1',
  good_driver_config: JSON.stringify({
    link: '/pages/index/index',
    content: '感谢您为“好司机”点赞！评价成功后可到首页领取一张景区优惠券。',
  }),
  hotel_ticket_jump_config: JSON.stringify(specialPage('2015612196218281986')),
  hotel_ticket_tip_text: JSON.stringify('住店即享景区门票优惠，凭票根再减20元'),
  main_tabbar_data: JSON.stringify({
    tabBar: [
      { text: '首页', pagePath: '/pages/index/index', ...tabIcons('home.png', 'home_select.png') },
      { text: '目的地', pagePath: '/sub/destination/pages/home/index', newPage: true, ...tabIcons('destination-new.png') },
      { text: '优惠门票', pagePath: specialPage('1955196417245425666'), newPage: true, isSpecial: true, ...tabIcons('reservation.gif') },
      { text: '票根联动', pagePath: specialPage('2015612196218281986'), newPage: true, ...tabIcons('wallet.png', 'wallet_select.png') },
      { text: '我的', pagePath: '/pages/mine/index', ...tabIcons('mine.png', 'mine_select.png') },
    ],
  }),
  scenic_common_config: JSON.stringify({
    xfjWords: '<p>购票成功后可领取<strong>50元</strong>消费金，在贵州省内合作商户使用。</p>',
    pzlAppID: 'wx0000000000000002',
    pzlOriginalID: 'gh_000000000002',
    pzlPath: 'pages/index/index',
  }),
  scenic_water_cave_tips: JSON.stringify({
    tips: '水洞内气温约16℃，请携带外套；汛期水位上涨时水洞可能临时关闭，关闭后可全额退票。',
    scenicID: ['1003'],
  }),
  show_activity_begin_time: JSON.stringify({ version: '3.9.6', showActivityBeginTime: '2025-01-01 00:00:00' }),
  show_activity_begin_time_app_xiaomi: JSON.stringify({ version: '3.9.6', showActivityBeginTime: '2025-01-01 00:00:00' }),
  trekla_tabbar_outdoor_decoration_id: JSON.stringify({ id: '1987001122334455667' }),
}

/** Parameters behind the scene keys of printed QR codes. */
export const scenes: Partial<Record<string, object>> = {
  invite: { inviteCode: 'GZ2025' },
  agent: { biz: 30001, jumpUrl: '/pages/index/index' },
  special: { id: '2015612196218281986' },
  scenic: { isOld: 0, scenicId: '1001', reservationId: '91001', originChannel: 'qrcode', isShowCoupon: true },
}

/** General QR codes: status 1 opens its page, 0 is switched off. */
export const generalQrCodes: Partial<Record<string, { status: 0 | 1; extParam: string }>> = {
  coupons: { status: 1, extParam: specialPage('2020709124090195969') },
  home: { status: 1, extParam: '/pages/index/index' },
  expired: { status: 0, extParam: '/pages/index/index' },
}

/**
 * Each paragraph is wrapped in its own p element without escaping. That lets headings carry strong
 * tags, but a literal < in a text would be read as markup too. The name is sent twice, as title
 * and as viewName.
 */
const agreement = (viewName: string, updateTime: string, paragraphs: string[]) => ({
  title: viewName,
  viewName,
  updateTime,
  content: paragraphs.map((text) => `<p>${text}</p>`).join(''),
})

/**
 * The numeric keys become strings, so the query value '1' finds the first entry as it is. Numbers
 * may have gaps: 4 and 5 have no entry and give undefined.
 */
export const agreements: Partial<Record<string, ReturnType<typeof agreement>>> = {
  1: agreement('隐私政策', '2025-01-05 10:00:00', [
    '我们非常重视您的个人信息。本政策说明我们在您预订门票、酒店、线路和美食时收集哪些信息，以及如何使用和保护它们。',
    '<strong>一、我们收集的信息</strong>',
    '注册时收集您的手机号码；预订实名制门票时收集出行人的姓名和证件号码；经您授权后收集位置信息，用于推荐附近的景区和酒店。',
    '<strong>二、信息的使用</strong>',
    '您的信息仅用于完成预订、核验入园、提供客户服务以及依法履行的其他义务。',
    '<strong>三、您的权利</strong>',
    '您可以随时在“设置”中查询、更正个人信息，撤回授权或注销账号。',
  ]),
  2: agreement('用户协议', '2024-08-28 09:00:00', [
    '欢迎使用本平台。您在注册、登录或预订前，应当仔细阅读并同意本协议。',
    '<strong>一、账号</strong>',
    '一个手机号码只能注册一个账号。请妥善保管您的登录密码和短信验证码，不要告诉他人。',
    '<strong>二、预订与退改</strong>',
    '各景区、酒店和商家的退改规则以预订页面的说明为准。因天气等原因景区临时关闭的，可全额退款。',
  ]),
  3: agreement('平台协议', '2024-08-28 09:00:00', [
    '本平台为贵州省内景区、酒店、旅行社和餐饮商家提供信息展示与预订服务，商品和服务由商家提供并负责。',
  ]),
  6: agreement('实名验证信息验证服务协议', '2024-10-12 09:00:00', [
    '为核验您的身份，您需要提供真实姓名和有效证件号码。信息将传送至国家法定的核验机构，仅用于本次认证。',
  ]),
  9: agreement('用户隐私协议', '2024-08-28 09:00:00', ['您在使用商城服务时，我们会向商家提供完成订单所需的收货信息。']),
}

/**
 * Unlike the agreements, these contents are written as finished HTML, and the routes send each
 * object whole. The contact name also serves as the title of its menu entry.
 */
export const texts = {
  contact: {
    viewName: '联系我们',
    content:
      '<p>客服电话：0851-88000000（每日 8:30–21:00）</p><p>旅游投诉：12345</p><p>地址：贵州省贵阳市观山湖区</p>',
  },
  about: {
    viewName: '一部手机游贵州',
    content:
      '<p>黄果树听瀑，西江看千户灯火，梵净山上看云海。门票、酒店、线路、美食和演出，在这里一次安排好。</p>',
  },
}

/**
 * Each iconUrl must begin with a slash, because the route puts the storage folder directly in
 * front of it. The linkAddress is a page inside the app and is sent unchanged.
 */
export const userCentreBanners = [
  { iconUrl: '/mine/banner-coupons.png', linkType: 3, linkBusinessLine: '', spuId: '', linkAddress: specialPage('2020709124090195969') },
  { iconUrl: '/mine/banner-linkage.png', linkType: 3, linkBusinessLine: '', spuId: '', linkAddress: specialPage('2015612196218281986') },
]
