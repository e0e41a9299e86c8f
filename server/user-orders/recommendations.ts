/*
 * Puts together a fixed choice of goods for each line of business, in the shapes that their cards
 * read. Nothing depends on the order that was paid, and everything is built per call because hotel
 * prices hang on today's date.
 */
import { selection } from '../decoration/goods'
import { dayFromToday } from '../lib/dates'
import { productRecord } from '../ticket/product'
import { findProduct } from '../ticket/products.data'

/**
 * At most four of a topic. `extInfo` is spread first, so that the fields named after it win where
 * both have one.
 */
const goods = (topic: string) =>
  selection(topic)
    .slice(0, 4)
    .map(({ id, spuId, skuId, bizType, goodsName, coverUrl, minPrice, extInfo }) => ({
      ...extInfo,
      id,
      spuId,
      skuId,
      businessTypeId: bizType,
      businessType: bizType,
      goodsName,
      coverUrl,
      price: minPrice,
    }))

/**
 * Tickets come from their own product table and carry fewer fields than other goods.
 */
function ticketGoods(id: string) {
  const { name, mchId, coverUrl, currentPrice } = productRecord(findProduct(id))
  return { id, mchId, name, coverUrl, price: currentPrice, businessTypeId: 1, businessType: 1 }
}

/** Hotels have a price a day; the second one is full today. */
const hotels = () =>
  goods('hotel').map(({ price, ...hotel }, at) => ({ ...hotel, datePrice: at === 1 ? {} : { [dayFromToday()]: price } }))

export const recommendations = () => ({
  scenicTicketList: ['100301', '100501', '101601'].map(ticketGoods),
  hotelList: hotels(),
  commodityList: [],
  routeCustomizationList: goods('route'),
  foodList: goods('food').map((dish) => ({ ...dish, url: `/goods/${dish.id}-food.jpg,` })),
  shoppingList: goods('gift'),
  cultureEntertainmentList: goods('show').slice(0, 2),
})
