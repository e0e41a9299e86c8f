import type { PersonalRecord } from '@/core/apis/personal-records'
import { apiPrefixes } from '@/core/config'
import { BusinessType, businessTypeIcons } from '@/core/enums/business-type'
import { FoodModuleType } from '@/core/enums/food'
import { HotelSource } from '@/core/enums/hotel'
import { jumpToProductDetail } from '@/core/service/jump-page/products'

const { Strategy, Recommend, ExcitingVideo, Hotel, Homestay, Route, Travel, Buy, Foods } = BusinessType

interface Look {
  title?: string
  author?: string
  avatar: string
}

const icon = (path = '') => (path ? apiPrefixes.obs + path : '')

/** The services name things by who sells them; contents are named by their title. */
export function lookOf({ businessType, name, description, extInfo }: PersonalRecord): Look {
  const { nickname, headimgurl } = (extInfo ?? {}) as { nickname?: string; headimgurl?: string }
  const avatar = icon(businessTypeIcons[businessType])
  const looks: Record<number, Look | undefined> = {
    [Strategy]: { title: name, author: 'Varnelo', avatar: icon('/common/logo.png') },
    [Recommend]: { title: name, author: nickname, avatar: headimgurl ?? '' },
    [ExcitingVideo]: { title: name, avatar },
  }
  const isNamedOnly = [Hotel, Homestay, Route, Travel].some((type) => type === businessType)
  return looks[businessType] ?? { title: isNamedOnly ? '' : description, author: name, avatar }
}

/** What its detail page is opened with, by line of business. */
export function keysOf({ businessType, type, storeId, skuId }: PersonalRecord) {
  return {
    ...(type === HotelSource.hotel && { productId: storeId }),
    ...(businessType === Buy && { productId: skuId }),
    ...(businessType === Foods && { moduleType: FoodModuleType.store }),
  }
}

export function openRecord(record: PersonalRecord): void {
  const { productId, shopId, id, businessType, type } = record
  void jumpToProductDetail(productId || shopId || id || '', businessType, type, record)
}
