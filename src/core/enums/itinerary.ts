import { makeEnum, type EnumValue } from './make-enum'
import { byCode } from './tables'

/** How far a group tour is, as its agency has registered it. */
export const ItineraryStatus = makeEnum({ finish: 1, waiting: 2, published: 3, goout: 4 })
export type ItineraryStatus = EnumValue<typeof ItineraryStatus>

const labels = byCode({
  [ItineraryStatus.finish]: '已完成',
  [ItineraryStatus.waiting]: '待发布',
  [ItineraryStatus.goout]: '出行中',
})

/** Only numbers are codes here. */
export const itineraryStatusText = (status: unknown) => (typeof status === 'number' && labels[status]) || '已发布'
