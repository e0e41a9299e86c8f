import { HotelFavouriteType } from '@/core/enums/hotel'
import { isLoggedIn } from '@/core/service/auth/auth'
import { buildQuery } from '@/core/utils/query'
import { ask, askForm, get, type Id } from './call'

/** `id` is the seller's, or that of a package; `type` a `HotelFavouriteType`. */
interface HotelFavourite {
  id: Id
  type: number
}

/** Guests have no favourites. */
export const getHotelFavourite = async (favourite: HotelFavourite): Promise<boolean> =>
  isLoggedIn() && Boolean(await get('/favorite/get', favourite))

export const deleteHotelFavourite = (favourite: HotelFavourite): Promise<true> =>
  ask(`/favorite/delete${buildQuery({ ...favourite })}`, favourite, { method: 'DELETE' }).then(() => true)

export const storeHotelFavourite = ({ id, type }: HotelFavourite): Promise<true> =>
  (type === HotelFavouriteType.HOT
    ? askForm('/favorite/storeHotItem', { itemId: id, type })
    : askForm('/favorite/storeSeller', { sellerId: id, type })
  ).then(() => true)

/** Something that the user has kept. Money is fen. */
export interface FavouriteStay {
  /** Of the house, or of the package. */
  id?: Id
  itemId?: Id
  /** A `HotelFavouriteType`. */
  type: number
  /** 2: a house that has left the platform. */
  status?: number
  picSrc?: string
  itemName?: string
  sellerName?: string
  itemPrice?: number
  /** 1: all packages cost the same. */
  isSamePrice?: number
}

const listOf = (path: string) => (query: { pageNum: number; pageSize: number; addressCode?: Id }) =>
  get<{ list?: FavouriteStay[]; total?: Id } | undefined>(path, query)

export const queryFavouriteHotItems = listOf('/favorite/hotItemList')
export const queryFavouriteSellers = listOf('/favorite/sellerList')
