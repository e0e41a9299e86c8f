/*
 * Gives a signed-in user one list of his reviews from all lines of business. Reviews of scenic
 * spots come from the evaluations kept with the tickets and are brought into the common shape
 * here; the others are samples that belong to one user. Both are joined, paged as one list and
 * only then given their final form.
 */
import { BusinessType } from '../src/core/enums/business-type'
import { MediaType } from '../src/core/enums/media'
import { ok, pageOf } from './lib/answers'
import { dayFromToday } from './lib/dates'
import { service } from './lib/service'
import { signedIn } from './lib/session'
import { stored, withAddresses } from './lib/stored'
import { evaluationsBy } from './ticket/evaluations'

/** What users have written about their orders, over all lines of business. */
export const reviews = service()

const picture = (name: string) => stored(`/comment/${name}.jpg`)
const film = (name: string) => ({ type: MediaType.video, url: stored(`/comment/${name}.mp4`), coverUrl: picture(name) })
/**
 * The first name serves twice, for the film with its cover and for the first picture, so two names
 * give three entries. The list is turned into JSON and then wrapped in JSON again, so a reader has
 * to parse `description` and after that its `resList`.
 */
const media = (...names: string[]) => {
  const pictures = names.map((name) => ({ type: MediaType.image, url: picture(name), coverUrl: '' }))
  return { description: JSON.stringify({ resList: JSON.stringify([film(names[0] ?? ''), ...pictures]) }) }
}

/** One for each kind of card; the last has only stars, the food order has no card. */
const samples: { businessType: number; name: string; comment: string; urls?: string[]; description?: string; itemScore?: object; rate?: number }[] = [
  {
    businessType: BusinessType.Hotel,
    name: '黄果树观瀑酒店',
    comment: '推窗就是瀑布，晚上水声有点大，睡得浅的朋友可以要背面的房间。',
    itemScore: { facility_score: 4.5, service_score: 5, figure_score: 5, room_score: 4, environment_score: 5 },
    ...media('hotel-huangguoshu', 'hotel-room-libo'),
  },
  {
    businessType: BusinessType.Route,
    name: '梵净山赏雪·镇远 3日',
    comment: '导游讲得细，中途不进店。第二天走得多，鞋子要合脚。',
    itemScore: { scheduling_rate: 4.5, tour_guide_rate: 5, hotel_catering_rate: 4, transportation_rate: 0 },
    urls: [picture('fanjing-summit-snow')],
  },
  { businessType: BusinessType.Foods, name: '凯里酸汤鱼 双人餐', comment: '酸得正好。' },
  {
    businessType: BusinessType.Buy,
    name: '丹寨蜡染方巾',
    comment: '手工的，每条不一样。',
    itemScore: { sku_scope: 5, shop_description_scope: 4.9, shop_service_scope: 5, shop_arrival_scope: 3 },
    urls: [picture('batik-gift')],
  },
  { businessType: BusinessType.Entertainment, name: '美丽西江 晚场演出', comment: '坐第三排最好，飞歌一开口就起鸡皮疙瘩。', rate: 5 },
  { businessType: BusinessType.Homestay, name: '西江半山吊脚楼', comment: '', itemScore: { service_score: 5, environment_score: 4.5 } },
]

/**
 * The samples are shown to this user alone; others see just their own evaluations of spots.
 */
const writer = '2013800000001'

reviews.get('/listUserComment', signedIn, (call) => {
  const { world, person } = call.var
  const { pageNo, pageSize } = call.req.query()
  // The fields are renamed to those of the samples, and the media are packed twice as in `media`,
  // so that a client can read both sorts in the same way.
  const ofSpots = evaluationsBy(world, person).map(({ id, scenicName: name, createTime, content: comment, rate, resList }) => ({
    id,
    businessType: BusinessType.Scenic,
    name,
    publishDate: createTime,
    comment,
    itemScore: { rate },
    description: JSON.stringify({ resList: JSON.stringify(resList) }),
  }))
  // Samples are dated when they are asked for: the first nine days ago, each further one 20 days
  // earlier, the sixth 109 days ago. Their ids, c1 to c6, follow their places, so a new sample
  // belongs at the end if the others are to keep theirs.
  const others = samples.map((sample, at) => ({ id: `c${at + 1}`, publishDate: `${dayFromToday(-9 - at * 20)} 20:15:00`, ...sample }))
  // Nothing is sorted by date: the evaluations of spots stand before the samples. `total` counts
  // both, whatever the page.
  const { records, total } = pageOf([...ofSpots, ...(person.userId === writer ? others : [])], pageNo, pageSize)
  // The type goes out as text. Doing it after the paging covers both sources in one step.
  const list = records.map((review) => ({ ...review, businessType: String(review.businessType) }))
  return ok(call, withAddresses(call, { list, total }))
})
