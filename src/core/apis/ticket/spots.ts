import { showToast } from '@/platform/feedback'
import { isSuccess, type Answer } from '../answers'
import { ask, send, type Id } from './call'

/** A spot as the reservation detail tells it; spots of the former platform have lists where it has texts. */
export interface ScenicSpotRecord {
  scenicId?: string
  reservationId?: string
  scenicName?: string
  subMerchantId?: string
  /** A `ScenicReservationType`. */
  reservationType?: number
  isOld?: string | number
  coverPath?: string
  /** The JSON text of a list of pictures, or the list. */
  detailPath?: string | string[]
  /** Numbers with "," between them. */
  telephone?: string
  telephoneList?: string[]
  openingTime?: string
  endingTime?: string
  address?: string
  longitude?: number
  latitude?: number
  areaName?: string
  scenicLevel?: string
  areaTag?: string[]
  bannerFlag?: number
  imageUrl?: string
  clickUrl?: string
  dateVoList?: ReservationDate[]
}

export interface ReservationDate {
  /** "YYYY-MM-DD". */
  reservationDate: string
  week: string
}

export const queryReservationDetail = (id: Id) =>
  send<ScenicSpotRecord>('/scenic-travel-api/reservation/queryForDetail', { id })

export interface ScenicIntroduction {
  scenicId?: string
  scenicName?: string
  /** HTML. */
  introduction?: string
}

export const queryAppScenicInfoById = (scenicId: Id) =>
  send<ScenicIntroduction>(`/scenic-travel-api/scenic/queryAppScenicInfoById/${encodeURIComponent(scenicId)}`, undefined, { method: 'GET' })

/** A place worth seeing inside a spot. */
export interface ScenicPoint {
  id: string
  coverImage?: string
  scenicPointName?: string
  scenicPointTag?: string[]
  /** HTML. */
  scenicPointDesc?: string
}

export const queryScenicPointIntroduceList = (scenicId: Id) =>
  send<ScenicPoint[]>('/scenic-travel-api/scenicPointIntroduce/list', { scenicId })

export const queryScenicPointIntroduceById = (id: Id) =>
  send<ScenicPoint>('/scenic-travel-api/scenicPointIntroduce/queryScenicPointIntroduceById', { id })

export interface ScenicAdvert {
  id: string
  advertiseName?: string
  advertiseImage?: string
  productUrl?: string
  /** HTML. */
  advertiseDesc?: string
}

export const queryAdvertisePositionList = (page: { pageNo: number; pageSize: number }): Promise<ScenicAdvert[]> =>
  ask<{ records?: ScenicAdvert[] }>('/scenic-travel-api/advertisePostion/list', { publishStatus: 1, ...page })
    .then((data) => data?.records ?? [])

export const queryAdvertiseById = (id: Id) =>
  send<ScenicAdvert>('/scenic-travel-api/advertisePostion/queryAdvertiseById', { id })

export const addScenicBrowseCount = (scenicId: Id) => send('/scenic-travel-api/scenic/search/browseCount', { scenicId }, { method: 'GET' })

/** The answer's data says whether the spot is a favourite; nothing when the service can't say, and the user is told why. */
export async function queryScenicCollectStatus(collectId: Id): Promise<Answer<number> | undefined> {
  const answer = await send<number>('/scenic-travel-api/userCollect/status', { collectId, collectType: 0 })
  if (isSuccess(answer)) return answer
  showToast({ title: answer.message ?? '', icon: 'error' })
  return undefined
}

interface Place {
  scenicId: Id
  lon?: number
  lat?: number
}

export interface MeteorologicalAlert {
  identifier?: string
  headline?: string
  description?: string
  /** Where it holds. */
  areaName?: string
  sendTime?: string
}

export const queryMeteorologicalAlertStatus = (place: Place): Promise<boolean> =>
  ask<boolean | undefined>('/scenic-travel-api/meteorologicalAlert/status', place).then(Boolean)

export const queryMeteorologicalAlertList = (place: Place) =>
  ask<MeteorologicalAlert[]>('/scenic-travel-api/meteorologicalAlert/list', place)

/** The seller behind the tickets of a spot. */
export interface SubMerchant {
  subMchId?: string
  name?: string
  address?: string
  telephone?: string
}

export const querySubMerchant = (subMchId: Id) => send<SubMerchant>('/merchants/wechat-sub/selectOne', { subMchId })

/** The picture of a code for the gate, with its region prefix; empty when there is none. */
export const generateWriteOffCode = (writeOffCode: string): Promise<string> =>
  send<string>('/fundamental/common/qr/writeOffCode/generate', { writeOffCode }, { method: 'GET' }).then((answer) => answer.data ?? '')
