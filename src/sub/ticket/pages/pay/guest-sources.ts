import dayjs from 'dayjs'
import { navigateTo, pageUrl, quietly } from '@/platform/pages'
import { queryCertificateGroupsByUser } from '@/core/apis/certificates'
import { listContacts } from '@/core/apis/contacts'
import type { ScenicProductDetail } from '@/core/apis/scenic/products'
import { subPackagePaths } from '@/core/config/page-paths'
import { BusinessType } from '@/core/enums/business-type'
import { CertificateType } from '@/core/enums/person'
import { TicketFlag, TicketProductType, TouristCategory } from '@/core/enums/scenic'
import { CertificateDataSource, specialDocumentNames } from '@/core/enums/special-certificate'
import { jumpToModule } from '@/core/service/jump-page/modules'
import { useCertificateStore } from '@/core/stores/certificate'
import { readRecord } from '@/core/utils/json'
import { isValidOn, type GuestOption } from './guests'

/** Where the people of an order come from, and what is said of them. */
export interface GuestSource {
  load: () => Promise<GuestOption[]>
  /** Opens the page where somebody new is entered. */
  add: () => unknown
  /** Opens what is known of somebody, where it can be changed. */
  edit?: (id: string) => void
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

const travellers = { add: () => editTraveller(), edit: editTraveller, addText: '添加常用旅客' }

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

/** People with a certificate that the ticket is for. */
const certificateHolders = (codes: Record<string, unknown>): GuestSource => ({
  async load() {
    const groups = await queryCertificateGroupsByUser({ types: Object.keys(codes), dataSource: CertificateDataSource.Person })
    return Object.entries(groups ?? {}).flatMap(([cardId, certificates]) =>
      certificates.map(({ id, type, name = '', extInfo }) => ({
        id: String(id),
        name,
        cardId,
        cardType: String(CertificateType.IDCard),
        phone: readRecord<{ mobile: string }>(extInfo).mobile ?? '',
        document: specialDocumentNames[type] ?? type,
      })),
    )
  },
  add() {
    useCertificateStore().updateStatus(true)
    return jumpToModule(BusinessType.UniqueCredentialVerification)
  },
  popupTitle: '选择享受优惠游客',
  addText: '去认证',
  shows: { idCard: true, document: true },
})

/** Nothing for tickets whose visitors come from elsewhere. */
export function touristSourceOf(product: ScenicProductDetail): GuestSource | undefined {
  const { hmtAndOtherFlag, specialDocumentFlag, specialDocumentCodesMap = {}, productType } = product
  if (productType === TicketProductType.staff) return undefined
  if (specialDocumentFlag === TicketFlag.yes) return certificateHolders(specialDocumentCodesMap)
  return hmtAndOtherFlag === TicketFlag.yes ? touristSources.otherDocuments : touristSources.idCard
}
