/** What the membership programme promises. */
export interface Benefit {
  /**
   * Also part of the icon's path, which `service` builds from it.
   */
  id: string
  benefitName: string
  description: string
  image: string
  /** Campaigns whose coupons it gives; none for a service. */
  coupons?: string[]
  /**
   * `service` sets 1 unless told otherwise.
   */
  timesLimit?: number
  /** 0: for ever. */
  dueType?: number
}

export interface Grade {
  id: string
  /**
   * A person's current grade is stored as this name and found by it, so names must differ, and a
   * changed one must be changed on persons too.
   */
  gradeName: string
  /**
   * The growth at which the grade begins. Values must rise along the list, because `earn` takes
   * the last one reached.
   */
  growValue: number
  benefitList: Benefit[]
}

/**
 * `more` is spread last and so wins over the defaults: 6201 has 20 times and `dueType` 1 in place
 * of 1 and 0.
 */
const service = (id: string, benefitName: string, description: string, more: Partial<Benefit> = {}): Benefit => ({
  id,
  benefitName,
  description,
  image: `/benefits/icon-${id}-gift.png`,
  timesLimit: 1,
  dueType: 0,
  ...more,
})

/** Each holds what those before it hold, too. */
export const grades: Grade[] = [
  {
    id: '61',
    gradeName: '普通会员',
    growValue: 1,
    benefitList: [
      service('6101', '生日礼遇', '生日当月登录领取专属祝福与100积分'),
      service('6102', '新人券包', '景区与平台优惠券各一张', { coupons: ['5001', '5002'] }),
    ],
  },
  {
    id: '62',
    gradeName: '白银会员',
    growValue: 1000,
    benefitList: [service('6201', '优先客服', '专属通道，优先接入人工客服', { timesLimit: 20, dueType: 1 })],
  },
  {
    id: '63',
    gradeName: '黄金会员',
    growValue: 3000,
    benefitList: [
      service('6301', '黄果树礼券', '黄果树瀑布满减券与折扣券', { coupons: ['5004', '5005'] }),
      service('6302', '讲解服务', '合作景区免费讲解', { timesLimit: 4 }),
    ],
  },
  { id: '64', gradeName: '铂金会员', growValue: 10_000, benefitList: [service('6401', '住宿礼券', '酒店民宿满300减50', { coupons: ['5007'] })] },
]

export interface Task {
  id: string
  taskName: string
  /**
   * Added to points and growth alike.
   */
  pointValue: number
  /**
   * Picks the check by which `creditSeenTasks` finishes a task unasked. `browse_page`,
   * `share_applet` and `publish_recommend` have no such check and wait for `/memberTask/doTask`.
   * Tasks may share a code, as the two with `browse_page` do.
   */
  sceneCode: string
  /**
   * A page to open, found both as a JSON string with its own quotes and as a bare path.
   */
  items?: string
}

/**
 * Ids must be unique, as `complete` takes the first match and `done` remembers tasks by id.
 */
export const tasks: Task[] = [
  { id: '7001', taskName: '浏览冬季专题', pointValue: 5, sceneCode: 'browse_page', items: '"/pages/index/special?id=2001000000000000021"' },
  { id: '7002', taskName: '完成实名认证', pointValue: 50, sceneCode: 'realName_auth' },
  { id: '7003', taskName: '绑定手机号', pointValue: 20, sceneCode: 'mobile_binding' },
  { id: '7004', taskName: '分享小程序给好友', pointValue: 5, sceneCode: 'share_applet' },
  { id: '7005', taskName: '评价一笔订单', pointValue: 10, sceneCode: 'order_comment' },
  { id: '7006', taskName: '购买任意商品', pointValue: 10, sceneCode: 'buy_goods' },
  { id: '7007', taskName: '提一条建议', pointValue: 3, sceneCode: 'publish_recommend' },
  { id: '7008', taskName: '看看已下线的活动', pointValue: 2, sceneCode: 'browse_page', items: '/pages/gone/index' },
]

/** Monday to Sunday. */
export const signPoints = [1, 2, 3, 4, 5, 6, 10]
