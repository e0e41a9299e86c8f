import { makeEnum, type EnumValue } from './make-enum'

/** The province as a whole. */
export const RegionCode = makeEnum({ guizhou: '520000' })
export type RegionCode = EnumValue<typeof RegionCode>

/** The prefectures to filter by, the whole province first. */
export const prefectureOptions: readonly { readonly name: string; readonly code: string }[] = [
  { name: '全部', code: RegionCode.guizhou },
  { name: '贵阳市', code: '520100' },
  { name: '遵义市', code: '520300' },
  { name: '安顺市', code: '520400' },
  { name: '六盘水市', code: '520200' },
  { name: '铜仁市', code: '520600' },
  { name: '毕节市', code: '520500' },
  { name: '黔西南州', code: '522300' },
  { name: '黔东南州', code: '522600' },
  { name: '黔南州', code: '522700' },
]
