/*
 * Makes up the weather of the province and its cities from the date alone, and finds the city for
 * a county code or a position. No random number or stored state is involved, so the same date
 * gives the same answer. The list of cities feeds all three functions, and its first entry, the
 * province, doubles as their fallback or special case.
 */
import { dayFromToday } from '../lib/dates'
import { stored } from '../lib/stored'

/**
 * weather takes out regionCode and warmer and sends the other fields as positionSetting, so a
 * field added here shows up in the answer too.
 */
interface City {
  regionCode: string
  regionName: string
  latitude: number
  longitude: number
  /** Warmer than the capital by so many degrees. */
  warmer: number
  slogan: string
  banner: string
}

const city = (
  regionCode: string,
  regionName: string,
  latitude: number,
  longitude: number,
  warmer: number,
  slogan: string,
  picture: string,
): City => ({ regionCode, regionName, latitude, longitude, warmer, slogan, banner: stored(`/destination/${picture}.jpg`) })

export const province = '520000'

/**
 * The province must stay first: placeOf falls back to it and regionAt skips it. County 520423 is
 * looked up as 520400, so each city code has to end in 00.
 */
const cities: City[] = [
  city(province, '贵州', 26.598194, 106.70741, 0, '山地公园省，一步一景', 'guizhou-mountain-lake'),
  city('520100', '贵阳', 26.647, 106.6302, 0, '甲秀楼下吹风，青岩城里吃粉', 'guiyang-qingyan-ancient'),
  city('520300', '遵义', 27.7256, 106.9272, 1, '赤水看瀑，茅台闻香', 'zunyi-chishui-falls'),
  city('520400', '安顺', 26.2534, 105.9476, 0, '黄果树的水声，三里外就听见', 'anshun-huangguoshu-falls'),
  city('520200', '六盘水', 26.5927, 104.8304, -2, '夏天19℃，冬天能滑雪', 'liupanshui-snow-mountain'),
  city('520600', '铜仁', 27.7183, 109.1896, 2, '登梵净山，等一场云海', 'tongren-fanjing-summit'),
  city('520500', '毕节', 27.2985, 105.2863, -2, '百里杜鹃，织金洞天', 'bijie-zhijin-cave'),
  city('522300', '黔西南', 25.092, 104.8955, 3, '万峰成林，田在峰间', 'xingyi-wanfenglin-blossom'),
  city('522600', '黔东南', 26.5669, 107.9811, 1, '千户苗寨的灯，侗寨鼓楼的歌', 'kaili-xijiang-miao-night'),
  city('522700', '黔南', 26.2582, 107.5232, 1, '小七孔的水，天眼上的星', 'duyun-xiaoqikong-river'),
]

/** Night and noon in the capital, from January on. */
const temperatures = [[2, 8], [4, 10], [8, 15], [12, 20], [16, 24], [19, 26], [21, 28], [20, 28], [17, 25], [13, 20], [9, 16], [4, 11]]

const skies = {
  winter: ['cloudy', 'snow', 'partly', 'rain', 'fog'],
  spring: ['partly', 'rain', 'cloudy', 'sunny'],
  summer: ['sunny', 'storm', 'partly', 'rain'],
  autumn: ['sunny', 'partly', 'cloudy', 'rain'],
}
/** These cities always have the same weather, so that it can be looked at. */
const steady: Partial<Record<string, string>> = { 520300: 'rain', 522300: 'sunny' }
/**
 * In the order that the month calculation in weather counts on, with winter at 0.
 */
const seasons = [skies.winter, skies.spring, skies.summer, skies.autumn]

/** Today's weather of every city; the same all day long. */
export function weather(today = dayFromToday()) {
  const [, month = 0, date = 0] = today.split('-').map(Number)
  // The remainder moves December to 0, beside January and February: 12 gives 0 for winter, 3 gives
  // 1 for spring, 11 gives 3 for autumn.
  const sky = seasons[Math.floor((month % 12) / 3)] ?? skies.spring
  const [night = 0, noon = 0] = temperatures[month - 1] ?? []
  return cities.map(({ regionCode, warmer, ...positionSetting }, index) => {
    // The province and the capital, at index 0 and 1, both count as 1 and so share a sky. On the
    // 15th in spring that is (15 + 1) % 4 = 0, partly.
    const condCode = steady[regionCode] ?? sky[(date + (index || 1)) % sky.length]
    // Snow pulls the night down to -2 or lower: a night of 2 with warmer 0 gives 4 degrees off.
    // Noon and the average drop by as much.
    const colder = condCode === 'snow' ? Math.max(0, night + warmer + 2) : 0
    return {
      regionCode,
      temperature: String(Math.round((night + noon) / 2) + warmer - colder),
      tmpMin: String(night + warmer - colder),
      tmpMax: String(noon + warmer - colder),
      condCode,
      positionSetting,
    }
  })
}

/** Where the city of a county lies. */
export const placeOf = (county: string) => cities.find(({ regionCode }) => regionCode === `${county.slice(0, 4)}00`) ?? cities[0]!

/** The city that a position is nearest to; the province for one outside it. */
export function regionAt(latitude: number, longitude: number): string {
  // Written as a negation so that NaN, which fails every comparison, also ends up at the province.
  if (!(latitude > 24.6 && latitude < 29.3 && longitude > 103.5 && longitude < 109.7)) return province
  // Measured in degrees, which is enough to rank the cities but is no length in metres.
  const distance = (at: City) => Math.hypot(at.latitude - latitude, at.longitude - longitude)
  return cities.slice(1).reduce((nearest, next) => (distance(next) < distance(nearest) ? next : nearest)).regionCode
}
