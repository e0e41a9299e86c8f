/*
 * Five offer pages are assembled from the shared widget builders. Each opens with a wide picture
 * from one helper, and on all but the raffle page a white card follows whose negative top and
 * higher layer draw it up over that picture. The goods lists are chosen by topic while the module
 * loads, not on each request. Two of the pages differ in nothing but their id, so one function
 * makes both.
 */
import { BusinessType } from '../../../src/core/enums/business-type'
import { poster } from '../../storage/posters'
import { jump } from '../jump'
import { widget, type Layout } from '../layout'
import { pageIds } from '../page-ids'
import { card, couponWallet, floating, goods, grid, more, pictureEvent, swiper, text, title } from '../widgets'

/**
 * The poster is ordered in the same 750x400 that the swiper is given, so change both sizes
 * together. There is a single slide without a target, which swiper fills with jump.none.
 */
const head = (picture: string, words: string, line: string) =>
  swiper([[poster(picture, words, line, '750x400')]], { swipSize: { width: 750, height: 400 } })

/**
 * Gives the first two places of a grid cell. "as const" keeps it a tuple, so a caller can spread
 * it and add a jump as the third place, as the discount page does. Used alone, the cell gets
 * jump.none. The leading slash makes grid take the path as it is: step('学生', 'student') points to
 * /business/icon_student.png.
 */
const step = (caption: string, icon: string) => [caption, `/business/icon_${icon}.png`] as const

/**
 * Shared by the two kinds of page that show steps; four cells fill one line. The discount page
 * spreads it and adds a title, and grid copies it into new props, so neither use changes this
 * object.
 */
const steps = { countPerLine: 4, xSpace: 36, itemFontSize: 12, itemFontWeight: 400, arrangeModel: 1 }

/** The button in the middle of the tab bar. */
const discountTickets: Layout = {
  id: pageIds.discountTickets,
  title: '优惠门票',
  color: '#f5f7f8',
  widgets: [
    head('huangguoshu-falls-morning', '优惠门票', '先认证，再买票，入园带原件'),
    grid(
      [
        [...step('学生', 'student'), jump.module(BusinessType.UniqueCredentialVerification)],
        [...step('教师', 'teacher'), jump.module(BusinessType.UniqueCredentialVerification)],
        [...step('医护', 'doctor'), jump.module(BusinessType.UniqueCredentialVerification)],
        [...step('现役军人', 'soldier'), jump.module(BusinessType.UniqueCredentialVerification)],
      ],
      { ...steps, showTitleSetting: true, title: '谁能买优惠票', titleFontSize: 16, titleFontWeight: 600 },
      { ...card, top: -24, padding: [16, 14, 14], layer: 2 },
    ),
    title('今日可订'),
    more('我的证件 ›', jump.link('/sub/mine/pages/special-certificate/my-certificate/index')),
    goods('discount', 2, { goodsNameLines: 1 }, { top: 0 }),
    text('优惠资格由景区在入园时核验，不符可全额退票。', { top: 20, bottom: 24, size: 12, ink: '#676e7c', align: 'center' }),
  ],
}

/**
 * Called once for each of two page ids, and every call builds its own widgets. The four steps only
 * explain the order and have no target; the line of text below them and the floating button both
 * lead to the upload page. The goods widgets take their topics, scenic and stay, as their ids.
 */
const ticketLinkage = (id: string): Layout => ({
  id,
  title: '票根联动',
  light: true,
  immersive: true,
  color: '#f1f7f3',
  widgets: [
    head('train-mountain-morning', '车票别扔，还能用', '7天内到贵州，景区门票半价'),
    grid(
      [step('上传票根', 'upload'), step('审核通过', 'safe'), step('选景区', 'ticket'), step('半价入园', 'coupon')],
      steps,
      { ...card, top: -24, padding: [16, 14, 14], layer: 2 },
    ),
    more('去上传票根 ›', jump.link('/sub/ticket-wallet/pages/index/index'), { top: 16, ink: '#0b7c5c', size: 15, weight: 600, align: 'center' }),
    title('半价景区'),
    text('高铁票、机票、住宿发票都算。每个景区限用一次。'),
    goods('scenic', 2, { isShowDescription: false }, { top: 4 }),
    title('住店也有礼'),
    goods('stay', 3, { isShowDescription: false, isShowProductTag: false }, { top: 4, bottom: 24 }),
    floating('/tabbar/reservation.gif', jump.link('/sub/ticket-wallet/pages/index/index'), { postiton: 'right', rightOffsetTop: 420 }),
  ],
})

/**
 * In the wallet the first part of each tab is the coupon group and the second its label; since
 * there are tabs, couponWallet sets isShowTab to 1. In the picture event the second part is the id
 * of a coupon, so '5011' becomes couponItem { id: '5011' }. Four pictures at two per line make two
 * rows.
 */
const coupons: Layout = {
  id: pageIds.coupons,
  title: '领券中心',
  color: '#fff4ec',
  widgets: [
    head('coupon-center', '领券中心', '先领券，再下单'),
    couponWallet(
      [
        ['coupon-scenic', '景区'],
        ['coupon-stay', '住宿'],
        ['coupon-all', '全场'],
      ],
      { showTitle: 1, title: '平台券' },
      { ...card, id: 'wallet', top: -24, padding: [14, 12, 14], layer: 2 },
    ),
    title('点图领券'),
    pictureEvent(
      [
        [poster('xiaoqikong-river-morning', '全场减10元', '满80元可用', '432x216'), '5011'],
        [poster('huangguoshu-falls', '学生减8元', '黄果树门票', '432x216'), '5013'],
        [poster('member-gold-sunset-hill', '会员减15元', '黄金会员专享', '432x216'), '5009'],
        [poster('zhaoxing-drum-dusk', '实名减12元', '认证后可领', '432x216'), '5010'],
      ],
      { countPerLine: 2, imgHeight: 78, arrangeModel: 1 },
      { top: 10, sides: 12 },
    ),
    title('用券更划算'),
    goods('discount', 2, {}, { top: 0, bottom: 24 }),
  ],
}

/**
 * No card overlaps the picture here, so the first line below it has a positive top instead of the
 * usual -24 of more(). PopRaffle is given its name alone, without settings or look.
 */
const raffle: Layout = {
  id: pageIds.raffle,
  title: '扫码抽奖',
  color: '#fff4ec',
  widgets: [
    head('terraces-harvest-morning', '扫码有礼', '瓶盖内扫码，一码抽一次'),
    more('我的抽奖记录 ›', jump.link('/sub/home/pages/renovation/raffle-history/index'), { top: 16 }),
    title('用券去玩'),
    goods('scenic', 2, {}, { top: 0, bottom: 24 }),
    widget('PopRaffle'),
  ],
}

/** Pages that the tab bar, QR codes and other areas lead to. */
export const offers: Layout[] = [
  discountTickets,
  ticketLinkage(pageIds.ticketLinkage),
  ticketLinkage(pageIds.ticketLinkageOfHotels),
  coupons,
  raffle,
]
