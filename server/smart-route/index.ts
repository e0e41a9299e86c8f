/*
 * Answers the pages of the trip planner: what there is to choose from, two planned routes for a
 * choice, and the routes that users have kept. Planning stores nothing; a route is kept only when
 * the page sends it to /routeAdd, and then its days and stops get the ids by which they can be
 * deleted. Kept routes stand in one list per world, newest first, and the handlers change them in
 * place. Those of other users are in the same list, so handlers must go by the owner.
 */
import type { SmartRouteAnalysisParams, SmartRouteDay, SmartRouteDraft } from '../../src/core/apis/smart-route'
import { BusinessType } from '../../src/core/enums/business-type'
import { stories } from '../decoration/stories'
import { ok, pageOf, Refusal } from '../lib/answers'
import { bodyOf, service, type Call } from '../lib/service'
import { signedIn } from '../lib/session'
import { withAddresses } from '../lib/stored'
import { perWorld } from '../lib/world'
import { spots } from '../ticket/spots.data'
import { member } from '../user-orders/samples'
import { between, plan, tags } from './planner'
import { allStops, cities } from './stops'

/** Plans trips from a few choices and keeps those that users like. */
export const smartRoute = service()

interface KeptRoute extends SmartRouteDraft {
  id: string
  userId: string
}

/**
 * Shared by routes, days and stops in all worlds, so none of them has the id of another. It is
 * raised before use: the first id is 7601.
 */
let lastId = 7600

/** Days and stops are named when they are kept; what pages have added to them isn't. */
const keptDays = (days: SmartRouteDay[] = []): SmartRouteDay[] =>
  days.map(({ routeCode, routeAreaName, productList = [] }) => ({
    routeCode,
    routeAreaName,
    daysDataId: String(++lastId),
    productList: productList.map((stop) => ({ ...stop, productDataId: String(++lastId) })),
  }))

/**
 * tagAt holds positions in the planner's tags, not ids: 0 and 10 are 瀑布碧水 and 高档酒店. A tag put in
 * between would change what these samples like. Titles made from city names are cut to the 20
 * characters that draftOf allows.
 */
const samples: [title: string, totalDays: number, areaCodes: string[], tagAt: number[]][] = [
  ['带爸妈看瀑布', 2, ['520400', '520100'], [0, 10]],
  ['周末去趟黔东南', 3, ['522600'], [1, 9, 11]],
  ['一天逛完贵阳', 1, ['520100'], [8]],
  ...cities.map(({ name, code }): [string, number, string[], number[]] => [`${name}两日慢游，不赶路不起早，边走边吃`.slice(0, 20), 2, [code], []]),
]

const kept = perWorld((): KeptRoute[] =>
  samples.map(([title, totalDays, areaCodes, tagAt]) => {
    // The planner finds a tag by routeTagId, while the list of tags calls it id. Of the two
    // planned routes the first is taken.
    const [route] = plan({ totalDays, areaCodes, routeTagList: tagAt.map((at) => ({ ...tags[at]!, routeTagId: tags[at]!.id })) })
    return { ...route!, title, id: String(++lastId), userId: member, routeDetailList: keptDays(route!.routeDetailList) }
  }),
)

/**
 * A route of somebody else is refused just like one that doesn't exist. The id is made a string
 * because a body may bring a number.
 */
function keptRoute(call: Call, id: unknown): KeptRoute {
  const route = kept(call.var.world).find((one) => one.id === String(id) && one.userId === call.var.person.userId)
  if (!route) throw new Refusal('行程不存在或已删除')
  return route
}

/** Guests may look at what there is to choose from. */
smartRoute.get('/area/list', (call) =>
  ok(
    call,
    cities.map(({ code, name }) => ({ code, name, coverUrl: `/cover/${spots.find(({ city }) => city === name)?.picture ?? 'lake'}.jpg` })),
  ),
)
smartRoute.get('/tag/list', (call) => ok(call, tags))

// Holds for the routes registered below; the two lists above stay open to guests. Handlers that
// read call.var.person belong after it.
smartRoute.use('*', signedIn)

/** Thinking takes its time. */
const thinking = 4000

smartRoute.post('/routeAnalysis', async (call) => {
  const choices = await bodyOf<SmartRouteAnalysisParams>(call)
  const { totalDays = 0, areaCodes = [], routeTagList = [] } = choices
  // Missing fields fail here through their defaults. An area needs at least a day, so three areas
  // in two days are refused.
  if (totalDays < 1 || totalDays > 5 || !areaCodes.length || areaCodes.length > totalDays) throw new Refusal('请重新选择天数和目的地')
  const areas = areaCodes.flatMap((code) => cities.find((city) => city.code === code) ?? [])
  // Unknown codes were dropped by flatMap, so a shorter list means that one wasn't found. This
  // comes before the wait, so a refusal is immediate.
  if (areas.length < areaCodes.length) throw new Refusal('所选目的地暂不支持规划')
  await new Promise((done) => setTimeout(done, thinking))
  const routeAnalysisVOList = plan({ totalDays, areaCodes, routeTagList })
  return ok(call, withAddresses(call, { totalDays, areaCodes: areas.map(({ code, name }) => ({ code, name })), routeTagList, routeAnalysisVOList }))
})

