import { makeEnum } from '@/core/enums/make-enum'

/** What the search area looks for. */
export const HotelSearchType = makeEnum({ Hotel: 2, Homestay: 3 })
