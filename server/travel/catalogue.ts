/*
 * Answers what the travel service has on offer: banners, tours, charter routes, transfers and
 * their agreements. Tours and charter routes go through `listed`, which filters by name and cuts a
 * page, while the other calls answer directly. Tour prices come from the road data in fen and are
 * turned into yuan here; charter and transfer prices are in yuan already. No call changes any
 * state.
 */
import { ok, pageOf, Refusal } from '../lib/answers'
import { bodyOf, needs, service, type Call } from '../lib/service'
import { stored, withAddresses } from '../lib/stored'
import { coverOf } from '../road/facts'
import { tourRoutes } from '../road/routes.data'
import { agreement, charterRoutes, transferProducts } from './products.data'

/** What can be booked, and on which terms. */
export const catalogueCalls = service()

catalogueCalls.get('/banner/queryBannerList', (call) =>
  ok(
    call,
    withAddresses(call, [
      { imgUrl: stored('/cover/route-road-huangguoshu.jpg'), linkHref: '/sub/travel/pages/charter/detail?routeId=5001' },
      { imgUrl: stored('/cover/guizhou-bridge-road.jpg'), linkHref: '' },
    ]),
  ),
)

interface Asked {
  name?: string
  tagId?: string
  pageNo: number
  pageSize: number
}

/** One page of what has the name, in the words of this service. */
async function listed<Item extends { name: string }>(call: Call, items: (asked: Partial<Asked>) => Item[]) {
  // `items` sees the request first, so a list can narrow itself by its own fields before the name
  // filter. A missing name becomes empty text, which every name includes.
  const asked = await bodyOf<Asked>(call)
  const { records, current, size, ...page } = pageOf(
    items(asked).filter(({ name }) => name.includes(asked.name ?? '')),
    asked.pageNo,
    asked.pageSize,
  )
  // `records`, `current` and `size` go out under other names; whatever else `pageOf` tells stays
  // as it is.
  return ok(call, withAddresses(call, { ...page, pageNo: current, pageSize: size, list: records }))
}

/** A tour has the tag of its length. */
const tags = [
  { id: '1', name: '一日往返', from: 1, to: 1 },
  { id: '2', name: '两三天', from: 2, to: 3 },
  { id: '3', name: '慢慢走', from: 4, to: 30 },
]

catalogueCalls.get('/order/listAllHasProductTag', (call) => ok(call, tags.map(({ id, name }) => ({ id, name }))))

catalogueCalls.post('/order/listDirectProduct', needs('name', 'tagId'), (call) =>
  listed(call, ({ tagId }) => {
    // No tag, or an unknown one, falls back to 0 to 99 days instead of an empty list. Tag 2 keeps
    // tours of two or three days.
    const { from, to } = tags.find(({ id }) => id === tagId) ?? { from: 0, to: 99 }
    return tourRoutes
      .filter(({ days }) => days >= from && days <= to)
      .map((route) => ({ productId: route.id, name: route.name, price: route.price / 100, coverUrl: coverOf(route) }))
  }),
)

// Leaves out the long `detail`, which `getCharterRouteDetail` sends with the whole route.
catalogueCalls.post('/order/listCharterProduct', needs('name'), (call) => listed(call, () => charterRoutes.map(({ detail: _, ...route }) => route)))

catalogueCalls.get('/order/getCharterRouteDetail', needs('routeId'), (call) => {
  const route = charterRoutes.find(({ routeId }) => routeId === call.req.query('routeId'))
  if (!route) throw new Refusal('商品不存在或已下架')
  return ok(call, route)
})

/** Cars drive some 200 km around Guiyang. */
const reach = 2

catalogueCalls.post('/order/listTransferProduct', async (call) => {
  const { startLat, endLat } = await bodyOf<{ startLat: number; endLat: number }>(call)
  // Both ends have to lie between latitudes 24.6 and 28.6. A missing latitude counts as 0 and so
  // falls outside.
  const isServed = [startLat, endLat].every((latitude) => Math.abs((latitude ?? 0) - 26.6) < reach)
  return ok(call, { transferProductList: isServed ? transferProducts : [] })
})

catalogueCalls.get('/agreement/get', needs('applicableCategory', 'type'), (call) => {
  // Any category but '2' means charter. A missing type becomes NaN, finds no document and ends in
  // the refusal.
  const content = agreement(call.req.query('applicableCategory') === '2' ? 2 : 1, Number(call.req.query('type')))
  if (!content) throw new Refusal('协议不存在')
  return ok(call, { content })
})
