import dayjs from 'dayjs'
import { navigateTo, pageUrl, quietly } from '@/platform/pages'
import { listContacts } from '@/core/apis/contacts'
import type { ScenicProductDetail } from '@/core/apis/scenic/products'
import { subPackagePaths } from '@/core/config/page-paths'
import { TicketFlag, TouristCategory } from '@/core/enums/scenic'
import { useCertificateStore } from '@/core/stores/certificate'
import { isValidOn, type GuestOption } from './guests'

/** Where the people of an order come from, and what is said of them. */
export interface GuestSource {
  load: () => Promise<GuestOption[]>
  /** Opens the page that enters somebody new, or changes somebody. */
  edit: (id?: string) => void
  popupTitle: string
  addText: string
  tips?: string
  /** What the card of a chosen one shows below the name. */
  shows: { phone?: boolean; idCard?: boolean; document?: boolean }
}

function editTraveller(id?: string) {
  useCertificateStore().clearStatus()
  quietly(navigateTo(pageUrl(`${subPackagePaths.mine}/common-info/add-guest/index`, { id })))
}

const travellers = { edit: editTraveller, addText: '添加常用旅客' }

const today = () => dayjs().format('YYYY-MM-DD')

export const reserverSource: GuestSource = {
  ...travellers,
  load: () => listContacts(),
  popupTitle: '选择常用旅客',
  shows: { phone: true },
}

const touristSources = {
  idCard: {
    ...travellers,
    load: () => listContacts({ category: TouristCategory.Id }),
    popupTitle: '选择身份证认证游客',
    tips: '温馨提示：此处仅展示【常用旅客】中完成了【身份证】认证的人员信息',
    shows: { phone: true, idCard: true },
  },
  otherDocuments: {
    ...travellers,
    load: async () =>
      (await listContacts({ category: TouristCategory.hmtAndOther })).filter((traveller) => isValidOn(traveller, today())),
    popupTitle: '选择港澳台及其他证件游客',
    tips: '温馨提示：此处仅展示【常用旅客】中完成了港澳台及其他证件认证的人员信息。（不包含【身份证】信息。）',
    shows: { document: true },
  },
} satisfies Record<string, GuestSource>

export const touristSourceOf = ({ hmtAndOtherFlag }: ScenicProductDetail): GuestSource =>
  hmtAndOtherFlag === TicketFlag.yes ? touristSources.otherDocuments : touristSources.idCard
