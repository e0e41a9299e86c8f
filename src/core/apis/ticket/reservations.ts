/*
 * Books free visits to a spot by time slot and follows them up. A page takes a session from the
 * list for one day, puts its `reservationSessionId` and the date into the form, and submits that;
 * the appointment can then be read, listed or cancelled by id. Nothing is kept here between calls,
 * so callers carry the ids from one step to the next.
 */
import type { PagedRecords } from '../answers'
import { placing, quiet } from '../calls'
import type { RequestOptions } from '../request'
import { ask, send, type Id } from './call'

/** Free entry by time slot. */
const path = '/scenic-travel-api/reservation'

export interface ReservationTip {
  status?: number
  title?: string
  btnTitle?: string
  appointmentNotice?: string
  /** HTML. */
  content?: string
}

/**
 * The tip sits beside `path`, not under it, so its address is written out in full.
 */
export const queryReservationTip = (query: { reservationType?: number; scenicId: Id }) =>
  ask<ReservationTip>('/scenic-travel-api/reservation-tip/queryReservationTip', query)

export interface ReservationSession {
  reservationSessionId: string
  beginTime: string
  endTime: string
  useNum?: number
  limitNum?: number
  /** "1" open, "2" over, "3" full, "4" the user's own. */
  sessionStatus?: string
}

interface SessionQuery {
  openId?: string
  reservationId: Id
  reservationDate: string
  phone?: string
}

export const queryReservationSessionList = (query: SessionQuery) =>
  send<ReservationSession[]>(`${path}/querySessionList`, query)

export interface ReservationSessionDetail extends ReservationSession {
  scenicId?: string
  scenicName?: string
  reservationId?: string
}

export const queryReservationSessionForId = (id: Id) => send<ReservationSessionDetail>(`${path}/querySessionForId`, { id })

export interface ScenicAppointmentForm {
  scenicId?: string
  scenicName?: string
  reservationId?: string
  reservationSessionId: string
  /** "YYYY-MM-DD". */
  reservationDate: string
  name: string
  phone: string
  /** The document's name, such as "身份证". */
  certificateType: string
  certificateCode: string
  /** 1: the people of `carryLst` come along. */
  carryFlag: number
  carryLst: { name?: string; cardId?: string }[]
  /**
   * The type admits just an empty list here, and `picUrl` one fixed word; other values need a
   * change of this type first.
   */
  vehicleList: []
  picUrl: 'idcard'
}

/**
 * Sent with the same `placing` options as a new ticket order or a refund application.
 */
export const submitScenicAppointment = (form: ScenicAppointmentForm) => send<string>(`${path}/appoint`, form, placing)

export interface ScenicAppointmentDetail {
  id?: string
  scenicId?: string
  scenicName?: string
  /** A `ParkEntryStatus`. */
  status?: number
  name?: string
  certificateType?: string | number
  certificateCode?: string
  carryLst?: { name?: string; cardId?: string; cardType?: string | number }[]
  /** With its region prefix. */
  exchangeCode?: string
  /** Numbers with "," between them. */
  telephone?: string
  tips?: string
  areaTag?: string[]
  reservationDate?: string
  reservationNum?: number
  beginTime?: string
  endTime?: string
  createTime?: string
  openingTime?: string
  endingTime?: string
  coverPath?: string
  address?: string
  longitude?: number
  latitude?: number
}

export const queryScenicAppointmentDetail = (id: Id) =>
  ask<ScenicAppointmentDetail>(`${path}/appointDetail`, { id }, quiet)

export const cancelScenicAppointment = (id: Id) => send(`${path}/cancleAppoint`, { id })

/** An appointment as the order lists show it. */
const appointmentRow = (record: ScenicAppointmentDetail) => ({
  ...record,
  name: record.scenicName,
  initStatus: record.status,
  url: record.coverPath,
  checkinTime: [record.reservationDate, record.beginTime].filter(Boolean).join(' '),
  visitorCount: record.reservationNum,
})

/**
 * Follows what `appointmentRow` returns, so a field changed there changes this type too. In a row,
 * `name` is the spot's name, which overwrites the visitor's from the record.
 */
export type ScenicAppointmentRow = ReturnType<typeof appointmentRow>

export async function queryScenicAppointList(query: object, options?: RequestOptions): Promise<PagedRecords<ScenicAppointmentRow>> {
  // No answer at all, or one that lacks its records or total, gives an empty list and total 0.
  const { records = [], total = 0 } = (await ask<Partial<PagedRecords<ScenicAppointmentDetail>>>(`${path}/getAppointList`, query, options)) ?? {}
  // Each row joins its day and start into `checkinTime`: "2024-05-01" and "09:00" give "2024-05-01
  // 09:00", and without a start the day stands alone with no trailing space. The total passes
  // through unconverted.
  return { records: records.map(appointmentRow), total }
}
