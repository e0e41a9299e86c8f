/*
 * Leads a user without a session through a password reset. The first call fetches `rst`, which the
 * picture, the user check, the mobile query, the SMS code and the final reset all take. Most steps
 * come down to a boolean or to data that may be missing, so the caller decides whether to go on.
 */
import { showToast } from '@/platform/feedback'
import { apiPrefixes, appConfig } from '@/core/config'
import { base64UrlEncode } from '@/core/utils/base64-url'
import { buildQuery } from '@/core/utils/query'
import { dataOrNothing, isSuccess, type CodeEnvelope } from './answers'
import { apiRequest } from './request'

/** Getting a forgotten password back. `rst` ties the steps together; refusals are shown on their way here. */
const { httpServer, httpSSOServer } = apiPrefixes
/**
 * Sent both when the SMS code is requested and when the password is reset, so the two calls name
 * the same event; change them together.
 */
const event = 'openChangePassword'

export const queryPasswordFindSession = async (): Promise<string | undefined> => {
  const { viz, endpoint } = appConfig
  const data = { viz, endpoint, t: Date.now() }
  const answer = await apiRequest<CodeEnvelope<{ rst?: string }>>({ url: `${httpSSOServer}/user/forgetpwd/index`, data })
  // Undefined when the answer brings no data or no `rst`; without it none of the later steps can
  // be called.
  return dataOrNothing(answer)?.rst
}

/** Another picture with each call. */
export const passwordFindCaptchaUrl = (rst: string) => `${httpSSOServer}/getCode${buildQuery({ rst, t: Date.now() })}`

/**
 * `captcha` is the text of the picture here, unlike in the reset, where the same name carries the
 * SMS code. This is the one step that asks for encryption both ways.
 */
export const checkPasswordFindUser = (user: { username: string; captcha: string; rst: string }): Promise<boolean> =>
  apiRequest<CodeEnvelope>({
    url: `${httpServer}/userSetting/forgetpwd/cname`,
    method: 'POST',
    data: { ...user, t: Date.now() },
    encrypt: true,
    decrypt: true,
  }).then(isSuccess)

export interface SecurityMobile {
  mobile: string
  /** SMS codes that are left today. */
  remainder: number
}

export const queryPasswordFindMobile = (rst: string): Promise<SecurityMobile | undefined> =>
  apiRequest<CodeEnvelope<SecurityMobile>>({
    url: `${httpSSOServer}/user/forgetpwd/checkmobile`,
    data: { rst, t: Date.now() },
  }).then(dataOrNothing)

/** Good news is told here, too. */
function tellSuccess(answer: CodeEnvelope): boolean {
  const succeeded = isSuccess(answer)
  // A success without a message stays silent but still returns true.
  if (succeeded && answer.msg) showToast(answer.msg)
  return succeeded
}

export const sendPasswordFindSmsCode = (rst: string): Promise<boolean> =>
  apiRequest<CodeEnvelope>({ url: `${httpServer}/mobile/sendCode`, data: { rst, source: 4, event, t: Date.now() } }).then(tellSuccess)

/** `captcha` is the SMS code. */
export const resetForgottenPassword = ({ password, ...proof }: { rst: string; captcha: string; password: string }): Promise<boolean> =>
  apiRequest<CodeEnvelope>({
    url: `${httpSSOServer}/user/forgetpwd/resetpwd`,
    method: 'POST',
    headers: { 'content-type': 'application/x-www-form-urlencoded' },
    data: { ...proof, password: base64UrlEncode(password), event, t: Date.now() },
  }).then(tellSuccess)
