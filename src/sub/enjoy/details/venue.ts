import { defineStore } from 'pinia'
import type { Id } from '@/core/apis/enjoy/call'
import { queryEnjoyVenue, type VenueSession } from '@/core/apis/enjoy/venues'
import { DeletedFlag, enjoyProductTypeOptions, VenueStatus } from '@/core/enums/enjoy'
import { monthsText } from '../goods/texts'
import { visitorsOf } from './visitors'

export type VenueDetail = Awaited<ReturnType<typeof loadVenueDetail>>

/** A museum or an exhibition hall with all that its pages tell. */
export async function loadVenueDetail(scenicId: Id) {
  const [venue, visitors] = await Promise.all([queryEnjoyVenue(scenicId), visitorsOf(scenicId, { scenicId })])
  const { scenicName, type = '', address = '', longitude, latitude, openStartMonth, openEndMonth, openingTime, endingTime } = venue
  return {
    ...venue,
    ...visitors,
    id: venue.scenicId,
    __disabled: venue.status === VenueStatus.Disabled || venue.deleted === DeletedFlag.Deleted,
    __name: scenicName,
    __tags: venue.areaTag ?? [],
    __type: enjoyProductTypeOptions.find(({ value }) => value === type)?.label ?? type,
    __time: [monthsText(openStartMonth, openEndMonth, '月~'), [openingTime, endingTime].filter(Boolean).join(' ~ ')].filter(Boolean).join(' '),
    __desc: venue.description?.trim() ?? '',
    __videos: venue.videoPath ?? [],
    __scenic: { name: scenicName, address, longitude, latitude, phones: venue.telephoneList ?? [] },
  }
}

/** The venue whose page is open and the session that was chosen there, for the pages that follow. */
export const useEnjoyVenueStore = defineStore('enjoy-venue-store', {
  state: (): { detail?: VenueDetail; session?: VenueSession & { reservationDate: string } } => ({ detail: undefined, session: undefined }),
})
