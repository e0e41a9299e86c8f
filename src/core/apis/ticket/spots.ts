import { showToast } from '@/platform/feedback'
import { dataOr, dataOrReject, isSuccess, type Answer } from '../answers'
import { get, post, type Id } from './call'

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
  post<ScenicSpotRecord>('/scenic-travel-api/reservation/queryForDetail', { id })

export interface ScenicIntroduction {
  scenicId?: string
  scenicName?: string
  /** HTML. */
  introduction?: string
}

export const queryAppScenicInfoById = (scenicId: Id) =>
  get<ScenicIntroduction>(`/scenic-travel-api/scenic/queryAppScenicInfoById/${encodeURIComponent(scenicId)}`)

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
  post<ScenicPoint[]>('/scenic-travel-api/scenicPointIntroduce/list', { scenicId })

export const queryScenicPointIntroduceById = (id: Id) =>
  post<ScenicPoint>('/scenic-travel-api/scenicPointIntroduce/queryScenicPointIntroduceById', { id })

export interface ScenicAdvert {
  id: string
  advertiseName?: string
  advertiseImage?: string
  productUrl?: string
  /** HTML. */
  advertiseDesc?: string
}

export const queryAdvertisePositionList = (page: { pageNo: number; pageSize: number }): Promise<ScenicAdvert[]> =>
  post<{ records?: ScenicAdvert[] }>('/scenic-travel-api/advertisePostion/list', { publishStatus: 1, ...page })
    .then(dataOrReject)
    .then((data) => data?.records ?? [])

export const queryAdvertiseById = (id: Id) =>
  post<ScenicAdvert>('/scenic-travel-api/advertisePostion/queryAdvertiseById', { id })

export const addScenicBrowseCount = (scenicId: Id) => get('/scenic-travel-api/scenic/search/browseCount', { scenicId })

/** True when the service took the change; else it rejects with the reason. */
export const updateScenicFavorite = (collectId: Id, isFavourite: boolean): Promise<true> =>
  post('/scenic-travel-api/userCollect/userFavorite', { collectId, status: isFavourite ? 1 : 0, collectType: 0 })
    .then(dataOrReject)
    .then(() => true)

/** The answer's data says whether the spot is a favourite; nothing when the service can't say, and the user is told why. */
export async function queryScenicCollectStatus(collectId: Id): Promise<Answer<number> | undefined> {
  const answer = await post<number>('/scenic-travel-api/userCollect/status', { collectId, collectType: 0 })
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
  post<boolean>('/scenic-travel-api/meteorologicalAlert/status', place).then(dataOr(false))

export const queryMeteorologicalAlertList = (place: Place) =>
  post<MeteorologicalAlert[]>('/scenic-travel-api/meteorologicalAlert/list', place).then(dataOrReject)

/** The seller behind the tickets of a spot. */
export interface SubMerchant {
  subMchId?: string
  name?: string
  address?: string
  telephone?: string
}

export const querySubMerchant = (subMchId: Id) => post<SubMerchant>('/merchants/wechat-sub/selectOne', { subMchId })

/** The picture of a code for the gate, with its region prefix; empty when there is none. */
export const generateWriteOffCode = (writeOffCode: string): Promise<string> =>
  get<string>('/fundamental/common/qr/writeOffCode/generate', { writeOffCode }).then((answer) => answer.data ?? '')
