import { apiPrefixes } from '@/core/config'
import type { DriverUserType } from '@/core/enums/person'
import { dataOrNone, dataOrReject, isSuccess, type Answer } from './answers'
import { request, type CodeEnvelope, type RequestOptions } from './request'

/** The taxi service and its campaign for good drivers. */
const service = `${apiPrefixes.httpServer}/driver`

const get = <T>(path: string, data?: object, options?: RequestOptions) => request<CodeEnvelope<T>>(`${service}/${path}`, 'GET', data, options)
const post = <T>(path: string, data: object, options?: RequestOptions) => request<CodeEnvelope<T>>(`${service}/${path}`, 'POST', data, options)

/** What the user is to the taxi service. */
export const queryDriverUserType = async (): Promise<DriverUserType | ''> =>
  dataOrReject(await get<{ userType: DriverUserType } | undefined>('queryUserType', undefined, { toast: false }))?.userType ?? ''

/** What a scanned code is, and what the user is to it. */
export interface DriverQRCodeInfo {
  qrCodeInfo?: {
    /** A `DriverQRCodeStatus`. */
    status?: number
    /** Of codes that belong to a driver. */
    sceneParam?: string
  }
  /** The user may review the driver. */
  allowReview?: boolean
  /** The user has signed up as a driver. */
  alreadySettled?: boolean
  /** The code is the user's own. */
  selfCode?: boolean
}

/** Nothing for a code that the service doesn't know. */
export const discernDriverQRCode = (sceneKey: string) => get<DriverQRCodeInfo>('discernQRCode', { sceneKey }).then(dataOrNone)

export interface DriverCard {
  name?: string
  carLicenseNumber?: string
}

export const queryDriverInfoBySceneKey = (sceneKey: string) => get<DriverCard>('getDriverInfoBySceneKey', { sceneKey }).then(dataOrReject)

export interface DriverReviewStats {
  totalReview?: number
  prefectReview?: number
  neutralReview?: number
  negativeReview?: number
  /** By good reviews, in the period and since the campaign began. */
  rank?: number
  allRank?: number
}

/** Both ends are "YYYY-MM-DD HH:mm:ss". */
export const queryDriverReviewStats = (window: { queryStartDateTime: string; queryEndDateTime: string }) =>
  get<DriverReviewStats>('getDriverInfo', window).then(dataOrReject)

export interface DriverReview {
  sceneKey: string
  /** A `DriverReviewResult`. */
  reviewResult: number
  otherInfo?: string
}

/** The page says how it went. */
export const submitDriverReview = (review: DriverReview): Promise<Answer<unknown>> => post('submitReview', review, { toast: false })

/** What the service gives for a plate that may sign up, or why it may not. */
export interface PlateVerdict {
  validCode?: unknown
  fault?: string
}

export async function validateDriverSignup(carLicenseNumber: string, sceneKey: string): Promise<PlateVerdict> {
  const answer = await post<{ validResult?: unknown; errorMsg?: string }>('validSignup', { carLicenseNumber, sceneKey }, { toast: false })
  const { validResult, errorMsg } = answer.data ?? {}
  if (isSuccess(answer)) return validResult ? { validCode: validResult } : { fault: errorMsg || '该车牌号不能报名' }
  return { fault: answer.msg || '车牌号校验失败' }
}

export interface DriverSignupForm {
  name: string
  mobile: string
  /** A `DriverCarType`. */
  carType: number
  /** Of the plate's verdict. */
  validCode: unknown
  sceneKey: string
  carLicenseNumber: string
}

/** The page says how it went. */
export const signUpDriver = (form: DriverSignupForm): Promise<Answer<unknown>> => post('signup', form, { encrypt: true, decrypt: true, toast: false })
