/*
 * Holds the fixed tables behind the ticket wallet: the activities with their benefits, and the
 * categories of stubs that say which activities a stub can be exchanged for. Categories refer to
 * activities by id, and two lookups turn an id from a request into the shared table object, or
 * into undefined when nothing matches. Part of the category table is derived from the scenic
 * spots, so each spot has a category of its own, too. The tables are shared by all worlds, so
 * their objects must be read and not changed.
 */
import { DiscountJumpType, WalletActivityStatus } from '../../src/core/enums/ticket-wallet'
import { stored } from '../lib/stored'
import { spots } from '../ticket/spots.data'

/** What an activity gives. README.md lists what is special about some. */
export interface Benefit {
  name: string
  /**
   * Also the key for grouping: activity-detail puts benefits with exactly the same text here into
   * one block.
   */
  platform: string
  /** What users without a driving licence on file get. */
  unlicensed?: string
  /** Why it isn't granted: the first time, or ever. */
  failure?: { reason: string; forEver?: boolean }
  /** Stays under way. */
  isSlow?: boolean
  /**
   * Spread as it stands into the benefit's record of activity-detail, so these keys are part of
   * that answer.
   */
  use: { useDiscountType: number; useDiscountUrl?: string; appletAccountId?: string; remark?: string }
}

export interface Activity {
  id: string
  name: string
  /**
   * Decides whether a failed grant may be tried again: grant-benefits allows it only while this is
   * InProgress.
   */
  status: number
  /**
   * Only handed on as start and end time. No check compares them with the clock, so they have to
   * be kept in step with `status` by hand.
   */
  days: [from: string, to: string]
  /**
   * The position counts: it becomes the last part of a grant's id, so the second benefit of 8801
   * ends in `-8801-1`.
   */
  benefits: Benefit[]
  /** Where more stands. */
  page?: string
  merchants?: string
  story?: string
  /** Why nobody gets in any more, though it is offered. */
  full?: string
}

const linkage = '/pages/index/special?id=2016044788281319426'
const coupons = '/pages/index/special?id=2020709124090195969'

export const activities: Activity[] = [
  {
    id: '8801',
    name: '凭票根住半山民宿',
    status: WalletActivityStatus.InProgress,
    days: ['2026-11-01 00:00:00', '2027-03-31 23:59:59'],
    page: linkage,
    merchants: linkage,
    story:
      '<p>玩过景区，票根别扔。活动期间每张票根可领一份住宿券和一份餐饮券，<strong>领取后30天内有效</strong>。</p><p>住宿券在结算时自动抵扣；餐饮券到店出示即可。</p>',
    benefits: [
      { name: '民宿满300减60券', platform: '半山民宿联盟', use: { useDiscountType: DiscountJumpType.JumpUrl, useDiscountUrl: coupons } },
      { name: '酸汤鱼8折券', platform: '黔味食堂', use: { useDiscountType: DiscountJumpType.NoJump, remark: '到店出示此页面，由店员核对购票人姓名后使用。每桌限用一张。' } },
    ],
  },
  {
    id: '8802',
    name: '自驾贵州加油礼',
    status: WalletActivityStatus.InProgress,
    days: ['2026-12-01 00:00:00', '2027-02-28 23:59:59'],
    page: linkage,
    benefits: [
      {
        name: '自驾消费券（含8折加油券）',
        unlicensed: '自驾消费券（不含加油券）',
        platform: '山路加油站',
        use: { useDiscountType: DiscountJumpType.JumpMin, appletAccountId: 'gh_fuel', useDiscountUrl: 'pages/coupon/index' },
      },
    ],
  },
  {
    id: '8803',
    name: '景区接驳出行礼',
    status: WalletActivityStatus.InProgress,
    days: ['2026-12-10 09:00:00', '2026-12-31 21:00:00'],
    benefits: [
      {
        name: '接驳车满30减15券',
        platform: '山城接驳',
        failure: { reason: '手机号未在合作平台注册，请注册后重试' },
        use: { useDiscountType: DiscountJumpType.JumpUrl, useDiscountUrl: '/sub/travel/pages/home/index' },
      },
    ],
  },
  {
    id: '8804',
    name: '冬夜灯会入场礼',
    status: WalletActivityStatus.InProgress,
    days: ['2026-12-20 18:00:00', '2026-12-20 22:00:00'],
    benefits: [{ name: '灯会快速通道', platform: '古城灯会', use: { useDiscountType: DiscountJumpType.NoJump, remark: '请从东门快速通道入场。' } }],
    full: '今日名额已领完，请明日再来',
  },
  {
    id: '8805',
    name: '秋日文创月',
    status: WalletActivityStatus.Ended,
    days: ['2026-09-01 00:00:00', '2026-10-31 23:59:59'],
    story: '<p>凭展馆票根领取文创折扣。</p>',
    benefits: [{ name: '文创满50减10券', platform: '银饰小铺', failure: { reason: '活动期内未完成领取', forEver: true }, use: { useDiscountType: DiscountJumpType.NoJump } }],
  },
  {
    id: '8806',
    name: '清水江漂流季',
    status: WalletActivityStatus.Aborted,
    days: ['2026-06-15 00:00:00', '2026-08-31 23:59:59'],
    benefits: [{ name: '漂流立减30元', platform: '清水江漂流', isSlow: true, use: { useDiscountType: DiscountJumpType.NoJump } }],
  },
]

