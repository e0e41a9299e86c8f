/*
 * Finds what to show for a product or story known only by its business type and id. recordOf tries
 * the extra favourites, the stories and the decorated goods in turn, then leaves packages and
 * hotels to stayOf; the first match wins. Undefined means that nobody knows the id.
 */
import { HotelItemType, HotelSource } from '../../src/core/enums/hotel'
import { allGoods } from '../decoration/goods'
import { findHotel } from '../hotel/hotels.data'
import { findPackage } from '../hotel/packages.data'
import { guides } from '../strategy/guides.data'
import { others } from './others.data'

interface PersonalRecord {
  name: string
  description?: string
  /** The cover; some keep it under another name. */
  url?: string
  imageUrl?: string
  /** Fen. */
  price?: number
  [more: string]: unknown
}

/** What the lists of a user's own things say of a product or a story. */
export function recordOf({ businessType, id }: { businessType: number; id: string }): PersonalRecord | undefined {
  // Only this lookup compares the business type. The later ones go by id alone, so an id shared by
  // two sources yields the earlier one.
  const other = others.find((one) => one.id === id && one.businessType === businessType)
  if (other) return other
  const story = guides.find((one) => one.id === id)
  if (story) {
    const { name, imageUrl: url, userInfo } = story
    return { name, url, extInfo: { nickname: userInfo.nickName, headimgurl: userInfo.avatar } }
  }
  const goods = allGoods.find(({ spuId }) => spuId === id)
  if (!goods) return stayOf(id)
  const { goodsName: name, customizeDescription: description, coverUrl: url, minPrice: price, skuId, extInfo } = goods
  const { type, storeId, reservationId } = extInfo
  return { name, description, url, price, skuId, type, storeId, reservationId }
}

/** Hotels and packages that no decorated page sells. */
function stayOf(id: string): PersonalRecord | undefined {
  const offer = findPackage(id)
  if (offer) return { name: offer.name, description: offer.summary, url: offer.cover, price: offer.items[0]?.price }
  const hotel = findHotel(id)
  if (!hotel) return undefined
  const type = hotel.type === HotelItemType.PMS_DINGDANLL ? HotelSource.pms : HotelSource.hotel
  // The price is that of the first plan of the first room, and stays undefined if there is none.
  return { name: hotel.name, description: hotel.story, url: hotel.cover, price: hotel.rooms[0]?.plans[0]?.price, type, storeId: id }
}
