import { apiPrefixes } from '@/core/config'
import type { Position, WeatherCity } from '@/core/stores/location'
import { dataOrNothing, dataOrReject, isSuccess, ServerError } from './answers'
import { apiRequest, type CodeEnvelope } from './request'

const main = apiPrefixes.httpServer

/** The address of a point, as the map service names it. */
export interface AreaInfo {
  regeocode?: { formatted_address?: string; addressComponent?: { adcode?: string } }
}

export const queryAreaAllInfo = ({ latitude, longitude }: Position): Promise<AreaInfo> =>
  apiRequest<CodeEnvelope<AreaInfo>>({ url: `${main}/mall/area/queryAreaAllInfo`, method: 'POST', data: { latitude, longitude } }).then(dataOrReject)

interface CityRecord extends WeatherCity {
  positionSetting?: Record<string, unknown>
}

export const queryWeather = () => apiRequest<CodeEnvelope<CityRecord[]>>({ url: `${main}/mall/area/queryWeather` })

/** `regionCode` names the city that holds the point. */
export const queryAreaInfo = ({ latitude, longitude }: Position) =>
  apiRequest<CodeEnvelope<{ regionCode?: string; province?: string; city?: string; regionName?: string }>>({
    url: `${main}/mall/area/queryAreaInfo`,
    method: 'POST',
    data: { latitude, longitude },
  })

export interface CityList {
  /** The city that holds the position, the first one without it. */
  currentIndex: number
  citys: WeatherCity[]
}

const weatherIcons = ({ condCode }: WeatherCity) =>
  condCode && {
    weatherIcon: `${apiPrefixes.obs}/weather/${condCode}.png`,
    weatherWhiteIcon: `${apiPrefixes.obs}/weather-white/${condCode}.png`,
  }

/** The province's cities with their weather; rejects when there is no list. */
export async function queryWeatherCities(position?: Position): Promise<CityList> {
  const [weather, area] = await Promise.all([
    queryWeather(),
    position ? queryAreaInfo(position).then(dataOrNothing, () => undefined) : undefined,
  ])
  if (!isSuccess(weather) || !weather?.data) throw new ServerError('')
  const citys = weather.data.map(({ positionSetting, ...city }) => ({ ...city, ...positionSetting, ...weatherIcons(city) }))
  const found = citys.findIndex(({ regionCode }) => regionCode === area?.regionCode)
  return { currentIndex: Math.max(found, 0), citys }
}

/** The list with the city that holds the position; nothing when there is no list. */
export async function queryCurrentWeatherCity(position?: Position): Promise<(CityList & { city?: WeatherCity }) | undefined> {
  const list = await queryWeatherCities(position).catch(() => undefined)
  return list && { ...list, city: list.citys[list.currentIndex] }
}