/**
 * Compares without conversion, so the number 8801 finds nothing, whereas `categoryOf` turns its
 * argument into text first.
 */
export const activityOf = (id: unknown) => activities.find((activity) => activity.id === id)

export interface Category {
  id: string
  name: string
  type: number
  /** `TicketSourceChannel` values. */
  channel: string
  imageUrl?: string
  /**
   * Ids from `activities`. exchange-list asserts that each one exists and would break on one that
   * doesn't; exchange-benefit refuses an activity that isn't listed here.
   */
  activityIds: string[]
  /** What the user bought that the service finds. */
  found: string[]
  /** Orders that it finds, too, and that don't fit. */
  invalid?: { productName: string; invalidMsg: string }[]
  /** Kinds of pictures that can be sent in. */
  templates?: string[]
  /** Only codes lead here. */
  isHidden?: boolean
}

const all = ['8801', '8802', '8803']
const picture = (name: string) => stored(`/scenic/${name}.jpg`)

/**
 * The entries differ in how a stub comes about: 1 finds two purchases, 2 finds one and takes
 * pictures as well, 3 takes pictures only, 4 finds nothing, 5 finds nothing but names an order
 * that doesn't fit, and 6 is hidden and leads to no activity.
 */
const special: Category[] = [
  { id: '1', name: '黄果树瀑布门票', type: 1, channel: '2', imageUrl: picture('huangguoshu-falls'), activityIds: all, found: ['黄果树瀑布成人票', '黄果树+天星桥+陡坡塘联票'] },
  { id: '2', name: '西江千户苗寨门票', type: 1, channel: '1,2', imageUrl: picture('xijiang-miao-night'), activityIds: ['8801', '8804'], found: ['西江千户苗寨门票'], templates: ['纸质门票', '工作证'] },
  { id: '3', name: '乡村小景区纸质票', type: 1, channel: '1', activityIds: ['8801'], found: [], templates: ['纸质门票'] },
  { id: '4', name: '施秉云台山门票', type: 1, channel: '2', activityIds: ['8801'], found: [] },
  {
    id: '5',
    name: '荔波小七孔门票',
    type: 1,
    channel: '',
    imageUrl: picture('xiaoqikong-river'),
    activityIds: ['8801'],
    found: [],
    invalid: [{ productName: '荔波小七孔观光车票', invalidMsg: '观光车票不参加活动，请使用景区门票。' }],
  },
  { id: '6', name: '已结束的活动票', type: 1, channel: '2', activityIds: [], found: [], isHidden: true },
  { id: '21', name: '侗族大歌演出票', type: 2, channel: '2', imageUrl: picture('zhaoxing-drum-tower'), activityIds: ['8801'], found: ['侗族大歌 鼓楼专场 A区'] },
  { id: '41', name: '贵州省内高铁票', type: 4, channel: '1', imageUrl: picture('train-mountain-morning'), activityIds: ['8801', '8802'], found: [], templates: ['纸质车票', '电子报销凭证'] },
  { id: '71', name: '贵州影院电影票', type: 7, channel: '2', activityIds: ['8803'], found: ['山那边的灯 2D'] },
]

/**
 * The hand-written entries come first, so on an equal id they would win over a spot's, since the
 * lookup takes the first match. The samples in stubs.ts rely on 1016 and 1017, which come from the
 * spots.
 */
export const categories: Category[] = [
  ...special,
  ...spots.map(({ scenicId, name, picture: drawing }) => ({
    id: scenicId,
    name: `${name}纪念票`,
    type: 6,
    channel: '2',
    imageUrl: picture(drawing),
    activityIds: ['8801'],
    found: [`${name}纪念票`],
  })),
]

/**
 * Accepts a number as well as text. A missing id becomes the text "undefined" and finds nothing.
 */
export const categoryOf = (id: unknown) => categories.find((category) => category.id === String(id))
