import dayjs from 'dayjs'

/** The campaign counts in periods of ten days. */
export const reviewPeriodLabels = [
  '第一期：7月15日-7月24日',
  '第二期：7月25日-8月3日',
  '第三期：8月4日-8月13日',
  '第四期：8月14日-8月23日',
  '第五期：8月24日-9月2日',
  '第六期：9月3日-9月12日',
  '第七期：9月13日-9月22日',
  '第八期：9月23日-10月2日',
  '第九期：10月3日-10月12日',
  '第十期：10月13日-10月22日',
]

const reviewPeriodYear = 2025

/** The first and the last day that a label names; one that ends before it begins ends in the next year. */
export function parseReviewPeriod(label: string, year = reviewPeriodYear): [start: string, end: string] | undefined {
  const dates = /(\d{1,2})月(\d{1,2})日-(\d{1,2})月(\d{1,2})日/.exec(label)
  if (!dates) return undefined
  const [month = 1, day = 1, lastMonth = 1, lastDay = 1] = dates.slice(1).map(Number)
  const start = dayjs(new Date(year, month - 1, day))
  const end = dayjs(new Date(year, lastMonth - 1, lastDay))
  return [start.format('YYYY-MM-DD'), end.add(end.isBefore(start) ? 1 : 0, 'year').format('YYYY-MM-DD')]
}

export const periodWindow = (period: number) => {
  const [start, end] = parseReviewPeriod(reviewPeriodLabels[period] ?? '') ?? ['', '']
  return { queryStartDateTime: `${start} 00:00:00`, queryEndDateTime: `${end} 23:59:59` }
}

/** The one that a day lies in; outside the campaign the first. */
export const periodOf = (day: string) =>
  Math.max(0, reviewPeriodLabels.findIndex((label) => {
    const [start = '', end = ''] = parseReviewPeriod(label) ?? []
    return start <= day && day <= end
  }))
