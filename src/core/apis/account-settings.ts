import { showToast } from '@/platform/feedback'
import { apiPrefixes } from '@/core/config'
import { convertField } from '@/core/utils/records'
import { dataOrNothing, dataOrReject, isSuccess, type Answer } from './answers'
import { apiRequest, type ApiRequest, type CodeEnvelope } from './request'

/** The signed-in user's own account on the main platform. */
const call = <T>(path: string, options: Omit<ApiRequest, 'url'> = {}): Promise<Answer<T>> =>
  apiRequest<CodeEnvelope<T>>({ url: apiPrefixes.httpServer + path, ...options })

export interface UserInfo {
  userId: string
  mobile?: string
  nickName?: string
  avatar?: string
  /** The user name, 4 to 16 characters. */
  identifier?: string
  sex?: number
  /** YYYY-MM-DD, or "未设置". */
  birthday: string
  realName?: string
  createTime?: string
  memberInfoVO?: { currentGrade?: string | number }
  identityAuthVO?: { type?: number; serialNo?: string; name?: string }
  varneloMemberVO?: { socialSecurityMember?: boolean }
}

export async function getUserInfo(): Promise<UserInfo> {
  const user = dataOrReject(await call<UserInfo>('/userSetting/getUserInfo'))
  return { ...convertField(user, 'mobile', String), birthday: user.birthday?.slice(0, 10) || '未设置' }
}

/** The answer goes back to the service with the next step of the change; there is none when the code is wrong. */
export const checkMobileCode = (body: { mobile: string; code: string }): Promise<string | undefined> =>
  call<string>('/userSetting/checkMobileCode', { method: 'POST', data: body }).then(dataOrNothing)

export const sendMobileCode = (mobile: string): Promise<boolean> =>
  call('/userSetting/sms/sendMobileCode', { data: { mobile } }).then(isSuccess)

export const bindMobile = (body: Record<string, unknown>): Promise<boolean> =>
  call('/userSetting/bindMobile', { method: 'POST', data: body }).then(isSuccess)

export const checkUserStatus = (): Promise<0 | 1> =>
  call('/userSetting/checkUserStatus', { method: 'POST', toast: false }).then((answer) => (isSuccess(answer) ? 1 : 0))

/** A value of `DeleteAccountResult`. */
export const deleteAppUserAccount = (): Promise<0 | 1> =>
  call('/userSetting/deleteAppUserAccount', { method: 'POST', toast: false }).then((answer) => (isSuccess(answer) ? 1 : 0))

export async function editUserName(userName: string): Promise<true> {
  const answer = await call('/userSetting/editUserInfo', {
    method: 'POST',
    data: { userName },
    encrypt: true,
    decrypt: true,
  })
  dataOrReject(answer)
  showToast(answer.msg ?? '')
  return true
}

async function change(path: string, query: Record<string, string>): Promise<true> {
  dataOrReject(await call(`${path}?${new URLSearchParams(query)}`, { method: 'PUT' }))
  return true
}

export const updateSex = (sex: number) => change('/userSetting/updateSex', { sex: String(sex) })
export const updateBirthday = (birthday: string) => change('/userSetting/updateBirthday', { birthday })

export interface Agreement {
  title?: string
  updateTime?: string
  type?: string
  viewName?: string
  /** The agreement's HTML. */
  content?: string
}

/** "1" privacy, "2" user agreement, "3" platform, "6" real name, "9" the product's own privacy agreement. */
export const getPolicyAgreementByType = (type: string): Promise<Agreement> =>
  call<Agreement>('/userSetting/getPolicyAgreementByType', { data: { type } }).then(dataOrReject)

export interface SettingTitles {
  contactUsTitle?: string
  aboutVarneloTitle?: string
}

export const getAccordViewNameConfig = (): Promise<SettingTitles> =>
  call<SettingTitles>('/mall/setting/getAccordViewNameConfig').then(dataOrReject)

export const queryContactUs = () => call<Agreement>('/mall/setting/accordMan/contactUs').then(dataOrNothing)
export const queryAboutApp = () => call<Agreement>('/mall/setting/accordMan/aboutVarnelo').then(dataOrNothing)

export interface MineBanner {
  iconUrl?: string
  /** A `BannerLinkType`; what it opens stands in the fields below. */
  linkType?: number
  spuId?: string
  linkBusinessLine?: string | number
  linkAddress?: string
  /** More about the product, a record or its JSON text. */
  extInfo?: unknown
}

/** The banners count whenever they are there, whatever the answer's code. */
export const getMyBannerPublishedDetail = async (): Promise<{ banners?: MineBanner[] } | undefined> =>
  (await call<{ banners?: MineBanner[] }>('/mall/setting/getMyBannerPublishedDetail')).data

/** A short-lived ticket that tells a partner site who the user is. */
export const getOpenAuthTicket = () => call<string>('/open/getAuthTicket').then(dataOrNothing)
