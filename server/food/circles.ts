/*
 * Builds the food streets of a station's home page. The texts and pictures come from a fixed list,
 * while position and distance are borrowed from shops of the station's city, paired by index. A
 * city with fewer shops than texts shows fewer streets.
 */
import { MediaType } from '../../src/core/enums/media'
import { distanceText } from '../../src/core/utils/distance'
import { ok } from '../lib/answers'
import { encrypted } from '../lib/encrypted'
import { bodyOf, needs, service } from '../lib/service'
import { stored, withAddresses } from '../lib/stored'
import { cityOfStation } from './areas'
import { shops } from './shops.data'

/** Streets and squares where many eat. */
export const circleCalls = service()

const kinds = [
  ['夜市小吃街', '烤小豆腐、丝娃娃、冰浆一条街吃完，晚上七点后最热闹', 'food-lantern-night'],
  ['酸汤美食广场', '十几家酸汤馆挨着开，红酸配鱼，白酸配菜', 'suantang-fish'],
  ['老城粉面巷', '早上六点开门，肠旺面和羊肉粉都要趁早', 'noodle-changwang'],
  ['火锅一条街', '豆米火锅、辣子鸡火锅，冬天靠窗的位子要等', 'hotpot-bean'],
  ['苗家长桌宴', '一桌二十个菜，敬酒歌唱完才动筷', 'food-sticky-rice'],
  ['甜品集市', '糕粑稀饭和玫瑰冰粉', 'sweet-cake'],
] as const

circleCalls.post('/kqpHome/queryHomePage', encrypted, needs('areaId', 'lat', 'lon'), async (call) => {
  const { areaId = '', lat = 0, lon = 0 } = await bodyOf<{ areaId: string; lat: number; lon: number }>(call)
  // The first four digits of an area code name the city, so 5201 also covers its county 520102. An
  // unknown station leaves this undefined, and the list stays empty.
  const city = cityOfStation(areaId)?.slice(0, 4)
  // Capping at the number of kinds keeps the lookup kinds[at] below within bounds.
  const near = shops.filter(({ areaCode }) => city && areaCode.startsWith(city)).slice(-kinds.length)
  const foodCircle = near.map(({ areaCode, latitude, longitude }, at) => {
    const [name, circleDesc, picture] = kinds[at]!
    const id = `6${areaCode}${at}`
    return {
      id,
      circleId: id,
      circleName: name,
      circleDesc,
      distance: distanceText({ latitude: Number(lat), longitude: Number(lon) }, { latitude, longitude }),
      starRating: 5 - (at % 3) * 0.8,
      location: { lat: latitude, lon: longitude },
      // The third shows a film.
      circleMedia: at === 2 ? { type: MediaType.video, url: stored('/food/circle.mp4') } : { type: MediaType.image, url: stored(`/food/${picture}.jpg`) },
    }
  })
  return ok(call, withAddresses(call, { foodCircle }))
})
