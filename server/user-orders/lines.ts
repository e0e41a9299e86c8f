import { film, museum, show } from '../enjoy/lines'
import { food } from '../food/line'
import { hotelPackage, pmsHotel, supplierHotel } from '../hotel/lines'
import { route } from '../road/line'
import { ticket } from '../ticket/orders/line'
import { car } from '../travel/line'
import type { Line } from './order'
import { sameCity, shopping, siblingShop } from './partners'

/** Every kind of business that takes orders; its table stands beside its service. */
export const lines: readonly Line[] = [
  ticket,
  supplierHotel,
  pmsHotel,
  hotelPackage,
  food,
  shopping,
  siblingShop,
  show,
  museum,
  film,
  route,
  car,
  sameCity,
]
