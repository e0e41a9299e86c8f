/*
 * Gives the home its weather, the city at a position and the hot words of a region. Both calls for
 * a position share areaAsked and differ only in the shape of the answer.
 */
import { province as ownProvince } from '../../src/core/config/province'
import { ok } from '../lib/answers'
import { areaTree } from '../lib/areas'
import { bodyOf, needs, service, type Call } from '../lib/service'
import { withAddresses } from '../lib/stored'
import { province, regionAt, weather } from './weather'

/** What stands around the layout of the home: cities and their weather, hot words. */
export const home = service()

home.get('/mall/area/queryWeather', (call) => ok(call, withAddresses(call, weather())))

/**
 * The city is looked up among the children of the first province in the tree. It is undefined when
 * regionAt gives a code that isn't one of them, and both callers have to cope with that.
 */
async function areaAsked(call: Call) {
  const { latitude, longitude } = await bodyOf<{ latitude: number; longitude: number }>(call)
  const regionCode = regionAt(Number(latitude), Number(longitude))
  return { regionCode, city: areaTree[0]?.child.find(({ code }) => code === regionCode)?.name }
}

home.post('/mall/area/queryAreaInfo', needs('latitude', 'longitude'), async (call) => {
  const { regionCode, city } = await areaAsked(call)
  // Without a city only regionCode is sent, since spreading undefined adds no fields.
  return ok(call, { regionCode, ...(city && { province: ownProvince.fullName, city, regionName: city }) })
})

home.post('/mall/area/queryAreaAllInfo', needs('latitude', 'longitude'), async (call) => {
  // The empty default keeps the word undefined out of the address text.
  const { regionCode, city = '' } = await areaAsked(call)
  return ok(call, { regeocode: { formatted_address: `贵州省${city}人民路1号`, addressComponent: { adcode: regionCode } } })
})

/**
 * The entry of the province also serves regions that have none of their own, so it has to stay.
 */
const hotWords: Partial<Record<string, string[]>> = {
  [province]: ['梵净山看雪', '石阡温泉', '西江千户苗寨', '酸汤鱼', '黄果树瀑布'],
  520100: ['青岩古镇', '花溪牛肉粉', '息烽温泉', '甲秀楼夜景'],
  520200: ['乌蒙滑雪场', '水城羊肉粉', '梅花山索道'],
  520300: ['赤水大瀑布', '遵义会议会址', '茅台镇一日游'],
  520400: ['黄果树瀑布', '龙宫', '旧州古镇', '坝陵河大桥'],
  520500: ['织金洞', '乌江源百里画廊', '百里杜鹃'],
  520600: ['梵净山看雪', '石阡古温泉', '朱砂古镇'],
  522300: ['万峰林', '马岭河峡谷', '二十四道拐'],
  522600: ['西江千户苗寨', '肇兴侗寨', '镇远夜游船', '剑河温泉'],
  522700: ['荔波小七孔', '中国天眼', '都匀毛尖'],
}

home.post('/mall/home/query', needs('elementNameList'), async (call) => {
  const { areaCode = province } = await bodyOf<{ areaCode: string }>(call)
  // A region without words gets those of the province, but the ids below still begin with the code
  // that was asked for: 520100 gives 5201000, 5201001 and so on.
  const words = hotWords[areaCode] ?? hotWords[province] ?? []
  return ok(call, {
    activityList: [],
    liveStreamVO: { nextInterval: 4 },
    popularRecommendList: words.map((name, index) => ({ id: `${areaCode}${index}`, name })),
  })
})
