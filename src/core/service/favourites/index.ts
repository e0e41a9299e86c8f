import { isSuccess } from '@/core/apis/answers'
import { foodRequest } from '@/core/apis/food'
import { apiRequest, type CodeEnvelope } from '@/core/apis/request'
import { BusinessType } from '@/core/enums/business-type'
import { tellMissingAnswer } from '@/core/service/missing-answer'
import { toQueryString } from '@/core/utils/query'
import { favouriteEndpoints, type FavouriteParams } from './endpoints'
import { favouriteRequests, formHeaders, type FavouriteItem } from './requests'

export interface FavouriteChange {
  businessType: string | number
  params: FavouriteParams
  method?: string
  /** The state before the change: a favourite is taken back. */
  collected?: boolean
  headers?: Record<string, string>
  /** Supplier of a hotel. */
  source?: string
}

/** Whether the service took the change; a line of business without favourites takes none. */
export async function callFavouriteEndpoint(change: FavouriteChange): Promise<boolean> {
  const { businessType, params, method = 'GET', collected = false, headers = {}, source } = change
  try {
    return isSuccess(await send())
  } catch (error) {
    tellMissingAnswer(error)
    return false
  }

  async function send() {
    if (Number(businessType) === BusinessType.Foods) {
      return foodRequest({ url: collected ? '/favourite/cancelById' : '/favourite/add', method, data: params })
    }
    const url = favouriteEndpoints[businessType]?.({ params, collected, source })
    if (!url) return {}
    const isForm = Object.values(headers).includes(formHeaders['Content-Type'])
    return apiRequest<CodeEnvelope>({
      url,
      method,
      data: bodyOf(businessType, params, isForm),
      headers: method === 'GET' ? undefined : headers,
    })
  }
}

/** The shopping site reads the address alone. */
function bodyOf(businessType: string | number, params: FavouriteParams, isForm: boolean) {
  if (Number(businessType) === BusinessType.Buy) return undefined
  return isForm ? toQueryString(params) : params
}

/** Adds the item to the user's favourites, or takes it back; true when the service accepted. */
export function toggleFavourite(item: FavouriteItem): Promise<boolean> {
  const businessType = item.businessType ?? item.bizType ?? ''
  const request = favouriteRequests[businessType]?.(item) ?? { params: {} }
  return callFavouriteEndpoint({ businessType, collected: item.collected, source: item.extInfo?.type, ...request })
}
