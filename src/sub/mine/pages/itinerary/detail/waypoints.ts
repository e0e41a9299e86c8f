import { getAreaList, type AgencyItineraryDetail } from '@/core/apis/itineraries'

/** The last region of a path, without the six digits that say nothing. */
export const waypointRegionCodes = ({ via_region_province_code: paths = [] }: AgencyItineraryDetail): string[] =>
  paths.map((path) => path.split('-').pop()!.slice(0, -6))

/** The regions between start and end, one line each. */
export async function waypointLines(tour: AgencyItineraryDetail): Promise<string[]> {
  const codes = waypointRegionCodes(tour)
  const regions = codes.length ? await getAreaList(codes) : []
  return (regions ?? []).map(({ provinceName, cityName, countyName }) => `${provinceName} ${cityName} ${countyName}`)
}
