/*
 * Answers the calls about ticket goods: details, lists under headings or by merchant, open days,
 * remaining stock and the check before buying. Handlers read the body, look goods up in the shared
 * catalogue and shape them with `productRecord` or `buyNotes`. Goods shown in lists and on the
 * detail page first get the price that holds in the caller's world. Stock and the purchase check
 * also depend on the orders of that world, so their answers change as orders are placed.
 */
import { BusinessType } from '../../src/core/enums/business-type'
import { TicketProductType } from '../../src/core/enums/scenic'
import { employedBy } from '../certificates/records'
import { failErrorCode, okErrorCode } from '../lib/answers'
import { dateTime, weekdayOf } from '../lib/dates'
import { bodyOf, needs, service, type Call } from '../lib/service'
import { signedIn } from '../lib/session'
import { stored, withAddresses } from '../lib/stored'
import { openDays, sessionsOf } from './calendar'
import { priceOf } from './orders/prices'
import { left } from './orders/stock'
import { orderRow } from './orders/record'
import { hasBought, unusedStatus, visitOf } from './orders/bought'
import { buyNotes, productRecord, type Product } from './product'
import { findProduct, products } from './products.data'
import { findSpot, merchantOf, spots } from './spots.data'

export const productCalls = service()

const onSale = ({ status }: Product) => status === 0

/**
 * An unknown id makes `findProduct` throw, so handlers that use this need no branch for missing
 * goods.
 */
const bodyProduct = async (call: Call) => findProduct((await bodyOf<{ id: string }>(call)).id)

/**
 * Returns a copy with the price replaced. The catalogue object is shared by all worlds, so writing
 * the price into it would leak one world's price into the others.
 */
const priced = (call: Call, product: Product): Product => ({ ...product, currentPrice: priceOf(call.var.world, product) })

const answer = (call: Call, data: unknown) => okErrorCode(call, withAddresses(call, data))

// Goods that are off sale can still be opened here by id, unlike in the lists, which go through
// `rowsOf`.
productCalls.post('/product/scenic/product/weixin/detailProduct', needs('id'), async (call) =>
  answer(call, productRecord(priced(call, await bodyProduct(call)))),
)

productCalls.post('/product/ticket/weixin/queryBuyTicketDescription', needs('id'), async (call) =>
  answer(call, buyNotes(await bodyProduct(call))),
)

const rowsOf = (call: Call, list: Product[]) => list.filter(onSale).map((product) => productRecord(priced(call, product)))

const hotelsNearby = [
  { spuId: '2001', type: 'hotel', storeId: '2001', goodsName: '黄果树观瀑酒店', coverUrl: stored('/goods/hotel-huangguoshu.jpg'), minPrice: 46_800 },
  { spuId: '2003', type: 'hotel', storeId: '2003', goodsName: '贵阳甲秀楼江景酒店', coverUrl: stored('/goods/hotel-guiyang-night.jpg'), minPrice: 32_800 },
]

/** Spots with several kinds of tickets show them under headings; the label "0" stands for none. */
productCalls.post('/product/scenic/product/weixin/queryGoodList', needs('scenicId'), async (call) => {
  const { scenicId } = await bodyOf<{ scenicId: string }>(call)
  // Goods off sale go before the headings are gathered; otherwise a heading could appear with
  // nothing under it.
  const rows = products.filter(({ spot }) => spot.scenicId === String(scenicId)).filter(onSale)
  // A Set keeps the order of first appearance, so headings follow the catalogue. Spot 1001 gives
  // 门票, 优惠票 and 联票套餐, numbered 1 to 3.
  const headings = [...new Set(rows.map(({ group }) => group))]
  const groups = headings.map((labelName, at) => ({
    labelId: headings.length > 1 ? String(at + 1) : '0',
    labelName,
    businessType: BusinessType.Scenic,
    showLabelFlag: at === 0 ? 0 : 1,
    bannerImage: labelName === '优惠票' ? stored('/ticket/banner-discount-huangguoshu.jpg') : '',
    bannerDesc: labelName === '优惠票' ? '<p>购买优惠票前，请先在“我的-优惠证件”完成认证。</p><p>入园时请携带证件原件。</p>' : '',
    productEntityList: rowsOf(call, rows.filter(({ group }) => group === labelName)),
  }))
  // The fixed label "9" lies beyond the numbers that the ticket groups get, as long as a spot has
  // fewer than nine headings.
  const stays = {
    labelId: '9',
    labelName: '周边住宿',
    businessType: BusinessType.Hotel,
    showLabelFlag: 1,
    labelDetailList: hotelsNearby.map((hotel) => ({ ...hotel, linkBusinessLine: BusinessType.Hotel })),
  }
  // Hotels join only where there are several headings. A spot with one group answers with that
  // group alone, and a spot without goods on sale with an empty list.
  return answer(call, headings.length > 1 ? [...groups, stays] : groups)
})

productCalls.post('/product/scenic/product/weixin/queryProductByQuery', needs('scenicId', 'subMchIds', 'businessTypeId'), async (call) => {
  const { scenicId } = await bodyOf<{ scenicId: string }>(call)
  return answer(call, rowsOf(call, products.filter(({ spot }) => spot.scenicId === String(scenicId))))
})

/** `sortType`: 1 the cheapest first, 2 the dearest; others by what sells. */
const byPrice: Record<number, number | undefined> = { 1: 1, 2: -1 }

