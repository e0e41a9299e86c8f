import { phrase } from '@/core/utils/phrase'
/** When a set menu can be used; days are 1 for Monday to 7. */
export interface UseTime {
  /** "1,2,5" */
  use_day?: string
  /** 1 for the times below, else all day. */
  use_time_type?: number
  use_start_time?: string
  use_end_time?: string
  /** 1 where public holidays are left out. */
  holiday_use_state?: number
}

const dayNames = ['', '周一', '周二', '周三', '周四', '周五', '周六', '周日']

/** "周一至周三、周五": days in a row are told together. */
function daysText(list = ''): string {
  const days = list
    .split(',')
    .map((day) => parseInt(day, 10))
    .filter((day) => !Number.isNaN(day))
    .sort((a, b) => a - b)
  const runs: number[][] = []
  for (const day of days) {
    const run = runs[runs.length - 1]
    if (run && run[run.length - 1] === day - 1) run.push(day)
    else runs.push([day])
  }
  return runs
    .map((run) => (run.length > 2 ? [run[0]!, run[run.length - 1]!] : run).map((day) => dayNames[day] ?? '').join(run.length > 2 ? '至' : '、'))
    .join('、')
}

export function goodsUseTimeText(time: UseTime): string {
  const days = daysText(time.use_day)
  const hours = time.use_time_type === 1 ? phrase`${time.use_start_time} ~ ${time.use_end_time}` : ''
  const gap = days && hours ? ' ' : ''
  return `${days}${gap}${hours || '全时段'}可用${time.holiday_use_state === 1 ? ' 节假日不可用' : ''}`
}
