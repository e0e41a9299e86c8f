/*
 * Maps area codes to the cities that have a food station, and back. A station id is the city's
 * code behind a fixed prefix, so it needs no table of its own, and cityOfStation only has to cut
 * the prefix off.
 */
import { fail, ok } from '../lib/answers'
import type { Area } from '../lib/areas'
import { encryptedAnswer } from '../lib/encrypted'
import { needs, service } from '../lib/service'
import { servedCities } from './shops.data'

/** Which cities have a food station. */
export const areaCalls = service()

/**
 * A county's code leads to its parent city, so callers in any county of a served city get the same
 * station.
 */
const cityOf = (code: string) => servedCities.find((city) => city.code === code || city.child.some((county) => county.code === code))

const stationPrefix = '9'

/** The city that a station serves. */
export const cityOfStation = (id: string) => cityOf(id.slice(stationPrefix.length))?.code

areaCalls.get('/areaManage/locateSite', encryptedAnswer, needs('addressCode'), (call) => {
  const city = cityOf(call.req.query('addressCode') ?? '')
  return city ? ok(call, { id: stationPrefix + city.code }) : fail(call, '该地区暂未开通美食服务', 404)
})

/** Their codes are numbers here. */
const districtOf = ({ code, name, child }: Area): object => ({ adCode: Number(code), name, childList: child.map(districtOf) })

areaCalls.get('/areaManage/listDisplayDistricts', encryptedAnswer, (call) => ok(call, servedCities.map(districtOf)))
