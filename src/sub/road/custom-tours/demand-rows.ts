import type { CustomTourDemandBody } from '@/core/apis/road/custom-tours'
import { tourFields } from './tour-fields'

/** Both days; the way back without its year where that is the same one. */
function tripDates(startDate: string, endDate: string): string {
  if (!startDate) return ''
  return `${startDate} 至 ${endDate.slice(endDate.slice(0, 4) === startDate.slice(0, 4) ? 5 : 0) || '-'}`
}

const titles: Record<string, string> = {
  ...Object.fromEntries(Object.entries(tourFields).map(([name, { title }]) => [name, title])),
  destination: '目的地',
  moreDemands: '更多需求',
}

/** A wish as it is read back, line by line in the order of its fields; the ends of a journey share one. */
export const demandRows = ({ travelType: _form, endDate, ...wish }: CustomTourDemandBody) =>
  Object.entries(wish).map(([field, text = '']) =>
    field === 'startDate' && endDate !== undefined ? ['出发/返程日期', tripDates(text, endDate)] : [titles[field], text],
  )
