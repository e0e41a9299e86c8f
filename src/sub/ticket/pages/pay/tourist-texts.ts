/*
 * Turns a ticket's rules on visitors and their documents into sentences for the buyer.
 * `touristNotice` says which document the purchase needs and uses `handleSpecialDocument` to list
 * the special ones; `visitorLimits` puts age and gender limits into words.
 */
import type { ScenicProductDetail } from '@/core/apis/ticket/products'
import { TicketFlag, TicketProductType } from '@/core/enums/scenic'
import { specialDocumentDisplayOrder, specialDocumentNames, SpecialDocumentType } from '@/core/enums/special-certificate'
import { ageRanges, genderPhrase, given, isFilled } from '../../rules/phrases'

/** Documents of which one must be shown, as "【学生证】或【军人证】". */
export function handleSpecialDocument(codes: Record<string, unknown> = {}): string {
  // Just the keys count, not their values. Codes without a name are dropped, and an empty map
  // gives an empty text.
  return Object.keys(codes)
    .filter((code) => specialDocumentNames[code])
    .sort((a, b) => specialDocumentDisplayOrder.indexOf(a) - specialDocumentDisplayOrder.indexOf(b))
    .map((code) => `【${specialDocumentNames[code] ?? ''}】`)
    .join('或')
}

export function touristNotice({ specialDocumentFlag, hmtAndOtherFlag, productType, specialDocumentCodesMap }: ScenicProductDetail): string {
  // Special documents come before the other two cases: a ticket with both flags set asks for the
  // certificate. For staff tickets the product's own codes are passed over for the one staff code.
  if (specialDocumentFlag) {
    const isStaff = productType === TicketProductType.staff
    const codes = isStaff ? { [SpecialDocumentType.businessStaffScenic]: true } : specialDocumentCodesMap
    return `温馨提示：购买当前票型，游客需完成${handleSpecialDocument(codes)}证件认证。`
  }
  if (hmtAndOtherFlag) return '温馨提示：当前票型使用【身份证】不可购票，游客需先添加港澳台或其他证件才可购票。'
  return '温馨提示：当前票型需使用【身份证】下单购票。'
}

/** Says which visitors the service accepts, before the form is filled in. */
export function visitorLimits({ visitorSetting: setting = {} }: ScenicProductDetail): string {
  // Without real names there are no limits to tell. `Number` lets the flag arrive as text as well.
  if (Number(setting.needRealName) !== TicketFlag.yes) return ''
  const ages = ageRanges(setting)
  return [given(`仅限${ages}的游客`, ages), genderPhrase(setting)].filter(isFilled).join('，')
}

/**
 * Numbered from 1 in the order of the array, one document to a line.
 */
export const otherDocumentsText = [
  '港澳居民来往内地通行证',
  '台湾居民来往大陆通行证',
  '港澳居民居住证',
  '台湾居民居住证',
  '外国人永久居民身份证',
  '定居国外的中国公民护照（华侨护照）',
]
  .map((name, at) => `${at + 1}、${name}`)
  .join('\n')
