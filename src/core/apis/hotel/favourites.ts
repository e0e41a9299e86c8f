import { isLoggedIn } from '@/core/service/auth/auth'
import { get, type Id } from './call'

/** `id` is the seller's, or that of a package; `type` a `HotelFavouriteType`. */
interface HotelFavourite {
  id: Id
  type: number
}

/** Guests have no favourites. */
export const getHotelFavourite = async (favourite: HotelFavourite): Promise<boolean> =>
  isLoggedIn() && Boolean(await get('/favorite/get', favourite))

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
