/*
 * Answers for a travel agency's register of group tours: a list for a mobile number, the details
 * of one tour by its code, and the names of regions. The tours are written as short rows, and
 * tourOf works out dates, daily plan, guides and cars from them anew for each call. The names of
 * regions come from a map built once from the area tree.
 */
import type { AgencyItineraryDetail } from '../src/core/apis/itineraries'
import { ItineraryStatus } from '../src/core/enums/itinerary'
import { ok, okErrorCode, Refusal } from './lib/answers'
import { areaTree } from './lib/areas'
import { dayFromToday } from './lib/dates'
import { bodyOf, needs, service } from './lib/service'
import { stored, withAddresses } from './lib/stored'
import { plain } from './partner'
import { merchantOf, spots } from './ticket/spots.data'

/** Group tours that travel agencies register for the mobile numbers of their guests. It knows no sessions. */
export const groupTours = service()
/** Names the regions of its tours. */
export const partnerAreas = service()

/**
 * The one number that has tours; it is compared with what plain makes of the number sent.
 */
const guest = '13800000001'

/**
 * A function, so that the dates follow the current day. tourOf takes the first days - 1 of these:
 * none for one day, one for two days, both for longer tours.
 */
const guides = (): AgencyItineraryDetail['guideData'] => [
  {
    guideInfo: { avatar: stored('/avatar/guide-1.jpg'), name: '潘志明', gender_text: '男', national_text: '6', tour_credentials: 'D-5201-008866', edu_text: '5', lang_text: '0', level_text: '3' },
    booking_start_date: dayFromToday(2),
    booking_end_date: dayFromToday(4),
  },
  {
    guideInfo: { avatar: '', name: '吴秀兰', gender_text: '女', national_text: '11', tour_credentials: 'D-5226-001207', edu_text: '4', lang_text: '1', level_text: '2' },
    booking_start_date: dayFromToday(3),
    booking_end_date: dayFromToday(4),
  },
]

/**
 * firstDay counts from today and is negative for the past. spotsAt holds positions in spots, one
 * for each day from the first on, and may be shorter than the tour. counties are six-digit codes.
 */
type Row = [code: string, name: string, status: ItineraryStatus, firstDay: number, days: number, spotsAt: number[], counties: string[]]

const rows: Row[] = [
  ['GZ2025120801', '黔东南苗侗风情3日团', ItineraryStatus.published, 2, 3, [1, 5, 10], ['522634', '522625', '522631']],
  ['GZ2025120702', '黄果树龙宫2日亲子团', ItineraryStatus.goout, 0, 2, [0, 2], ['520423', '520402']],
  ['GZ2025110303', '梵净山一日登顶', ItineraryStatus.finish, -34, 1, [3], ['520621']],
  ['GZ2025121504', '赤水丹霞瀑布4日', ItineraryStatus.waiting, 9, 4, [8], []],
]

/**
 * Reordering spots changes the addresses and plans of all tours, since they are found by position.
 */
const addressOf = (at = 0) => spots[at]!.city + spots[at]!.address

/**
 * The first day counts too: a tour of 3 days that starts in 2 days ends in 2 + 3 - 1 = 4. Guests
 * are empty objects, 12 + days of them, so they tell only their number. A county such as 522634
 * becomes "520000000000-522600000000-522634000000": province, prefecture and county, each filled
 * up to twelve digits.
 */
const tourOf = ([code, name, status, firstDay, days, spotsAt, counties]: Row): AgencyItineraryDetail => ({
  code,
  name,
  status,
  group_type_text: '散客拼团',
  region_type_text: '省内游',
  use_car_type_text: days > 1 ? '旅游大巴' : '商务车',
  start_time: `${dayFromToday(firstDay)} 08:00`,
  end_time: `${dayFromToday(firstDay + days - 1)} 18:00`,
  start_address: '贵阳市观山湖区贵阳北站',
  end_address: addressOf(spotsAt.at(-1)),
  userData: Array.from({ length: 12 + days }, () => ({})),
  via_region_province_code: counties.map((county) => `520000000000-${county.slice(0, 4)}00000000-${county}000000`),
  planData: Array.from({ length: days }, (_, at) => {
    // A day beyond spotsAt looks up position -1, which an array doesn't have, and so has no spot.
    // The tour of 4 days with one spot has stops on its first day only.
    const spot = spots[spotsAt[at] ?? -1]
    const stop = (from: string, to: string, short_name: string, address?: string) => {
      return { start_time_text: from, end_time_text: to, enterprise_data: { short_name, merge_region_code_text: spot && `贵州省${spot.city}`, address } }
    }
    // A day with a spot has the visit and then a hotel in the same city, for which no address is
    // given.
    const items = spot ? [stop('09:30', '15:00', spot.name, spot.address), stop('18:00', '21:00', `${spot.city}团队酒店`)] : []
    return { date: dayFromToday(firstDay + at), items }
  }),
  enterpriseData: { name: '黔山国际旅行社有限公司', credit_code: '91520100MA6E8RTP2K', business_range: '国内旅游业务、入境旅游业务', address: merchantOf(spots[17]!).address },
  guideData: days > 1 ? guides()?.slice(0, days - 1) : [],
  carData: [{ plate_number: '贵A·D3866', seat_num: 45, brand: '宇通客车' }, ...(days > 2 ? [{ plate_number: '贵A·8F219', seat_num: 7, brand: '' }] : [])],
})

/** Their days move on with the calendar. */
const tours = () => rows.map(tourOf)

groupTours.post('/getUserPvkTravelList', needs('userMobile'), async (call) => {
  const { userMobile } = await bodyOf<{ userMobile: string }>(call)
  // Any other number gets an empty list and no refusal.
  if (plain(userMobile) !== guest) return okErrorCode(call, [])
  // The list carries only what a summary needs; plan, guides and cars come with the single tour.
  const list = tours().map(({ code, name, status, start_time, end_time, start_address, end_address }) => {
    return { code, name, status, start_time, end_time, start_address, end_address }
  })
  return okErrorCode(call, list)
})

groupTours.post('/getUserPvkTravelItemByCode', needs('code'), async (call) => {
  const { code } = await bodyOf<{ code: string }>(call)
  // The code has to match exactly, and one that isn't found is refused.
  const found = tours().find((tour) => tour.code === code)
  if (!found) throw new Refusal('行程不存在或已删除')
  return okErrorCode(call, withAddresses(call, found))
})

/**
 * Only counties are keys, each with the names of its city and province. The codes of cities and
 * provinces find nothing.
 */
const regions = new Map(
  areaTree.flatMap(({ name: provinceName, child }) =>
    child.flatMap(({ name: cityName, child: counties }) =>
      counties.map(({ code, name: countyName }) => [code, { provinceName, cityName, countyName }] as const),
    ),
  ),
)

partnerAreas.post('/getAreaList', async (call) => {
  const codes = Object.values(await bodyOf<Record<string, string>>(call))
  // Unknown codes are dropped, so the answer can be shorter than the question and can't be matched
  // to it by position.
  return ok(
    call,
    codes.flatMap((code) => regions.get(code ?? '') ?? []),
  )
})
