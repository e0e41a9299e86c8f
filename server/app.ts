/*
 * Puts all services together into one app below "/-/" and gives them their shared surroundings. A
 * request first gets its world, then passes spoil, which may disturb it on a test's behalf, and
 * after that reaches the service whose path matches. Services keep their records in the world
 * rather than in the app, and that is how tests running side by side stay apart. Refusals and
 * failures thrown along the way end in one error handler, so a service can simply throw.
 */
import { getCookie } from 'hono/cookie'
import type { LocalKeys } from '../build/local-keys'
import { account } from './account'
import { agencies } from './agencies'
import { appVersion } from './app-version'
import { benefits } from './benefits'
import { cashier } from './cashier'
import { certificates, employees, questions } from './certificates'
import { collector } from './collector'
import { consumerCoupons } from './consumer-coupons'
import { contacts } from './contacts'
import { control, spoil } from './control'
import { coupons } from './coupons'
import { customerService } from './customer-service'
import { decoration } from './decoration'
import { drivers } from './drivers'
import { enjoy } from './enjoy'
import { favourites } from './favourites'
import { food } from './food'
import { footprint } from './footprint'
import { groupTours, partnerAreas } from './group-tours'
import { hiking } from './trekla'
import { holidays } from './holidays'
import { hotel } from './hotel'
import { invitationLinks, invitations } from './invitations'
import { Refusal } from './lib/answers'
import { service } from './lib/service'
import type { World } from './lib/world'
import { lottery } from './lottery'
import { maps } from './maps'
import { benefitCoupons, member } from './member'
import { memberRules } from './member/rules'
import { messages } from './messages'
import { documents } from './messages/news'
import { ticketEconomy } from './pay-success'
import { partner } from './partner'
import { platform } from './platform'
import { complaints, facilities, supervision } from './public-services'
import { road } from './road'
import { reviews } from './reviews'
import { scenic } from './ticket'
import { foodSite, site, suggestionSite } from './site'
import { smartRoute } from './smart-route'
import { storage } from './storage'
import { strategy } from './strategy'
import { ticketWallet } from './ticket-wallet'
import { travel } from './travel'
import { userOrders } from './user-orders'
import { userTrips } from './user-orders/trips'
import { vehicles } from './vehicles'
import { visits } from './visits'
import { voice } from './voice'
import { wallet } from './wallet'

/** Every service and the path below "/-/" that it answers. */
const services = {
  // Every line of business has its own call for them.
  '/': favourites,
  '/account': account,
  '/app-version': appVersion,
  '/cashier': cashier,
  '/collector': collector,
  '/control': control,
  '/customer-service': customerService,
  '/document': documents,
  '/document/document/article': memberRules,
  '/gateway/api': platform,
  '/gateway/api/activity/discount': benefits,
  '/gateway/api/browsingHistory': visits,
  '/gateway/api/certificate': certificates,
  '/gateway/api/certificate/vehicle': vehicles,
  '/gateway/api/certificateFaq': questions,
  '/gateway/api/company/employee': employees,
  '/gateway/api/complain': complaints,
  '/gateway/api/contact': contacts,
  '/gateway/api/coupon': benefitCoupons,
  '/gateway/api/decoration': decoration,
  '/gateway/api/driver': drivers,
  '/gateway/api/footprint': footprint,
  '/gateway/api/holiday': holidays,
  '/gateway/api/invite': invitations,
  '/gateway/api/market/coupon': coupons,
  '/gateway/api/market/lotteryActivity': lottery,
  '/gateway/api/shj/ecommendApi': strategy,
  '/gateway/api/route': smartRoute,
  '/gateway/api/ticketEconomy': ticketEconomy,
  '/gateway/api/ticketOrder': wallet,
  '/gateway/api/trafficTrip': facilities,
  '/gateway/api/travelAgency': agencies,
  '/gateway/api/user/message': messages,
  '/gateway/api/userComment': reviews,
  '/gateway/api/userOrder': userOrders,
  '/gateway/api/userTrip': userTrips,
  '/gateway/coupon/api': consumerCoupons,
  '/gateway/external/pvk': supervision,
  '/gateway/external/area': partnerAreas,
  '/gateway/external/pvkTravel': groupTours,
  '/gateway/food/api/fdq/mall': food,
  '/gateway/food/index.html': foodSite,
  '/gateway/fun/api': enjoy,
  '/gateway/hiking/center/api/home': hiking,
  '/gateway/hotel/api/varnelo-hotel-mall': hotel,
  '/gateway/route/api': road,
  '/gateway/scenic/api': scenic,
  '/gateway/spot': suggestionSite,
  '/gateway/ticket/center/api': ticketWallet,
  '/gateway/travel/api/wxmall': travel,
  '/i': invitationLinks,
  '/maps': maps,
  '/member/memweb': member,
  '/partner': partner,
  '/site': site,
  '/storage': storage,
  '/voice': voice,
}

/** The services with a state of their own; a client with a cookie "world" has one to itself. */
export function createServices(keys: LocalKeys) {
  // Belongs to this one call of createServices, so a second app starts empty. A world stays until
  // the app itself is gone.
  const worlds = new Map<string, World>()
  const app = service().basePath('/-')
  app.use(async (call, next) => {
    // Clients without the cookie all share the world with the empty name.
    const name = getCookie(call, 'world') ?? ''
    // A world is made on the first call that names it and holds nothing but the keys at that
    // point.
    const world = worlds.get(name) ?? { keys }
    worlds.set(name, world)
    // Has to happen before next, since spoil and the services read call.var.world.
    call.set('world', world)
    await next()
  })
  // Stands between the world and the routes: it needs the world to know which faults were ordered,
  // and has to run before a service answers. With the fault in world a, a call from world b goes
  // through.
  app.use(spoil)
  // Entries are registered in the order they are written, and Hono tries handlers in that order.
  // Where two services could answer the same path, the earlier one wins, so moving an entry can
  // change who answers. A handler for any path below '/gateway/api' would also see calls meant for
  // '/gateway/api/travelAgency'.
  for (const [path, answers] of Object.entries(services)) app.route(path, answers)
  // Reached when no handler has answered. The warning in red names the method and path, so a call
  // without a service shows up in the console as well as in the client.
  app.notFound((call) => {
    console.warn(`\x1b[31mno service answers ${call.req.method} ${call.req.path}\x1b[0m`)
    return call.json({ code: 404, msg: '' }, 404)
  })
  app.onError((error, call) => {
    // Uploads and the services with an errorCode read `message`.
    const { message } = error
    // A Refusal is an expected answer: it keeps its own code and HTTP status and isn't logged. A
    // form with gaps, refused by checkFiling, leaves through here.
    if (error instanceof Refusal) return call.json({ code: error.code, msg: message, message }, error.status)
    // Anything else is a real failure. Its details go to the console, and the client gets a
    // general text with status 500.
    console.error(`\x1b[31m${call.req.method} ${call.req.path} failed\x1b[0m`, error)
    return call.json({ code: 500, msg: '系统繁忙，请稍后再试' }, 500)
  })
  return app
}
