import type { Answer } from '../answers'
import { encrypted, placing } from '../calls'
import type { EnjoyFile } from './activities'
import { ask, askEncrypted, get, send, type Id } from './call'

/** A museum or an exhibition hall as the service tells it. */
export interface EnjoyVenue {
  scenicId: string
  scenicName?: string
  /** An `EnjoyProductTypeCode`. */
  type?: string
  /** A `VenueStatus`. */
  status?: number
  /** A `DeletedFlag`. */
  deleted?: number
  areaTag?: string[]
  address?: string
  longitude?: number
  latitude?: number
  provinceCode?: string
  cityCode?: string
  areaCode?: string
  telephoneList?: string[]
  openStartMonth?: number
  openEndMonth?: number
  openingTime?: string
  endingTime?: string
  /** Plain. */
  description?: string
  /** HTML. */
  introduction?: string
  visitorGuide?: string
  detailPath?: EnjoyFile[]
  coverPath?: EnjoyFile
  videoPath?: EnjoyFile[]
  companyId?: string
  subMerchantId?: string
  subMerchantName?: string
}

export const queryEnjoyVenue = (scenicId: Id) => ask<EnjoyVenue>('/smart-travel/scenic/queryScenicInfoById', { scenicId })

/** Of one day. */
export interface VenueSession {
  reservationSessionId: string
  reservationId?: string
  beginTime?: string
  endTime?: string
  /** How many places there are, and how many of them are taken. */
  limitNum?: number
  useNum?: number
  /** A `VenueSessionStatus`. */
  sessionStatus?: string
}

export interface VenueReservation {
  /** The first and the last of them bound the days that can be reserved. */
  dateVoList?: { reservationDate?: string }[]
  unableSessionDays?: string[]
  /** HTML. */
  appointmentNotice?: string
  /** 0 where nobody can reserve in the app. */
  reservationStatus?: number
}

interface ReservationQuery {
  /** For the signed-in user: his own visits are marked. */
  phone: string
  reservationId: Id
  /** "YYYY-MM-DD" */
  reservationDate: string
}

export const queryVenueReservation = (query: ReservationQuery) =>
  askEncrypted<VenueReservation>('/smart-travel/reservation/queryForDetailEncrypt', query)

export const queryVenueSessions = (query: ReservationQuery) =>
  askEncrypted<VenueSession[] | undefined>('/smart-travel/reservation/querySessionListEncrypt', query).then((sessions) => sessions ?? [])

export interface VenueAppointment {
  userId?: string
  name: string
  phone: string
  certificateType?: string | number
  certificateCode: string
  /** The visitors. */
  carryLst: { carryName: string; carryCertificateType: string; carryCertificateCode: string; phone?: string }[]
  scenicId: Id
  scenicName?: string
  reservationDate: string
  reservationId?: Id
  reservationSessionId: Id
  shopId?: Id
  shopName?: string
}

/** The answer's data is the number of the visit. */
export const appointVenue = (appointment: VenueAppointment): Promise<Answer<string>> =>
  send<{ id: string }>('/smart-travel/reservation/appointEncrypt', appointment, { ...encrypted, ...placing }).then(({ data, ...answer }) => ({
    ...answer,
    data: data?.id,
  }))

/** Whether everybody of a visit has passed the gate, and the page that follows. */
export const queryVenueCheckStatus = (id: Id) =>
  ask<{ isAllChecked?: boolean; pageUrl?: string }>('/smart-travel/reservation/getOrderCheckStatusInfo', { id })

/** The code as a picture, ready for an `img`. */
export const generateEnjoyWriteOffCode = (writeOffCode: string) =>
  get<string>('/order/order/odeGenerate/writeOffCode/generate', { writeOffCode }).then((png) => `data:image/png;base64,${png}`)
