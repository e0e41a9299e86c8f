/*
 * Holds the area of a hotel search as one record, which starts at the configured default
 * coordinates with empty names and is exchanged by `updateData`.
 */
import { defineStore } from 'pinia'
import { appConstants } from '@/core/config/app-constants'
import { refsOf } from './refs'

/** Where hotels are looked for. */
const wholeProvince = () => ({
  city: '',
  regionName: '',
  latitude: appConstants.location.latitude,
  longitude: appConstants.location.longitude,
  regionCode: '520000',
})

export const useHotelSearchAreaStore = defineStore('hotelSearchArea', {
  state: () => ({ locationInfo: wholeProvince() }),
  actions: {
    updateData(locationInfo: ReturnType<typeof wholeProvince>) {
      // The record is replaced, not merged, so a caller passes all five fields.
      this.locationInfo = locationInfo
    },
  },
})

export const useHotelSearchAreaRefs = refsOf(useHotelSearchAreaStore)
