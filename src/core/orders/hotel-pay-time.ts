import { shallowRef } from 'vue'
import { getHotelServerTime, getHotPayTime } from '@/core/apis/hotel/orders'
import { HotelOrderType } from '@/core/enums/hotel'
import { payTimeLeft, payWindows } from './pay-time'

const { HOT, TXFC, PMS_DINGDANLL } = HotelOrderType
const windows: Readonly<Record<number, number | undefined>> = { [TXFC]: payWindows.thirdMallHotel, [PMS_DINGDANLL]: payWindows.thirdMallHotel }

const minute = 60_000
const windowOf = (type: number | undefined, minutes: number) => (type === HOT ? minutes * minute : (windows[type ?? HOT] ?? payWindows.hotel))

/** The service's clock, and how long a package waits to be paid: asked once for all orders that are shown. */
const told = shallowRef<{ now: string; minutes: number }>()
let asking: Promise<void> | undefined

async function ask() {
  const [now, minutes] = await Promise.all([getHotelServerTime(), getHotPayTime()])
  if (now) told.value = { now, minutes }
  else asking = undefined
}

interface UnpaidOrder {
  /** A `HotelOrderType`. */
  orderType?: number
  orderTime?: string
}

/** Milliseconds left to pay; nothing as long as nobody knows. */
export function hotelPayTimeLeft({ orderType, orderTime }: UnpaidOrder): number | undefined {
  asking ??= ask()
  const window = told.value && windowOf(orderType, told.value.minutes)
  return window ? payTimeLeft(orderTime, told.value?.now, window) : undefined
}

/** By the service's own clock, asked anew; false when it can't say. */
export async function isHotelPayTimeOver({ orderType, orderTime }: UnpaidOrder): Promise<boolean> {
  const now = await getHotelServerTime()
  const window = windowOf(orderType, told.value?.minutes ?? 0)
  return Boolean(now && window) && payTimeLeft(orderTime, now, window) === 0
}
