import { apiPrefixes } from '@/core/config'
import { dataOr } from './answers'
import { apiRequest, type CodeEnvelope } from './request'

export interface HolidayRecord {
  /** "YYYY-MM-DD". */
  date: string
  isRest?: boolean
  /** A weekend day that is worked for a holiday. */
  isWork?: boolean
  festival?: boolean | string
}

/** The holidays around a day; none when the service can't say. */
export const queryHolidayList = (date: string): Promise<HolidayRecord[]> =>
  apiRequest<CodeEnvelope<HolidayRecord[]>>({ url: `${apiPrefixes.httpServer}/holiday/list`, data: { date } })
    .then(dataOr<HolidayRecord[]>([]))
    .catch(() => [])
