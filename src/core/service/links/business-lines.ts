import { apiPrefixes } from '@/core/config'
import { BusinessType } from '@/core/enums/business-type'
import { matchesPrefix } from '@/core/utils/url'

const { Buy, Bazmoqu, ConsumerCoupon, AiAssistant, AiHelper, Foods, Entertainment } = BusinessType

/** A whole site, whichever of its "#/" pages an address names. */
const site = (prefix: string) => prefix.replace('/#/', '')

/** Which partner site belongs to which line of business; the first that fits decides. */
const partnerSites = [
  { line: Buy, prefix: site(apiPrefixes.shoppingDomain) },
  { line: Bazmoqu, prefix: site(apiPrefixes.bazmoqu.domain) },
  { line: ConsumerCoupon, prefix: site(apiPrefixes.consumerCouponDomain) },
  { line: ConsumerCoupon, prefix: site(apiPrefixes.consumerCouponBakDomain) },
  { line: AiAssistant, prefix: apiPrefixes.varneloH5WebDomainAiAssistantEntry },
  { line: AiHelper, prefix: apiPrefixes.pmrv },
  { line: Foods, prefix: site(apiPrefixes.foodDomain) },
  { line: Entertainment, prefix: site(apiPrefixes.movie) },
] as const

export type PartnerLine = (typeof partnerSites)[number]['line']

export const businessLineOfUrl = (url: string): PartnerLine | undefined =>
  partnerSites.find(({ prefix }) => matchesPrefix(url, prefix))?.line
