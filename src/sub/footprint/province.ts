import { loadCachedObsJson } from '@/core/apis/obs-json'

/** An entry of the table of prefectures (grade 1) and counties (grade 2). */
export interface FootprintArea {
  code: number
  name: string
  grade: number
  /** The code of a county's prefecture. */
  parent?: number
}

export type ProvinceOutline = GeoJSON.FeatureCollection<GeoJSON.Polygon | GeoJSON.MultiPolygon, { adcode: number; name: string }>

const isOutline = (content: unknown): content is ProvinceOutline =>
  typeof content === 'object' && content !== null && 'features' in content && Array.isArray(content.features)

const isAreaTable = (content: unknown): content is FootprintArea[] => Array.isArray(content)

export const loadProvinceOutline = () => loadCachedObsJson('/footprint/mapData', isOutline)

export async function loadFootprintAreas() {
  const table = await loadCachedObsJson('/footprint/areaData', isAreaTable)
  // The codes may be texts.
  const areas = table.map((area) => ({ ...area, code: Number(area.code), parent: Number(area.parent) }))
  return { prefectures: areas.filter(({ grade }) => grade === 1), counties: areas.filter(({ grade }) => grade === 2) }
}

/** More counties can't be lit at once. */
export const mostAtOnce = 10
export const tooMany = `一次最多只能添加${mostAtOnce}个区县`
