import dayjs from 'dayjs'
import { TravelOrderType } from '@/core/enums/travel-order'

/** A car with a driver for days; every other order of the same business is a transfer. */
export const isCharter = ({ orderType }: { orderType?: number }) => orderType === TravelOrderType.Charter

/** How orders of rides write their times. */
export const rideTime = (time?: string) => time && dayjs(time).format('YYYY年MM月DD日 HH:mm:ss')
