/*
 * Brings spots, performances and hotels into one common shape, so that a trip can stop at any of
 * them whichever service sells it. Each source is mapped once, as the module loads, with its own
 * business type and extInfo. Spots look up their city code by name, shows carry theirs, and beds
 * derive it from the county. The results leave both by kind and as one flat list that shares the
 * same objects.
 */
import type { SmartRouteProduct } from '../../src/core/apis/smart-route'
import { BusinessType } from '../../src/core/enums/business-type'
import { EnjoyProductType } from '../../src/core/enums/enjoy'
import { HotelItemType, HotelKind, HotelSource } from '../../src/core/enums/hotel'
import { coverOf } from '../enjoy/facts'
import { performances } from '../enjoy/goods.data'
import { hotels } from '../hotel/hotels.data'
import { areaTree } from '../lib/areas'
import { reservationIdOf, spots } from '../ticket/spots.data'

/** Where a trip can stop: what the other services sell. */
export interface Stop extends SmartRouteProduct {
  cityCode: string
  /** By which interests find it. */
  words: string
}

export const cities = areaTree[0]!.child
/**
 * The name must match in full; an unknown city gives an empty code, not an error.
 */
const codeOf = (city: string) => cities.find(({ name }) => name === city)?.code ?? ''
const at = ([lat, lng]: readonly [number, number]) => ({ lat, lng })

const sights = spots.map(
  (spot): Stop => ({
    productId: spot.scenicId,
    businessType: BusinessType.Scenic,
    extInfo: { reservationId: reservationIdOf(spot), isOld: spot.isOld },
    name: spot.name,
    address: spot.city + spot.address,
    url: coverOf(spot),
    location: at(spot.position),
    cityCode: codeOf(spot.city),
    words: [spot.name, ...spot.tags, ...spot.points].join(' '),
  }),
)

/**
 * Closed shows are dropped at load, so they appear in neither export.
 */
const shows = performances
  .filter(({ closed }) => !closed)
  .map(
    (show): Stop => ({
      productId: show.id,
      businessType: BusinessType.Entertainment,
      extInfo: { type: EnjoyProductType.Activity, storeId: show.mchId },
      name: show.name,
      address: show.place.address,
      url: coverOf(show),
      location: at(show.place.position),
      cityCode: show.place.cityCode,
      words: [show.name, ...show.tags].join(' '),
    }),
  )

/**
 * A missing star counts as 0: three stars are still 实惠, four are 星级.
 */
const starsOf = (star = 0) => (star > 3 ? '星级' : '实惠')

/** Suppliers number their rooms apart from the house. Only the well-known houses say where they stand. */
const beds = hotels.map((hotel): Stop => {
  const isSupplied = hotel.type === HotelItemType.TXFC
  const isHomestay = hotel.kind === HotelKind.Homestay
  // A supplied house 2001 is sold as 52001, while storeId stays 2001. A county 520102 gives the
  // city 520100. Location is undefined unless the id starts with 20 or 30, so readers must allow
  // for its absence.
  return {
    productId: isSupplied ? `5${hotel.id}` : hotel.id,
    storeId: hotel.id,
    businessType: isHomestay ? BusinessType.Homestay : BusinessType.Hotel,
    productType: isSupplied ? HotelSource.hotel : HotelSource.pms,
    extInfo: {},
    name: hotel.name,
    address: hotel.countyName + hotel.businessArea,
    url: hotel.cover,
    location: /^[23]0/.test(hotel.id) ? at([hotel.latitude, hotel.longitude]) : undefined,
    cityCode: `${hotel.county.slice(0, 4)}00`,
    words: isHomestay ? '民宿' : starsOf(hotel.star),
  }
})

export const stops = { sights, shows, beds }
export const allStops = [...sights, ...shows, ...beds]
