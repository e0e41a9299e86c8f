/*
 * Serves the restaurant page and the API that its script calls. The script reads the hash to show
 * a shop, an order or a refund, and sends the session token from there with its requests. Orders
 * are placed, found and changed through the user-orders modules, with food passed along to say
 * which line of business is meant. The API routes stand before the catch-all at the end, which
 * would otherwise answer their GET requests with the page.
 */
import { foodOrderStatusLabels } from '../../src/core/enums/food-order'
import { food } from '../food/line'
import { findShop, goodsOfPackage, shops } from '../food/shops.data'
import { Refusal } from '../lib/answers'
import { service, type Call } from '../lib/service'
import { signedIn } from '../lib/session'
import { withAddresses, storedFile } from '../lib/stored'
import type { Order } from '../user-orders/order'
import { cashierOf } from '../user-orders/paying'
import { giveBack, refundSteps } from '../user-orders/refunds'
import { canHappen, happen, statusOf } from '../user-orders/status'
import { findRefund, ownOrder, placeOrder } from '../user-orders/store'

/** The food partner's site: restaurants, their meals, and the orders of users who came with a session of the app. */
export const mealSite = service()

// Open to guests, unlike the other API routes here. The page asks for the id "any" when its
// address names no shop.
mealSite.get('/api/shops/:id', (call) => {
  // Without a name it leads to the best known one.
  const shop = findShop(call.req.param('id')) ?? shops[0]!
  // A shop without a logo keeps an empty picture instead of sending nothing to storedFile; the
  // page then draws an image without a source.
  const { storeId, storeName, address, logo, packages } = shop
  return call.json(withAddresses(call, { storeId, storeName, address, picture: logo && storedFile(logo), packages }))
})

mealSite.post('/api/meals/:id/orders', signedIn, (call) => {
  const goods = goodsOfPackage(call.req.param('id'))
  // Refused before placeOrder runs, so a package that has gone leaves no order behind.
  if (!goods) throw new Refusal('套餐已下架')
  // One press buys one package; the page goes straight on to pay with the id it gets here.
  return call.json({ orderId: placeOrder(call, food, { goods, quantity: 1 }, {}).orderId })
})

/**
 * The one view of an order, sent when it is opened and again after an act, so the page can redraw
 * itself from the answer. The acts are asked of canHappen at that moment, and the page makes a
 * button for each of them. The price stays in fen; the page turns 8800 into ¥88.00.
 */
const detailOf = (call: Call, order: Order) =>
  call.json(
    withAddresses(call, {
      orderId: order.orderId,
      name: order.goods.goodsName,
      shop: order.goods.extInfo?.shopName,
      picture: order.goods.coverUrl,
      price: order.toPay,
      status: foodOrderStatusLabels[statusOf(order)],
      steps: order.refunds.flatMap(refundSteps),
      acts: (['pay', 'cancel', 'use', 'refund'] as const).filter((act) => canHappen(order, act)),
    }),
  )

mealSite.get('/api/orders/:id', signedIn, async (call) => detailOf(call, ownOrder(call, call.req.param('id'), food)))
// A refund id only serves to find the order: the answer shows the whole order with the steps of
// all its refunds.
mealSite.get('/api/refunds/:id', signedIn, (call) => detailOf(call, findRefund(call, call.req.param('id'), food).order))

// The handler doesn't read the callbackUrl that the page posts; it hands the call on to cashierOf.
mealSite.post('/api/orders/:id/pay', signedIn, async (call) => call.json({ url: await cashierOf(call, ownOrder(call, call.req.param('id'), food)) }))

// Paying has a route of its own because it answers with a cashier address; these three change the
// order at once. The const list keeps act narrow enough for happen in the branch without refund.
for (const act of ['cancel', 'use', 'refund'] as const) {
  mealSite.post(`/api/orders/:id/${act}`, signedIn, async (call) => {
    const order = ownOrder(call, call.req.param('id'), food)
    // A refund takes all items of the order and goes through giveBack instead of happen. Either
    // way the change comes before detailOf, so the answer has the new status and acts.
    if (act === 'refund') giveBack(order, order.items, { reason: '不想吃了' })
    else happen(order, act)
    return detailOf(call, order)
  })
}

