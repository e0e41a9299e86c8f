/*
 * Turns each route once, at load, into the shape shared by all goods; placing an order looks its
 * goods up here too.
 */
import { BusinessType } from '../../src/core/enums/business-type'
import type { Goods } from '../decoration/goods'
import { calendarOf, coverOf } from './facts'
import { tourRoutes } from './routes.data'

/** The routes as decorated pages, favourites and the search list them. */
export const routeGoods = tourRoutes.map((route): Goods => {
  // The first spot gives the position for the whole trip, so a route needs at least one.
  const [latitude, longitude] = route.spots[0]!.position
  return {
    id: route.id,
    spuId: route.id,
    bizType: BusinessType.Route,
    goodsName: route.name,
    coverUrl: coverOf(route),
    tagName: route.tag,
    customizeDescription: route.description,
    customizeKeyword: route.keywords,
    minPrice: route.price,
    extInfo: { linkBusinessLine: BusinessType.Route, ...calendarOf(route) },
    collected: 0,
    topics: route.topics,
    latitude,
    longitude,
  }
})
