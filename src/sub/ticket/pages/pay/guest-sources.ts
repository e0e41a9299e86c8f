/*
 * Chooses where the guests of a ticket are picked from: the user's travellers, holders of
 * certificates, or the user himself as an employee. `touristSourceOf` makes that choice from the
 * product and the buyer, and the source it returns loads its people when `load` is called. Each
 * loader brings its records into the shape of a guest. `obstacleToTourists` goes with it: where an
 * agency is held back, there is no source, and this gives the dialog that says why.
 */
import { openPage, type PageName } from '@/platform/pages'
import { travellerSource, type GuestSource } from '@/components/forms/guests/guest-source'
import { isValidOn } from '@/components/forms/guests/guests'
import type { PopupDialogInfo } from '@/components/popups/u-popup-dialog/use-popup-dialog'
import { queryCertificateGroupsByUser } from '@/core/apis/certificates'
import { listContacts } from '@/core/apis/contacts'
import { queryEmployeeAuthByCompany, type ScenicProductDetail } from '@/core/apis/ticket/products'
import type { TravelAgencyStatus } from '@/core/apis/travel-agency'
import { BusinessType } from '@/core/enums/business-type'
import { CertificateType } from '@/core/enums/person'
import { TicketFlag, TicketProductType, TouristCategory } from '@/core/enums/scenic'
import { CertificateDataSource, specialDocumentNames } from '@/core/enums/special-certificate'
import { jumpToModule } from '@/core/service/jump-page/modules'
import { formatYmd, provinceDay } from '@/core/utils/date'
import { readRecord } from '@/core/utils/json'
import { agencyGate } from './agency-gates'
import type { Buyer } from './use-buyer-identity'

const touristSources = {
  idCard: {
    ...travellerSource,
    load: () => listContacts({ category: TouristCategory.Id }),
    popupTitle: '选择身份证认证游客',
    tips: '温馨提示：此处仅展示【常用旅客】中完成了【身份证】认证的人员信息',
    shows: { phone: true, idCard: true },
  },
  otherDocuments: {
    ...travellerSource,
    // Documents are measured against today here, since the visiting day isn't known to the source.
    // One that runs out between today and the visit still appears, and is caught by `obstacleTo`
    // when the order is checked.
    load: async () =>
      (await listContacts({ category: TouristCategory.hmtAndOther })).filter((traveller) => isValidOn(traveller, provinceDay())),
    popupTitle: '选择港澳台及其他证件游客',
    tips: '温馨提示：此处仅展示【常用旅客】中完成了港澳台及其他证件认证的人员信息。（不包含【身份证】信息。）',
    shows: { document: true },
  },
} satisfies Record<string, GuestSource>

/**
 * Shared by certificate holders and employees. For an agency `touristSourceOf` replaces `add`,
 * while the texts stay.
 */
const certificatePeople = {
  add: () => jumpToModule(BusinessType.UniqueCredentialVerification),
  popupTitle: '选择享受优惠游客',
  addText: '去认证',
}

/** People with a certificate that the ticket is for: the user's own, or the guests of his agency. */
const certificateHolders = (codes: Record<string, unknown>, agency?: TravelAgencyStatus, certificateId?: string): GuestSource => ({
  ...certificatePeople,
  wanted: certificateId ? [certificateId] : undefined,
  async load() {
    // An agency asks for the certificates filed under its id, a user for those filed as personal.
    const whose = agency
      ? { dataSource: CertificateDataSource.Travel, travelAgencyId: agency.id }
      : { dataSource: CertificateDataSource.Person }
    // Just the keys of the map go into the question; its values play no part.
    const groups = await queryCertificateGroupsByUser({ types: Object.keys(codes), ...whose })
    // The groups are keyed by card number, and each certificate becomes a guest. Someone with two
    // certificates therefore appears twice, with the same `cardId` but different `id`s, so the
    // choice also says which certificate is used.
    return Object.entries(groups).flatMap(([cardId, certificates]) =>
      certificates.map(({ id, type, name = '', contactId, validTo, extInfo }) => ({
        id: String(id),
        userId: contactId,
        name,
        cardId,
        cardType: String(CertificateType.IDCard),
        phone: readRecord<{ mobile: string }>(extInfo).mobile ?? '',
        document: specialDocumentNames[type] ?? type,
        validateDateEnd: formatYmd(validTo),
      })),
    )
  },
  shows: { idCard: true, document: true },
})

/** The user himself, as his company knows him. */
const employee = (companyId: string): GuestSource => ({
  ...certificatePeople,
  async load() {
    const record = await queryEmployeeAuthByCompany(companyId)
    // No record for this company means an empty list, not an error.
    if (!record?.id) return []
    const { employeeName: name = '', authMobile: phone = '', employeeId: cardId = '' } = record
    const cardType = String(CertificateType.IDCard)
    // Employees have no certificate to name; the order service takes the kind of their document in its place.
    return [{ ...record, id: cardType, name, phone, cardId, cardType }]
  },
  isSingle: true,
  shows: { idCard: true },
})

const openForAgency = (page: PageName<'/sub/mine/pages/', '/index'>, agency: TravelAgencyStatus) =>
  openPage(`/sub/mine/pages/${page}/index`, { isTravel: true, agencyId: agency.id })

/**
 * Staff tickets count even without the flag, since their buyers are looked up as employees.
 */
const isForHolders = ({ productType, specialDocumentFlag }: ScenicProductDetail) =>
  productType === TicketProductType.staff || specialDocumentFlag === TicketFlag.yes

/** Why the agency can't name holders of certificates now. */
export function obstacleToTourists(product: ScenicProductDetail, buyer: Buyer): PopupDialogInfo | undefined {
  // Ordinary tickets pass without a gate, whatever the state of the agency. An agency without a
  // record also gives nothing here; `touristSourceOf` tests for that itself.
  const agency = buyer.isAgency && isForHolders(product) ? buyer.agency : undefined
  return agency && agencyGate(agency, () => openForAgency('travel-certificate/audit-list', agency))
}

/**
 * Nothing for an agency that has no record, or may not buy: it can't name anybody. A user who has come by a certificate
 * buys for its holder.
 */
export function touristSourceOf(product: ScenicProductDetail, buyer: Buyer, certificateId?: string): GuestSource | undefined {
  // `specialDocumentType` serves as the company's id for a staff ticket, while other tickets for
  // holders use the map of codes.
  const { hmtAndOtherFlag, specialDocumentCodesMap = {}, specialDocumentType = '', productType } = product
  // The first test has to stand beside the second, because `obstacleToTourists` has no dialog for
  // an agency without a record.
  if ((buyer.isAgency && !buyer.agency) || obstacleToTourists(product, buyer)) return undefined
  const agency = buyer.isAgency ? buyer.agency : undefined
  // Tickets for holders have gone past this line, so `hmtAndOtherFlag` matters for ordinary ones
  // alone. `certificateId` has no effect on those.
  if (!isForHolders(product)) return hmtAndOtherFlag === TicketFlag.yes ? touristSources.otherDocuments : touristSources.idCard
  const people =
    productType === TicketProductType.staff ? employee(specialDocumentType) : certificateHolders(specialDocumentCodesMap, agency, certificateId)
  // Others are filed in the name of the agency.
  return agency ? { ...people, add: () => openForAgency('special-certificate/home', agency) } : people
}
