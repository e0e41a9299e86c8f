/*
 * Decides how a personal record looks, which keys its detail page gets and what is opened for it.
 * The functions share no state: each reads the record it is given, mostly by its line of business.
 */
import type { PersonalRecord } from '@/core/apis/personal-records'
import { apiPrefixes } from '@/core/config'
import { BusinessType, businessTypeIcons } from '@/core/enums/business-type'
import { FoodModuleType } from '@/core/enums/food'
import { HotelSource } from '@/core/enums/hotel'
import { jumpToProductDetail } from '@/core/service/jump-page/products'

const { Strategy, Recommend, ExcitingVideo, Buy, Foods } = BusinessType

interface Look {
  /** The author, or what else there is to say. */
  note?: string
  avatar: string
}

/**
 * An empty path stays empty instead of becoming the bare prefix, which would be no picture.
 */
const icon = (path = '') => (path ? apiPrefixes.obs + path : '')

export function lookOf({ businessType, description, extInfo }: PersonalRecord): Look {
  const { nickname, headimgurl } = (extInfo ?? {}) as { nickname?: string; headimgurl?: string }
  const avatar = icon(businessTypeIcons[businessType])
  const looks: Record<number, Look | undefined> = {
    [Strategy]: { note: 'Varnelo', avatar: icon('/common/logo.png') },
    [Recommend]: { note: nickname, avatar: headimgurl ?? '' },
    [ExcitingVideo]: { avatar: '' },
  }
  // Only lines of business without an entry fall back to description and icon. The entry for
  // videos counts although its avatar is empty.
  return looks[businessType] ?? { note: description, avatar }
}

/** What its detail page is opened with, by line of business. */
export function keysOf({ businessType, type, storeId, skuId }: PersonalRecord) {
  // A condition that fails spreads nothing. Where the first two both hold, the later one wins and
  // `productId` is the `skuId`.
  return {
    ...(type === HotelSource.hotel && { productId: storeId }),
    ...(businessType === Buy && { productId: skuId }),
    ...(businessType === Foods && { moduleType: FoodModuleType.store }),
  }
}

export function openRecord(record: PersonalRecord): void {
  const { productId, shopId, id, businessType, type } = record
  // `||` also passes over empty strings: with productId '' and shopId '7' the page opens for '7'.
  void jumpToProductDetail(productId || shopId || id || '', businessType, type, record)
}