/**
 * The days and stops get new ids here, after an update too, so a page has to load the route again
 * before it deletes parts of it.
 */
function draftOf({ title = '', totalDays = 0, routeImageUrl, routeDetailList }: Partial<SmartRouteDraft>): SmartRouteDraft {
  if (!title || title.length > 20) throw new Refusal('行程标题应为1到20个字')
  return { title, totalDays, routeImageUrl, routeDetailList: keptDays(routeDetailList) }
}

smartRoute.post('/routeAdd', async (call) => {
  const draft = draftOf(await bodyOf<SmartRouteDraft>(call))
  const id = String(++lastId)
  kept(call.var.world).unshift({ ...draft, id, userId: call.var.person.userId })
  return ok(call, id)
})

smartRoute.post('/update', async (call) => {
  const { id, ...draft } = await bodyOf<KeptRoute>(call)
  // The route is looked up first, so a stranger's is refused before the draft is checked. Only the
  // fields of draftOf are copied; a userId in the body changes nothing.
  Object.assign(keptRoute(call, id), draftOf(draft))
  return ok(call, true)
})

smartRoute.get('/listRoute', (call) => {
  const { pageNo, pageSize, title = '' } = call.req.query()
  const own = kept(call.var.world).filter((one) => one.userId === call.var.person.userId && one.title.includes(title))
  const rows = own.map(({ id, title: name, routeImageUrl }) => ({ id, title: name, routeImageUrl }))
  return ok(call, withAddresses(call, pageOf(rows, pageNo, pageSize)))
})

const withDistances = (day: SmartRouteDay): SmartRouteDay => ({
  ...day,
  productList: day.productList?.map((stop, at, all) => {
    // The first stop has none before it, so between gives Infinity and the distance is left out.
    // Otherwise kilometres become metres: 1.234 gives 1234. As this is done on reading, distances
    // stay right after a stop is deleted.
    const distance = between(all[at - 1]?.location, stop.location)
    return { ...stop, preStationDistance: distance < Infinity ? Math.round(distance * 1000) : undefined }
  }),
})

smartRoute.get('/detail', (call) => {
  const { userId: _user, ...route } = keptRoute(call, call.req.query('id'))
  return ok(call, withAddresses(call, { ...route, routeDetailList: route.routeDetailList.map(withDistances) }))
})

smartRoute.post('/delete', async (call) => {
  const { id } = await bodyOf<{ id: string }>(call)
  const routes = kept(call.var.world)
  // keptRoute returns the object from this same list, so indexOf finds it; if it refuses, nothing
  // has been cut out yet.
  routes.splice(routes.indexOf(keptRoute(call, id)), 1)
  return ok(call, true)
})

smartRoute.post('/deleteDays', async (call) => {
  const { routeId, daysDataId } = await bodyOf<{ routeId: string; daysDataId: string }>(call)
  const route = keptRoute(call, routeId)
  const left = route.routeDetailList.filter((day) => day.daysDataId !== daysDataId)
  // totalDays follows the days that are left.
  if (left.length) Object.assign(route, { routeDetailList: left, totalDays: left.length })
  // Nothing is left of a route without days.
  else kept(call.var.world).splice(kept(call.var.world).indexOf(route), 1)
  return ok(call, true)
})

smartRoute.post('/deleteProduct', async (call) => {
  const { routeId, productDataId } = await bodyOf<{ routeId: string; productDataId: string }>(call)
  // The request doesn't say which day the stop is on, so all are searched. A day that loses its
  // last stop stays.
  for (const day of keptRoute(call, routeId).routeDetailList) {
    day.productList = day.productList?.filter((stop) => stop.productDataId !== productDataId)
  }
  return ok(call, true)
})

interface Search {
  businessTypes: (number | string)[]
  pageNo: number
  pageSize: number
  cityCode: string
  name: string
  sortFields: { name: string }[]
}

/**
 * Shaped like stops but without a cityCode, so a search within a city leaves them out.
 */
const guides = stories
  .filter(({ type }) => type === 'strategy')
  .map(({ id, name, imageUrl }) => ({ productId: id, businessType: BusinessType.Strategy, name, url: imageUrl }))

smartRoute.post('/searchProduct', async (call) => {
  const { businessTypes = [], pageNo = 1, pageSize, cityCode, name = '', sortFields = [] } = await bodyOf<Search>(call)
  // Without business types nothing is found. The spread makes a new array, so shuffling it below
  // doesn't disturb allStops.
  const found = [...allStops, ...guides]
    .filter((one) => businessTypes.includes(one.businessType) && one.name.includes(name))
    .filter((one) => !cityCode || ('cityCode' in one && one.cityCode === cityCode))
  if (sortFields.some((field) => field.name === 'random')) found.sort(() => Math.random() - 0.5)
  return ok(call, withAddresses(call, pageOf(found, pageNo, pageSize)))
})
