/** What the forms about tours ask for, under the names that the services know. */
interface TourField {
  title: string
  placeholder?: string
  /** Dates are chosen in a calendar; two of them are the ends of one journey. */
  kind?: 'digit' | 'tel' | 'date'
  maxLength?: number
}

export const tourFields = {
  name: { title: '姓名', placeholder: '如何称呼您', maxLength: 20 },
  mobile: { title: '联系方式', kind: 'tel' },
  startDate: { title: '出发日期', kind: 'date' },
  endDate: { title: '返程日期', kind: 'date' },
  travelDays: { title: '游玩天数', kind: 'digit' },
  travelNums: { title: '出行人数', kind: 'digit' },
  budgetPer: { title: '人均预算', kind: 'digit' },
} satisfies Record<string, TourField>

export type TourFieldName = keyof typeof tourFields

export const tourField = (name: TourFieldName): TourField => tourFields[name]
