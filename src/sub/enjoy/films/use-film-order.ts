import { isApp } from '@/platform/device/phone'
import { showModal } from '@/platform/feedback'
import { pageUrl, usePage } from '@/platform/pages'
import { useOrderForm, type OrderForm } from '@/components/orders/order-form/use-order-form'
import { quiet } from '@/core/apis/calls'
import type { MovieConfirmInfo } from '@/core/apis/enjoy/movie-confirm'
import { cancelMovieOrder, queryMovieAsyncOrder, queryMovieOrderDetail } from '@/core/apis/enjoy/movie-orders'
import { placeMovieOrder, type MovieOrderBody } from '@/core/apis/enjoy/placing'
import { queryUserOrderPage } from '@/core/apis/user-orders'
import { BusinessType } from '@/core/enums/business-type'
import { EnjoyProductType } from '@/core/enums/enjoy'
import { EnjoyOrderStatus, PurchaseScenario } from '@/core/enums/enjoy-order'
import { lostOrder, standingBy } from '@/core/orders/lost-order'
import { payWindows } from '@/core/orders/pay-time'
import { useCashierNext } from '@/core/orders/use-order-payment'
import { getAlipayUserId } from '@/core/service/auth/auth'
import { paySuccessUrl } from '@/core/service/links/app-pages'
import { useUserStore } from '@/core/stores/user'
import { readRecord } from '@/core/utils/json'
import { isSameIn } from '@/core/utils/same'
import { validationRules } from '@/core/utils/validation'

export interface FilmChoice {
  seats: MovieConfirmInfo
  /** The number that the cinema calls. */
  phone: string
  /** Other seats are fine, too. */
  adjusts: boolean
}

const goodsIdOf = ({ spuId, commodityDetailList }: MovieConfirmInfo) => spuId || commodityDetailList?.[0]?.spuId

const seatsOf = readRecord<{ movieSession: string; seats: string }>

function obstacleTo({ phone }: FilmChoice): string | undefined {
  if (!phone) return '请输入手机号码'
  return validationRules['phone-number'].reg.test(phone) ? undefined : '请输入正确的手机号码'
}

/** Those that wait for their money, and all: it may have been paid from the list of orders. */
const newest = async () => {
  const own = { userId: useUserStore().userInfo?.userId, businessTypes: [BusinessType.Entertainment] }
  const ask = (initStatusList?: number[]) => queryUserOrderPage({ page: 1, pageSize: 10, ...own, initStatusList }, quiet)
  return (await Promise.all([ask([EnjoyOrderStatus.ToBePay]), ask()])).flatMap(({ list }) => list)
}

const standing = standingBy([EnjoyOrderStatus.ToBePay], [EnjoyOrderStatus.Canceled, EnjoyOrderStatus.Refunded])
const orderUrl = (id: string) => pageUrl('/sub/enjoy/pages/order/g-movie/detail', { id })

/** Orders the seats of a film that were picked. */
export function useFilmOrder(form: Pick<OrderForm<FilmChoice, MovieOrderBody>, 'choice' | 'readAgain' | 'coupons' | 'tell'>) {
  const { recordId = '', access_token: accessToken = '' } = usePage().query
  const seats = () => form.choice()?.seats ?? {}

  return useOrderForm<FilmChoice, MovieOrderBody>({
    ...form,
    obstacleTo,
    price: ({ seats }) => seats.totalPrice,
    requestOf: async ({ phone, adjusts }, couponInfos) => ({
      couponInfos,
      accessToken,
      purchaserOpenId: (await getAlipayUserId()) ?? '',
      purchaserPhone: phone,
      recordId,
      scenarios: isApp() ? PurchaseScenario.App : PurchaseScenario.MpWeixin,
      autoSeatAdjust: adjusts ? 1 : 0,
    }),
    agree: () => showModal({ title: '请注意', content: '购票成功后不支持退款，不支持改签！', confirmText: '继续支付' }),
    waiting: '订单创建中',
    line: 'film',
    send: placeMovieOrder,
    keyOf: () => [goodsIdOf(seats()), seats().theatre?.theatreName, seats().session, seats().quantity],
    pointsOf: ({ purchaserPhone: 手机号 }) => ({ 座位: seats().chooseSeat?.map(({ seat }) => seat).join(' '), 手机号 }),
    ...lostOrder({
      newest,
      idOf: ({ id }) => id,
      mayBe({ orderInfo, productName: theatreName, ...row }) {
        const { quantity: num, session, theatre } = seats()
        const wanted = { type: EnjoyProductType.Movie, num, theatreName: theatre?.theatreName }
        const isSame = isSameIn({ ...row, theatreName }, wanted, 'type', 'num', 'theatreName')
        return isSame && seatsOf(orderInfo).movieSession?.slice(0, 16) === session?.slice(0, 16)
      },
      read: queryMovieOrderDetail<{ status?: number; productName?: string }>,
      // Two films may begin there at that time.
      isIt: ({ productName }) => !productName || productName === seats().title,
      standing: ({ status }) => standing(status),
    }),
    cancel: cancelMovieOrder,
    pageOf: orderUrl,
    next: useCashierNext((orderId) => {
      const url = orderUrl(orderId)
      const goods = { goodsId: goodsIdOf(seats()), businessType: BusinessType.Entertainment, type: EnjoyProductType.Movie }
      return {
        orderId,
        ask: () => queryMovieAsyncOrder({ orderId, callbackUrl: paySuccessUrl({ orderId, url, ...goods }) }),
        order: { url, until: Date.now() + payWindows.movie },
      }
    }),
  })
}
