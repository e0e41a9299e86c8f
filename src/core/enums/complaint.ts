import { makeEnum, type EnumValue } from './make-enum'
import { byCode } from './tables'

/** How far a complaint has come. */
export const ComplaintStatus = makeEnum({ pending: 0, inProgress: 1, processed: 2 })
export type ComplaintStatus = EnumValue<typeof ComplaintStatus>

export const complaintStatusLabels = byCode({
  [ComplaintStatus.pending]: '待处理',
  [ComplaintStatus.inProgress]: '处理中',
  [ComplaintStatus.processed]: '已处理',
})

export const complaintKindLabels = byCode({ 1: '投诉', 2: '意见和建议', 3: '执法' })

/** What kind of party a complaint is about. */
export const complainedPartyLabels = byCode({
  15000: '导游',
  12000: '旅行社',
  17000: '酒店/民宿',
  13000: '景区',
  16000: '购物店',
  18000: '餐饮店',
})
