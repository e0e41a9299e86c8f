import { pageUrl } from '@/platform/pages'
import { subPackagePaths } from '@/core/config/page-paths'

/** Addresses of the real-name and social-security pages. Who the user is stands in none of them. */
const { realName, socialSecurity } = subPackagePaths

interface IdCardPage {
  /** A `RealNameMethod`; without it his name and number are enough. */
  realNameType?: number
  /** Changes the proof on file. */
  isEdit?: true
  /** Follows a success, in place of the page that shows it. */
  redirectUrl?: string
  /** Pages that the way back from the success leaves. */
  delta?: number | string
}

export const realNameChooseTypeUrl = () => `${realName}/choose-type/index`
export const realNameIdCardUrl = (page: IdCardPage = {}) => pageUrl(`${realName}/id-card-certification/index`, { ...page })
export const realNameBasicUrl = (page: Pick<IdCardPage, 'redirectUrl' | 'delta'>) =>
  pageUrl(`${realName}/id-card-certification/basic/index`, page)
export const realNameSuccessUrl = (delta: number | string = 1) => pageUrl(`${realName}/id-card-success/index`, { delta })

export const socialSecurityActivationUrl = (delta?: number) => pageUrl(`${socialSecurity}/activation/index`, { delta })
export const socialSecurityRightsUrl = () => `${socialSecurity}/rights-detail/index`
export const socialSecurityRealNameUrl = () => `${socialSecurity}/real/index`
export const socialSecurityRealNameBasicUrl = () => `${socialSecurity}/real/basic/index`
export const socialSecurityPolicyUrl = () => `${socialSecurity}/policy-detail/index`
