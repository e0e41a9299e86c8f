import { pageUrl, type QueryValue } from '@/platform/pages'
import { subPackagePaths } from '@/core/config/page-paths'
import { RealNameMethod } from '@/core/enums/person'

/** Addresses of the real-name and social-security pages. */
const { realName, socialSecurity } = subPackagePaths

interface Person {
  idNo?: string
  name?: string
  mobile?: string
  isEdit?: boolean
}

/** Pages tell "not given" from "empty": empty values stay out. */
const given = (query: Record<string, QueryValue>) =>
  Object.fromEntries(Object.entries(query).map(([key, value]) => [key, value || undefined]))

export const realNameChooseTypeUrl = () => `${realName}/choose-type/index`

/** A known mobile number has three facts checked instead of two. */
export const realNameIdCardUrl = ({ idNo, name, mobile, isEdit }: Person, redirectUrl?: string, delta?: number) =>
  pageUrl(`${realName}/id-card-certification/index`, {
    realNameType: mobile ? RealNameMethod.operatorThreeRequire : RealNameMethod.nameIdCard,
    ...given({ idNo, name, mobile, isEdit, redirectUrl, delta }),
  })

export const realNameBasicUrl = ({ idNo, name }: Person, redirectUrl?: string, delta?: number) =>
  pageUrl(`${realName}/id-card-certification/basic/index`, given({ idNo, name, redirectUrl, delta }))

export const realNameSuccessUrl = (delta = 1, url?: string) => url || pageUrl(`${realName}/id-card-success/index`, { delta })

export const socialSecurityActivationUrl = (delta?: number) => pageUrl(`${socialSecurity}/activation/index`, { delta })
export const socialSecurityRightsUrl = () => `${socialSecurity}/rights-detail/index`
export const socialSecurityRealNameUrl = () => `${socialSecurity}/real/index`
export const socialSecurityPolicyUrl = () => `${socialSecurity}/policy-detail/index`

export const socialSecurityRealNameBasicUrl = (person?: Person, redirectUrl?: string) =>
  pageUrl(`${socialSecurity}/real/basic/index`, person && given({ idNo: person.idNo, name: person.name, redirectUrl }))
