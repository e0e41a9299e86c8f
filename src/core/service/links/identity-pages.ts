import { pageUrl } from '@/platform/pages'

/** Addresses of the real-name and social-security pages. None of them says who the user is. */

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

export const realNameChooseTypeUrl = () => pageUrl('/sub/real-name/pages/choose-type/index')
export const realNameIdCardUrl = (page: IdCardPage = {}) => pageUrl('/sub/real-name/pages/id-card-certification/index', { ...page })
export const realNameBasicUrl = (page: Pick<IdCardPage, 'redirectUrl' | 'delta'>) =>
  pageUrl('/sub/real-name/pages/id-card-certification/basic/index', page)
export const realNameSuccessUrl = (delta: number | string = 1) => pageUrl('/sub/real-name/pages/id-card-success/index', { delta })

export const socialSecurityActivationUrl = (delta?: number) => pageUrl('/sub/social-security/pages/activation/index', { delta })
export const socialSecurityRightsUrl = () => pageUrl('/sub/social-security/pages/rights-detail/index')
export const socialSecurityRealNameUrl = () => pageUrl('/sub/social-security/pages/real/index')
export const socialSecurityRealNameBasicUrl = () => pageUrl('/sub/social-security/pages/real/basic/index')
export const socialSecurityPolicyUrl = () => pageUrl('/sub/social-security/pages/policy-detail/index')
