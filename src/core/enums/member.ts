/*
 * Codes for member tasks, the sign-in reminder and benefits; scenes are texts, the others numbers
 * that also read back to their names.
 */
import { makeEnum, type EnumValue } from './make-enum'

/**
 * `Unfinished` is 0 and thus falsy, like a missing status.
 */
export const MemberTaskStatus = makeEnum({ Unfinished: 0, InProgress: 1, Completed: 2 })
export type MemberTaskStatus = EnumValue<typeof MemberTaskStatus>

/** Where a task is done. */
export const MemberTaskScene = makeEnum({
  PublishArticle: 'publish_article',
  BuyGoods: 'buy_goods',
  PublishRecommend: 'publish_recommend',
  OrderComment: 'order_comment',
  RealNameAuth: 'realName_auth',
  MobileBinding: 'mobile_binding',
  ShareApplet: 'share_applet',
  WatchLiveBroadcast: 'watch_liveBroadcast',
  BrowsePage: 'browse_page',
})
export type MemberTaskScene = EnumValue<typeof MemberTaskScene>

export const SignRemindSwitch = makeEnum({ Off: 0, On: 1 })
export type SignRemindSwitch = EnumValue<typeof SignRemindSwitch>

/** A service with a limit, or coupons. */
export const BenefitType = makeEnum({ General: 0, Coupon: 1 })
/**
 * The union 0 | 1; `General` being 0, compare explicitly rather than by truthiness.
 */
export type BenefitType = EnumValue<typeof BenefitType>
