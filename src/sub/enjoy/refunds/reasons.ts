import { EnjoyRefundReasonType } from '@/core/enums/enjoy-order'

const { Personal, Business } = EnjoyRefundReasonType

const optionsOf = (texts: string[]) => texts.map((text) => ({ value: text, label: text }))

/** The reasons for giving tickets back: the service takes the words, and whose reason it is. */
export const reasonGroups = [
  {
    title: '个人原因',
    type: Personal,
    options: optionsOf([
      '天气原因不方便出行',
      '换票不方便',
      '入场证件未带/带错',
      '需要提前购买，不能马上使用',
      '有价格更优惠的票',
      '计划有变/拍错，不想去了',
    ]),
  },
  {
    title: '商家原因',
    type: Business,
    options: optionsOf(['场地关闭，不营业', '未收到入场券码', '现场设备故障无法验票', '商家接待能力有限，观演人过多']),
  },
]

export const reasonTypeOf = (reason: string) => reasonGroups.find(({ options }) => options.some(({ value }) => value === reason))?.type ?? Personal
