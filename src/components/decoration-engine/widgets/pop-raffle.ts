import type { CouponRecord } from '@/core/apis/coupon-record'
import type { LotteryExchangeResult } from '@/core/apis/lottery'
import { DrawStatus, PrizeChannel } from '@/core/enums/lottery'

/** What the raffle's pop-up says of a draw. */
export interface ShownPrize {
  title: string
  text?: string
  /** The prize itself, where it is a coupon. */
  coupon?: CouponRecord
  isGoods: boolean
  /** It can be used, or is on its way; neither after a draw that failed. */
  state?: 'ready' | 'coming'
}

const channels: (string | undefined)[] = [PrizeChannel.MarketingCenter, PrizeChannel.Bazmoqu]

/** The terms of a campaign stand one level down. */
const prizeCoupon = ({ couponDetailDto }: LotteryExchangeResult): CouponRecord | undefined => {
  const [terms] = couponDetailDto?.discountConfigList ?? []
  return couponDetailDto?.id ? { ...couponDetailDto, ...terms } : undefined
}

export function shownPrize(result: LotteryExchangeResult): ShownPrize {
  const { drawStatus, channel, name, failMsg } = result
  const isGoods = channel === PrizeChannel.Bazmoqu
  const hasFailed = drawStatus === DrawStatus.Fail
  const isReady = drawStatus === DrawStatus.Success
  return {
    title: !hasFailed && (isReady || channels.includes(channel)) ? '恭喜您抽中' : '温馨提示',
    text: (isGoods && !hasFailed && name) || failMsg,
    coupon: isGoods ? undefined : prizeCoupon(result),
    isGoods,
    state: hasFailed ? undefined : isReady ? 'ready' : 'coming',
  }
}
