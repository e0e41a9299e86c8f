import { showToast } from '@/platform/feedback'
import { apiPrefixes } from '@/core/config'
import { ResponseCode } from '@/core/enums/response-code'
import { dataOrNothing, dataOrReject, isSuccess } from './answers'
import { wasDone } from './calls'
import { apiRequest, type CodeEnvelope, type RequestOptions } from './request'

/** Somebody who acts for a travel agency beside its administrator. */
export interface SubManagerRecord {
  id: string
  travelAgencyId: string
  /** Of the agency. */
  name?: string
  /** A `TravelAgencyOrgType`. */
  orgType?: number
  subAdminName?: string
  subAdminMobile?: string
  subAdminIdCard?: string
  /** 1 or true: he may act. */
  subAdminEnable?: number | boolean
}

/** An agency as its sub-manager sees it. */
export interface SubManagerAgency extends SubManagerRecord {
  unifiedCode?: string
  adminName?: string
  adminMobile?: string
}

export interface SubManagerLogEntry {
  operationTypeName?: string
  createTime?: string
  operatorDesc?: string
}

export interface SubManagerAddBody {
  travelAgencyId: string
  subAdminMobile: string
  /** The user whom the number belongs to. */
  subAdminUserId: string
  subAdminName: string
  subAdminIdCard: string
  smsVerifyCode: string
}

const ask = <T>(path: string, data?: object, method = 'GET', options: RequestOptions = {}) =>
  apiRequest<CodeEnvelope<T>>({ url: `${apiPrefixes.httpServer}/travelAgency${path}`, data, method, ...options })

const change = (path: string, body: object) => ask(`/sub/admin${path}`, body, 'POST').then(wasDone)

export const querySubAdminList = (filter: { subAdminEnable?: 0 | 1; subAdminName?: string }) =>
  ask<SubManagerRecord[]>('/sub/admin/list', filter, 'POST').then(dataOrReject)

export const querySubAdminDetail = (id: string) => ask<SubManagerRecord>('/sub/admin/detail', { id }).then(dataOrReject)

export const querySubAdminOperationLogs = (query: { subAdminId: string; pageNo: number; pageSize: number }) =>
  ask<{ total?: number; hasNextPage?: boolean; list?: SubManagerLogEntry[] }>('/sub/admin/operation/log/page', query, 'POST').then(dataOrNothing)

export const querySubAdminOfAgency = (travelAgencyId: string | number) =>
  ask<SubManagerAgency>('/sub/admin/detail', { travelAgencyId }, 'POST').then(dataOrNothing)

type Chosen = Pick<SubManagerRecord, 'id' | 'travelAgencyId'>
export const unbindSubAdmin = ({ id, travelAgencyId }: Chosen) => change('/unbind', { id, travelAgencyId })
export const updateSubAdminEnabled = ({ id, travelAgencyId }: Chosen, subAdminEnable: 0 | 1) =>
  change('/updateEnabled', { id, travelAgencyId, subAdminEnable })

export const sendSubAdminSms = (mobile: string) => change('/sendSMS', { mobile })

/** The user of this number; nothing when it has none. Rejects when the service can't say, and the user has been told. */
export async function findAgencyUserByMobile(mobile: string): Promise<{ appUserId: string } | undefined> {
  const answer = await ask<{ appUserId: string }>(`/find/${encodeURIComponent(mobile)}`, undefined, 'GET', { toast: false })
  if (answer.code === ResponseCode.vartoNotUser) return undefined
  if (!isSuccess(answer) && answer.msg) showToast(answer.msg)
  return dataOrReject(answer)
}

/** Nothing once the user has been told that it failed. The administrator of an agency can't be added: the answer says so. */
export async function addSubAdmin(body: SubManagerAddBody): Promise<CodeEnvelope<unknown> | undefined> {
  const answer = await ask('/sub/admin/add', body, 'POST', { toast: false })
  if (isSuccess(answer) || answer.code === ResponseCode.isTravelAgencyAdmin) return answer
  showToast(answer.msg || '添加失败')
  return undefined
}
