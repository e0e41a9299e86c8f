/*
 * Turns a route into its days, each with three fixed stops and an evening one: a hotel, or on the
 * last day the ride home. Stops point to what they show through a JSON string, which is empty
 * where there is nothing to open.
 */
import type { TourRoute } from './routes.data'

const hotels = ['2003', '2001', '2004', '2002']

/** The days of a route with their stops, which the hotel and the scenic service know more about. */
export function tripOf({ id, days, spots, special }: TourRoute) {
  return Array.from({ length: days }, (_, at) => {
    // Starts over when there are more days than spots: the fifth day of 4001, which has four, is
    // at the first again. A route without spots would fail here.
    const spot = spots[at % spots.length]!
    const isLast = at === days - 1
    const stop = (number: number, tripTime: string, tripName: string, tripType: string, target?: object, remark = '') => ({
      id: `${id}-${at + 1}-${number}`,
      tripTime,
      tripName,
      tripType,
      json: target ? JSON.stringify(target) : '',
      remark,
    })
    // The only day of a one-day route is first and last at once: it is named as a departure but
    // still ends with the ride home.
    return {
      id: `${id}-${at + 1}`,
      day: at + 1,
      name: at === 0 ? `集合出发，${spot.name}` : isLast ? `${spot.name}，返程` : spot.name,
      scenicSpot: [...new Set([spot.name, spot.points[0]])].join('、'),
      tripList: [
        stop(1, '08:00', at === 0 ? '酒店接客人' : '早餐后出发', '', undefined, '请提前10分钟在大堂等候。'),
        stop(2, '10:00', `游览${spot.name}`, 'scenic', { scenicId: spot.scenicId }),
        stop(3, '14:00', spot.points[0]!, 'spot', { spotId: `${spot.scenicId}-1` }, '自由活动约1小时。'),
        isLast
          ? stop(4, '17:00', '送机场或高铁站', '')
          : stop(4, '18:30', '入住酒店', 'hotel', { hotel: { id: hotels[at % hotels.length], dataSource: at % 2 ? 4 : 0 } }),
        // One stop whose target can't be read.
        ...(special === 'withoutDates' && at === 0 ? [{ ...stop(5, '20:00', '坝陵河夜景', 'spot'), json: '{"spotId":' }] : []),
      ],
    }
  })
}
