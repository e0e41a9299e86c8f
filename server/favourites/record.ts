import { allGoods } from '../decoration/goods'
import { stories } from '../decoration/stories'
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
  const other = others.find((one) => one.id === id && one.businessType === businessType)
  if (other) return other
  const story = stories.find((one) => one.id === id)
  if (story) {
    const { name, imageUrl: url, userInfo } = story
    return { name, url, extInfo: { nickname: userInfo.nickName, headimgurl: userInfo.avatar } }
  }
  const goods = allGoods.find(({ spuId }) => spuId === id)
  if (!goods) return undefined
  const { goodsName: name, customizeDescription: description, coverUrl: url, minPrice: price, skuId, extInfo } = goods
  const { type, storeId, reservationId } = extInfo
  return { name, description, url, price, skuId, type, storeId, reservationId }
}
