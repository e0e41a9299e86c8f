/*
 * Puts the partner sites together under one service. Cinema and food bring their own services,
 * while the names in partners share one page that sells the same goods. An order from that page
 * isn't stored: it gets an id and a cashier address, and all that is needed after paying travels
 * in the callback address.
 */
import { BusinessType } from '../../src/core/enums/business-type'
import { cashierAddress } from '../cashier/bills'
import { addressOf, service, storageAddress, type Call } from '../lib/service'
import { cinemaSite } from './cinema'
import { mealSite } from './meals'
import { partnerPage } from './page'

interface Partner {
  name: string
  businessType?: number
}

/**
 * The keys are the path segment after /-/site/. Partial makes a lookup possibly undefined, which
 * both routes with :name have to deal with.
 */
const partners: Partial<Record<string, Partner>> = {
  shopping: { name: '黔货商城', businessType: BusinessType.Buy },
  'sibling-shop': { name: '多彩好物', businessType: BusinessType.Bazmoqu },
  'consumer-coupon': { name: '消费券', businessType: BusinessType.ConsumerCoupon },
  'consumer-coupon-backup': { name: '消费券（备用）', businessType: BusinessType.ConsumerCoupon },
  travel: { name: '旅游服务', businessType: BusinessType.Travel },
  'first-ai-helper': { name: '智能助手' },
  'second-ai-helper': { name: '智慧客服' },
  'destination-map': { name: '导览地图' },
}

/**
 * 12_800 fen is shown as ¥128.00, and the same amount goes to the cashier.
 */
const goods = { name: '都匀毛尖 明前特级 100g', picture: '/goods/tea-duyun.jpg', fen: 12_800 }

/** Partner sites as the web view sees them: each names itself and what it was handed, sells something and can be shared. */
export const site = service()
site.route('/movie', cinemaSite)
site.route('/food', mealSite)

site.get('/supervision/', (call) =>
  call.html(
    '<!doctype html><meta name="viewport" content="width=device-width"><title>旅游市场监督执法</title>' +
      '<body style="margin:24px;font:16px/1.7 sans-serif"><h1 style="font-size:22px">旅游市场监督执法</h1>' +
      '<p>遇到强制购物、不合理低价游，请保留合同、票据和照片。</p><p>举报电话：<a href="tel:12345">12345</a></p>',
  ),
)

site.get('/:name/*', (call, next) => {
  // A name that isn't listed is passed on with next(). In the answer, picture comes after the
  // spread so that the full address replaces the bare path.
  const partner = partners[call.req.param('name')]
  if (!partner) return next()
  return call.html(partnerPage({ site: partner.name, ...goods, picture: storageAddress(call, goods.picture) }))
})

/** Below the gateway, where food has its pages. */
export const foodSite = service()
foodSite.get('/', (call) => call.redirect('/-/site/food/'))

/** Below the gateway too: where the member centre sends those who have a suggestion. */
export const suggestionSite = service()
suggestionSite.get('/*', (call) =>
  call.html(
    '<!doctype html><meta name="viewport" content="width=device-width"><title>吐槽建议</title>' +
      '<body style="margin:24px;font:16px/1.7 sans-serif"><h1 style="font-size:22px">吐槽建议</h1>' +
      '<p>哪里不好用，哪里还能更好，欢迎告诉我们。</p><p>服务热线：<a href="tel:12345">12345</a></p>',
  ),
)

/**
 * Works only in routes that have :name in their path.
 */
const siteAddress = (call: Call) => addressOf(call, `/-/site/${call.req.param('name')}/`)

/** Answers where the money for a new order is taken. */
site.post('/:name/orders', (call) => {
  const { name = '', businessType } = partners[call.req.param('name')] ?? {}
  const orderId = String(Date.now())
  // The site's address has a hash and slashes of its own; as base64url it fits into the callback
  // as one plain value. For shopping it ends in /-/site/shopping/#/orders/ and the order id.
  const query = new URLSearchParams({
    url: Buffer.from(`${siteAddress(call)}#/orders/${orderId}`).toString('base64url'),
    orderId,
    businessType: String(businessType ?? ''),
  })
  const url = cashierAddress(call, {
    subject: `${name} ${goods.name}`,
    amount: goods.fen,
    callbackUrl: `/pages/pay-success/index?${query}`,
    // No order was kept, so there is nothing to mark as paid.
    pay: () => undefined,
  })
  return call.json({ orderId, url })
})