productCalls.post('/product/scenic/product/weixin/queryForListBySubMchId', needs('mchId', 'subMchId', 'businessTypeId'), async (call) => {
  const { subMchId, sortType } = await bodyOf<{ subMchId: string; sortType?: number }>(call)
  // `rowsOf` returns a new array, so sorting it in place below leaves the catalogue order alone.
  const list = rowsOf(call, products.filter(({ spot }) => merchantOf(spot).subMchId === String(subMchId)))
  const direction = byPrice[sortType ?? 0] ?? 0
  // The sign turns the comparison round. With `sortType` 2, prices 6000 and 4500 give -1500, so
  // 6000 comes first. A direction of 0 skips sorting and keeps catalogue order. The compared
  // prices are those of the caller's world.
  if (direction) list.sort((a, b) => direction * (a.currentPrice - b.currentPrice))
  // There is no paging here: `total` is the length of the very list that is sent.
  return answer(call, { list, total: list.length })
})

productCalls.post('/merchants/wechat-sub/selectOne', needs('subMchId'), async (call) => {
  const { subMchId } = await bodyOf<{ subMchId: string }>(call)
  const merchant = spots.map(merchantOf).find((one) => one.subMchId === String(subMchId))
  return merchant ? okErrorCode(call, { ...merchant, telephone: merchant.phones[0] }) : failErrorCode(call, '商家不存在')
})

productCalls.post('/product/scenic/product/weixin/getShoppingCouponSetting', needs('id'), async (call) => {
  // The coupon setting hangs on this flag alone; other goods get a null code and a disabled
  // coupon.
  const { isMiniProgramOnly } = await bodyProduct(call)
  return okErrorCode(call, { couponCode: isMiniProgramOnly ? 'GZ-LR-80' : null, enableCoupon: isMiniProgramOnly ? 1 : 0, couponType: 1 })
})

/** Activities that a ticket takes part in; half-price offers come from ticket stubs. */
productCalls.post('/product/scenic/product/weixin/productActivity/info', needs('marketingActivityProductType'), async (call) => {
  const { productId } = await bodyOf<{ productId: string }>(call)
  // `productId` is optional, and without it the poster comes from spot 1001. An id that is given
  // but unknown is refused by `findProduct`.
  const spot = productId ? findProduct(productId).spot : findSpot('1001')
  return answer(call, [
    {
      activityId: 'half-price',
      activityName: '票根半价游贵州',
      activityLink: '/pages/index/special?id=2015612196218281986',
      activityPosterUrl: stored(`/pay-success/poster-discount-${spot?.picture}.jpg`),
    },
  ])
})

productCalls.post('/product/ticket/weixin/queryCanUseDate', needs('id'), async (call) =>
  okErrorCode(call, openDays(await bodyProduct(call)).map((day) => ({ canUseDate: day, week: weekdayOf(day) }))),
)

productCalls.post('/product/ticket/weixin/queryTicketSurplusStock', needs('productId', 'sessionDate'), async (call) => {
  const { productId, sessionDate = '' } = await bodyOf<{ productId: string; sessionDate: string }>(call)
  const product = findProduct(productId)
  // The session's own `stock` is its full size, so it is taken out and `surplusNum` sent instead.
  // `left` subtracts the living pieces of orders for the same product, day and session: a stock of
  // 200 with orders of 2 and 3 such pieces leaves 195.
  return okErrorCode(
    call,
    sessionsOf(product, sessionDate).map(({ stock: _stock, ...session }) => ({
      ...session,
      surplusNum: left(call.var.world, product, sessionDate, session.sessionId),
      sysDateTime: dateTime(),
    })),
  )
})

/**
 * Besides the message, the refusal carries the id, merchant and name of the goods that must come
 * first, not of those the user asked for.
 */
function buyFirst(call: Call, productId: string) {
  const { id, name, spot } = findProduct(productId)
  return failErrorCode(call, `需先购买【${name}】`, '50027', { id, mchId: merchantOf(spot).mchId, name })
}

/** What must have happened before this user may buy. */
productCalls.post('/order/client/scenic/order/staffCheck', signedIn, needs('productId', 'productType'), async (call) => {
  const { productId, productType } = await bodyOf<{ productId: string; productType: number }>(call)
  const product = findProduct(productId)
  const { world, person } = call.var
  // The checks run in order and the first that fails answers. For the re-entry ticket 100114,
  // `needs` is 100101, so a user who never bought the adult ticket is sent there.
  if (product.needs && !hasBought(world, person, product.needs)) return buyFirst(call, product.needs)
  // Stays falsy for goods without `oneAtATime`. Otherwise the status of an unused order serves
  // both as the reason to refuse and as the data of the refusal.
  const open = product.oneAtATime && unusedStatus(world, person, product.id)
  if (open) return failErrorCode(call, '请先使用已购买的门票', '50025', { status: open })
  // `Number` makes the comparison with the enum hold even if the type arrives as text.
  if (Number(productType) === TicketProductType.staff && !employedBy(call, product.specialDocumentType)) {
    return failErrorCode(call, '您不是该企业的认证职工，暂不可购买')
  }
  // Relatives depend on an order for the linked employee's ticket. When there is one, its record
  // is the answer rather than an empty success; when there is none, the refusal names the
  // employee's ticket.
  if (Number(productType) === TicketProductType.staffFamily) {
    const visit = visitOf(world, person, product.relationProductId)
    return visit ? okErrorCode(call, orderRow(visit)) : buyFirst(call, product.relationProductId)
  }
  return okErrorCode(call)
})
