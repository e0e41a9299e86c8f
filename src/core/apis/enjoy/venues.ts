import type { EnjoyFile } from './activities'
import { ask, type Id } from './call'

/** A museum or an exhibition hall as the service tells it. */
export interface EnjoyVenue {
  scenicId: string
  scenicName?: string
  /** An `EnjoyProductTypeCode`. */
  type?: string
  /** A `VenueStatus`. */
  status?: number
  /** A `DeletedFlag`. */
  deleted?: number
  areaTag?: string[]
  address?: string
  longitude?: number
  latitude?: number
  provinceCode?: string
  cityCode?: string
  areaCode?: string
  telephoneList?: string[]
  openStartMonth?: number
  openEndMonth?: number
  openingTime?: string
  endingTime?: string
  /** Plain. */
  description?: string
  /** HTML. */
  introduction?: string
  visitorGuide?: string
  detailPath?: EnjoyFile[]
  coverPath?: EnjoyFile
  videoPath?: EnjoyFile[]
  companyId?: string
  subMerchantId?: string
  subMerchantName?: string
}

export const queryEnjoyVenue = (scenicId: Id) => ask<EnjoyVenue>('/smart-travel/scenic/queryScenicInfoById', { scenicId })
