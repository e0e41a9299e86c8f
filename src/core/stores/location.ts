import { defineStore } from 'pinia'
import { isInProvince } from '@/core/config/province'
import { StorageDomain, getStorage, removeStorage, setStorageFields } from '@/core/storage'
import { locateDevice } from '@/core/utils/location'
import { locationPermission } from '@/core/utils/location-permission'
import { refsOf } from './refs'

export interface Position {
  latitude: number
  longitude: number
}

/** A city with its weather. */
export interface WeatherCity {
  regionCode: string
  regionName: string
  /** Of this hour. */
  temperature?: string | number
  tmpMin?: string | number
  tmpMax?: string | number
  condCode?: string | number
  weatherIcon?: string
  /** For dark pictures. */
  weatherWhiteIcon?: string
  [field: string]: unknown
}

interface LocationState extends Partial<Position>, Partial<Pick<WeatherCity, 'regionCode' | 'regionName' | 'tmpMin' | 'tmpMax' | 'condCode'>> {
  cityIndex?: number
  cityList?: WeatherCity[]
  /** When the weather in the list was told. */
  cityListTime?: number
}

const read = <K extends keyof LocationState>(key: K) => getStorage<LocationState[K]>(key, StorageDomain.location)

/** Where the phone is, and the region that the user looks at. */
export const useLocationStore = defineStore('location', {
  state: () => ({
    latitude: read('latitude'),
    longitude: read('longitude'),
    regionCode: read('regionCode'),
    regionName: read('regionName'),
    tmpMin: read('tmpMin'),
    tmpMax: read('tmpMax'),
    condCode: read('condCode'),
    cityIndex: read('cityIndex'),
    cityList: read('cityList'),
    cityListTime: read('cityListTime'),
    locationPermission,
  }),
  getters: {
    /** The chosen city, for a user who plans from outside the province. Nothing for a phone inside. */
    standIn({ latitude, longitude, regionCode, cityList }): Position | undefined {
      if (!latitude || !longitude || isInProvince({ latitude, longitude })) return undefined
      const city = cityList?.find((entry) => entry.regionCode === regionCode)
      const place = { latitude: Number(city?.latitude), longitude: Number(city?.longitude) }
      return place.latitude && place.longitude ? place : undefined
    },
    /** Where lists look around, as far as it is known. */
    around(): Partial<Position> {
      return this.standIn ?? { latitude: this.latitude, longitude: this.longitude }
    },
  },
  actions: {
    keep(part: LocationState) {
      Object.assign(this, part)
      setStorageFields(part, StorageDomain.location)
    },
    /** Without a position it looks for the phone, and answers where that is; nothing when it can't tell. */
    async setLocation(position?: Position) {
      const found = position ?? (await locateDevice().catch(() => undefined))
      if (found) this.keep({ latitude: found.latitude, longitude: found.longitude })
      return position ? undefined : found
    },
    getLocation: () => locateDevice(),
    setRegion({ regionCode, regionName, tmpMin, tmpMax, condCode }: WeatherCity, cityIndex: number) {
      this.keep({ regionCode, regionName, tmpMin, tmpMax, condCode, cityIndex })
    },
    setCityList(cityList: WeatherCity[]) {
      this.keep({ cityList, cityListTime: Date.now() })
    },
    setLocationPermission(granted: boolean) {
      this.locationPermission = granted
    },
    clearLocation() {
      this.latitude = undefined
      this.longitude = undefined
      removeStorage({ domain: StorageDomain.location })
    },
  },
})

export const useLocationRefs = refsOf(useLocationStore)
