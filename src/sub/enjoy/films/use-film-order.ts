import { pageUrl } from '@/platform/pages'
import type { MovieConfirmInfo } from '@/core/apis/enjoy/movie-confirm'
import { queryMovieAsyncOrder } from '@/core/apis/enjoy/movie-orders'
import { placeMovieOrder, type MovieOrderBody } from '@/core/apis/enjoy/placing'
import { queryUserOrderPage } from '@/core/apis/user-orders'
import { BusinessType } from '@/core/enums/business-type'
import { EnjoyProductType } from '@/core/enums/enjoy'
import { EnjoyOrderStatus } from '@/core/enums/enjoy-order'
import { paySuccessUrl } from '@/core/service/links/app-pages'
import { showServerMessage } from '@/core/service/server-message'
import { payWindows } from '@/core/utils/pay-time'
import { useBooking } from '../booking/use-booking'

export const filmOrderUrl = (id: string) => pageUrl('/sub/enjoy/pages/order/g-movie/detail', { id })

export const goodsIdOf = ({ spuId, commodityDetailList }: MovieConfirmInfo) => spuId || commodityDetailList?.[0]?.spuId

const seatsAreGone = '座位校验已过期，请重新选择座位'

/** Orders the seats of a film. `lapse` tells that they are free again. */
export function useFilmOrder(seats: () => MovieConfirmInfo | undefined, lapse: () => unknown, onRefused: () => void) {
  return useBooking<MovieOrderBody>({
    send: placeMovieOrder,
    keyOf: ({ recordId }) => recordId,
    async find(_, settled) {
      const { systemTime = '', quantity, ...info } = seats() ?? {}
      const { list } = await queryUserOrderPage({
        page: 1,
        pageSize: 10,
        businessTypes: [BusinessType.Entertainment],
        initStatusList: [EnjoyOrderStatus.ToBePay],
      })
      const order = list.find(
        ({ id = '', type, productId, num, orderTime = '' }) =>
          !settled.has(id) && type === EnjoyProductType.Movie && String(productId) === String(goodsIdOf(info)) && num === quantity && orderTime >= systemTime,
      )
      return order?.id
    },
    orderUrl: filmOrderUrl,
    payWindow: payWindows.movie,
    askCashier(orderId) {
      const order = { orderId, url: filmOrderUrl(orderId), goodsId: goodsIdOf(seats() ?? {}) }
      const callbackUrl = paySuccessUrl({ ...order, businessType: BusinessType.Entertainment, type: EnjoyProductType.Movie })
      return queryMovieAsyncOrder({ orderId, callbackUrl })
    },
    tell: (message) => (message === seatsAreGone ? lapse() : showServerMessage(message)),
    onRefused,
  })
}
