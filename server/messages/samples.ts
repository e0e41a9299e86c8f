/*
 * Builds sample messages in three groups: system texts made once at load, and order and
 * interaction lists made anew for each call. Contents are mostly JSON with a content field, though
 * every second system message stays plain text, so a reader has to cope with both. The trip
 * message takes its body from the first notice and links to id 101, so that notice must stay
 * first.
 */
import { InteractionType } from '../../src/core/enums/content'
import { stored } from '../lib/stored'
import type { World } from '../lib/world'
import type { Person } from '../people'
import { ticket } from '../ticket/orders/line'
import { rowsOfLine } from '../user-orders/store'
import { notices } from './notices'

const texts: [title: string, content: string, target: string][] = [
  ['积分到账', '昨日签到和任务共获得35积分，可以兑换门票和酒店优惠券。', '/pages/mine/points/index'],
  ['优惠券即将到期', '你有一张“满100减20”的门票券将在3天后到期。', '/pages/mine/coupon/index'],
  ['实名认证提醒', '完成实名认证后，购票时不用再填写自己的证件信息。', '/sub/real-name/pages/choose-type/index'],
]

/** Some contents are JSON, as most services write them, some plain text. */
export const systemMessages = Array.from({ length: 18 }, (_, at) => {
  const [title, content, target] = texts[at % texts.length]
  // Even positions are wrapped in JSON, odd ones stay plain: id 500 is JSON, id 499 plain text.
  const text = at % 2 ? content : JSON.stringify({ content })
  return { id: String(500 - at), title, target, content: text, receiveTime: `2026-12-${24 - at} 10:${20 + at}:00` }
})

/** A message for each order; what it names is the order page of the former app. */
export const orderMessages = (world: World, person: Person) => [
  ...rowsOfLine(world, person, ticket).map((order) => ({
    id: order.orderId,
    title: '门票订单提醒',
    target: `/packageTicket/orderDetail/index?orderId=${order.orderId}&from=message`,
    msgTime: order.orderTime,
    content: JSON.stringify({
      content: [
        { itemName: '下单时间', itemValue: order.orderTime },
        { itemName: '订单编号', itemValue: order.orderId },
      ],
    }),
  })),
  {
    id: 'trip',
    title: '出行提醒',
    target: '/sub/mine/pages/notice-detail/index?id=101',
    msgTime: '2026-12-24 18:00:00',
    cover: stored('/article/fanjing-summit-snow.jpg'),
    content: JSON.stringify({ content: notices[0].content }),
  },
]

const people = ['山里的阿远', '小满妈妈', '老贵阳张三', '慢慢走', '江边客栈老板']

const deeds = {
  [InteractionType.like]: { content: '赞了你的评论', ext: 'comment' },
  [InteractionType.comment]: { content: '请问从停车场走过去要多久？' },
  [InteractionType.collect]: { content: '收藏了你的攻略' },
}

/**
 * The spread of the deed brings in its ext, if it has one, along with its plain content; the JSON
 * content must come after it to replace that.
 */
export const interactions = (kind: InteractionType) =>
  people.map((nickName, at) => {
    const isPlatform = at === people.length - 1
    // The first four people get 900 to 903; the last one stands for the platform itself.
    const userId = isPlatform ? 'system_user_id' : `90${at}`
    const picture = stored('/article/xijiang-miao-night.jpg')
    return {
      id: `${kind}${at}`,
      module: kind,
      userId,
      userInfoVO: { userId, nickName, avatar: stored(`/avatar/${at + 1}.png`) },
      msgTime: `2026-12-${24 - at} 1${at}:08:00`,
      subjectUrl: '/packageShow/details/index?id=7001',
      subjectTitle: '西江住哪一侧？看夜景选东岸',
      subjectCover: picture,
      cover: picture,
      ...deeds[kind],
      content: JSON.stringify({ content: deeds[kind].content }),
    }
  })
