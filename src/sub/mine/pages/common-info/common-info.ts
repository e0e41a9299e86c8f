import { makeEnum, type EnumValue } from '@/core/enums/make-enum'

export const CommonInfoTab = makeEnum({ Contacts: 0, AddressType: 1 })
export type CommonInfoTab = EnumValue<typeof CommonInfoTab>

/** How many records a user can keep, and what he is told at the end. */
export const books = {
  [CommonInfoTab.Contacts]: { limit: 100, fullText: '超出最大常用旅客信息数，不能再添加了' },
  [CommonInfoTab.AddressType]: { limit: 20, fullText: '超出最大常用地址信息数，不能再添加了' },
}