// The script sits in a template literal, so its backslashes are doubled: /\\+/g reaches the
// browser as /\+/g. In ask, a body makes the request a POST, which is why even acts without data
// send {}. An answer with a code is an error: 401 opens the sign-in page, others show their
// message, and both throw so that the caller stops. The token is kept when a later hash has none.
// In pay, the order's address becomes base64url by hand: + to -, / to _, and the = at the end cut
// off.
mealSite.get('/*', (call) =>
  call.html(`<!doctype html>
<html lang="zh-CN">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>黔味团购</title>
<style>
  body { margin: 0; padding: 16px; font: 16px/1.5 system-ui, sans-serif; color: #33251b; background: #f7f5f2 }
  section { display: flex; gap: 12px; margin: 0 0 12px; padding: 12px; border-radius: 12px; background: #fff }
  section > div { flex: 1; min-width: 0 }
  h1 { margin: 0 0 4px; font-size: 20px } h2 { margin: 0; font-size: 16px } p { margin: 4px 0; color: #7d6e64; font-size: 14px }
  img { width: 88px; height: 88px; border-radius: 8px; object-fit: cover }
  b { color: #ff4d2e; font-size: 20px } s { color: #a3978f; font-size: 13px }
  button { min-height: 44px; margin: 4px 8px 0 0; padding: 0 20px; border: 0; border-radius: 22px; color: #fff; background: #c2410c; font: inherit }
</style>
<main></main>
<script>
  const main = document.querySelector('main')
  const query = () => new URLSearchParams(location.hash.split('?')[1])
  const names = { pay: '去支付', cancel: '取消订单', use: '到店核销', refund: '申请退款' }
  let token = ''
  const yuan = (fen) => '¥' + (fen / 100).toFixed(2)
  const add = (parent, tag, text, more) => parent.appendChild(Object.assign(document.createElement(tag), { textContent: text || '' }, more))

  async function ask(path, body) {
    const answer = await fetch('/-/site/food/api/' + path, { method: body ? 'POST' : 'GET', body: body && JSON.stringify(body), headers: { Authorization: token, 'Content-Type': 'application/json' } })
    const data = await answer.json()
    if (data.code === undefined) return data
    // After signing in the user sees the site anew.
    if (answer.status === 401) parent.postMessage({ type: 'navigateTo', params: { url: '/sub/sign-in/pages/index' } }, '*')
    else add(main, 'p', data.msg)
    throw new Error(data.msg)
  }
  function card(picture, name) {
    const section = add(main, 'section')
    add(section, 'img', '', { src: picture || '', alt: '' })
    const body = add(section, 'div')
    add(body, 'h2', name)
    return body
  }
  async function pay(id) {
    const order = location.origin + '/-/gateway/food/index.html#/order/order-detail/index?id=' + id + '&isRefund=0&isArrive=1'
    const bytes = btoa(order).replace(/\\+/g, '-').replace(/\\//g, '_').replace(/=+$/, '')
    const callbackUrl = '/pages/pay-success/index?businessType=6&orderId=' + id + '&url=' + bytes
    const { url } = await ask('orders/' + id + '/pay', { callbackUrl })
    parent.postMessage({ type: 'pay', params: { url: encodeURIComponent(url), orderId: id } }, '*')
  }
  async function showShop() {
    const shop = await ask('shops/' + (query().get('storeId') || 'any'))
    const only = query().get('packageId')
    main.textContent = ''
    add(main, 'h1', shop.storeName)
    add(main, 'p', shop.address)
    for (const meal of shop.packages.filter(({ packageId }) => !only || packageId === only)) {
      const body = card(shop.picture, meal.name)
      add(body, 'p', meal.remark)
      add(body, 'b', yuan(meal.price))
      if (meal.fullPrice > meal.price) add(body, 's', ' ' + yuan(meal.fullPrice))
      add(body, 'br')
      add(body, 'button', '立即抢购', { onclick: async () => pay((await ask('meals/' + meal.packageId + '/orders', {})).orderId) })
    }
  }
  async function showOrder(order) {
    main.textContent = ''
    add(main, 'h1', order.status)
    const body = card(order.picture, order.name)
    add(body, 'p', order.shop)
    add(body, 'b', yuan(order.price))
    for (const { title, time } of order.steps) add(main, 'p', time + ' ' + title)
    for (const act of order.acts) {
      const run = act === 'pay' ? () => pay(order.orderId) : async () => showOrder(await ask('orders/' + order.orderId + '/' + act, {}))
      add(main, 'button', names[act], { onclick: run })
    }
  }
  const show = async () => {
    token = query().get('token') || token
    if (location.hash.includes('order-detail')) showOrder(await ask((query().get('isRefund') === '1' ? 'refunds/' : 'orders/') + query().get('id')))
    else if (location.hash.includes('map-circle')) main.textContent = '', add(main, 'h1', '美食圈地图'), add(main, 'p', query().get('id'))
    else showShop()
  }
  addEventListener('hashchange', show)
  show()
</script>
</html>`),
)
