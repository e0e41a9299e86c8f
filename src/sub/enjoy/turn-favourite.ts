import { BusinessType } from '@/core/enums/business-type'
import { toggleFavourite, usualWords, type FavouriteItem } from '@/core/service/favourites'

type Id = string | number

/** What becomes a favourite, in the words of its service. */
export interface EnjoyFavourite {
  /** A show's id, or a venue's `scenicId`. */
  activityId: Id
  /** An `EnjoyProductType` as a number. */
  type: number
  picUrl?: string
  activityName?: string
  activityAddree?: string
  provinceCode?: string
  cityCode?: string
  areaCode?: string
  telPhone?: string
  introduce?: string
}

/** It is described only while it is added. */
export const itemOf = ({ activityId, type, ...description }: EnjoyFavourite, collected: boolean): FavouriteItem => ({
  businessType: BusinessType.Entertainment,
  spuId: activityId,
  collected,
  more: { type, ...(collected ? {} : description), label: 0, showTime: '', showEnd: '' },
})

/** Turns the mark of a performance or a venue over. */
export const turnFavourite = (isKept: boolean, favourite: EnjoyFavourite) => toggleFavourite(itemOf(favourite, isKept), usualWords)
