import type { FilterEntry } from '@/components/lists/filter-bar/filters'

/** The prefectures as the supervision platform lists them. */
export const monitoringPrefectures = [
  { name: '全部', code: '520000' },
  { name: '贵阳市', code: '520100' },
  { name: '六盘水市', code: '520200' },
  { name: '遵义市', code: '520300' },
  { name: '安顺市', code: '520400' },
  { name: '毕节市', code: '520500' },
  { name: '铜仁市', code: '520600' },
  { name: '黔西南', code: '522300' },
  { name: '黔东南', code: '522600' },
  { name: '黔南', code: '522700' },
] as const

/** What guides can be narrowed to; an empty value doesn't. */
export const guideFilters = [
  {
    name: 'column',
    title: '排序',
    options: [
      { label: '综合排序', value: '' },
      { label: '等级排序', value: 'levels' },
    ],
  },
  {
    name: 'lang',
    title: '语言',
    options: [
      { label: '全部语言', value: '' },
      { label: '普通话', value: '3' },
      { label: '英语', value: '1' },
      { label: '其他', value: '-1' },
    ],
  },
  {
    name: 'sex',
    title: '性别',
    options: [
      { label: '全部性别', value: '' },
      { label: '男', value: '1' },
      { label: '女', value: '2' },
    ],
  },
] as const satisfies readonly FilterEntry[]
