/*
 * Keeps the places a user has been to and the setting that shows or hides those known from orders.
 * Both live in maps for each world, keyed by userId. Reading goes through shownTo, which applies
 * the setting, while adding and deleting work on the whole stored list. Hiding therefore loses
 * nothing, and switching the setting back brings the places back.
 */
import { areaTree } from '../lib/areas'
import { ok } from '../lib/answers'
import { dateTime } from '../lib/dates'
import { bodyOf, needs, service } from '../lib/service'
import { signedIn } from '../lib/session'
import { stored, withAddresses } from '../lib/stored'
import { perWorld, type World } from '../lib/world'
import type { Person } from '../people'

/** Where users have been: from their orders, and what they lit themselves. */
export const footprint = service()

/**
 * The code may be that of a county or of a whole prefecture. fromOrder is absent on places the
 * user added.
 */
interface Footprint {
  code: string
  time: string
  fromOrder?: boolean
}

interface Setting {
  settingItems: { settingItem: string; settingItemValue: string }[]
}

/** Somebody who has travelled for three years. Of 铜仁 it is only known that she was there. */
const traveller = '2013800000001'
/**
 * Every second place, beginning with the first, counts as coming from an order: 520102, 520424,
 * 522625 and 520600.
 */
const travelled = (): Footprint[] =>
  [
    ['520102', '2024-04-05'],
    ['520111', '2025-07-19'],
    ['520424', '2024-10-02'],
    ['522634', '2025-02-01'],
    ['522625', '2025-02-03'],
    ['522601', '2026-05-02'],
    ['520600', '2026-08-11'],
    ['522722', '2026-10-04'],
  ].map(([code = '', day], at) => ({ code, time: `${day} 10:20:00`, fromOrder: at % 2 === 0 }))

/**
 * The lists are replaced as a whole and not changed in place, so a handler has to set the new one
 * to keep it.
 */
const footprints = perWorld(() => new Map([[traveller, travelled()]]))
const settings = perWorld(() => new Map<string, Setting>())

const ordersItem = 'RELEVANCE_ORDER'
const withOrders = () => ({ settingItems: [{ settingItem: ordersItem, settingItemValue: 'ON' }] })
/**
 * Who never saved a setting has orders shown.
 */
const settingOf = (world: World, { userId }: Person) => settings(world).get(userId) ?? withOrders()

/**
 * Only an explicit OFF hides, and only places from orders; those the user lit stay. Somebody
 * without footprints gets an empty list.
 */
function shownTo(world: World, person: Person): Footprint[] {
  const hidesOrders = settingOf(world, person).settingItems.some(({ settingItem, settingItemValue }) => settingItem === ordersItem && settingItemValue === 'OFF')
  return (footprints(world).get(person.userId) ?? []).filter(({ fromOrder }) => !hidesOrders || !fromOrder)
}

const user = '/userFootprint'

// Times start with the year, so sorting them as texts puts the earliest first. For the sample
// traveller this is 2024-04-05, or 2025-02-01 when orders are hidden. Without footprints the
// answer has no time.
footprint.get(`${user}/getEarliestFootprintTime`, signedIn, (call) =>
  ok(call, shownTo(call.var.world, call.var.person).map(({ time }) => time).sort()[0]),
)

const prefectures = areaTree[0]?.child ?? []
/** Those that have a picture; the app has one for the others. */
const covers: Partial<Record<string, string>> = {
  520100: 'jiaxiu-river-night',
  520400: 'huangguoshu-falls',
  520600: 'fanjing-summit',
  522600: 'xijiang-miao-night',
  522634: 'xijiang-miao-lantern',
  522625: 'zhenyuan-lantern-night',
  522722: 'xiaoqikong-river',
}
/**
 * The empty text tells the app to use its own picture.
 */
const coverOf = (code: string) => (covers[code] ? stored(`/footprint/areas/${covers[code]}.jpg`) : '')

footprint.get(`${user}/getArrivedChildAreaTree`, signedIn, (call) => {
  const own = shownTo(call.var.world, call.var.person)
  const tree = prefectures.flatMap(({ code, name, child }) => {
    // The prefecture stands among its own counties here, so that a footprint known only as 520600
    // is found too and appears as a child of itself.
    const childArea = [{ code, name }, ...child].flatMap((area) =>
      own.filter((one) => one.code === area.code).map(({ time }) => ({ code: area.code, name: area.name, coverUrl: coverOf(area.code), footprintTime: time })),
    )
    // Prefectures without any footprint are left out of the tree.
    return childArea.length ? [{ code, name, coverUrl: coverOf(code), childArea }] : []
  })
  return ok(call, withAddresses(call, tree))
})

footprint.get(`${user}/delete`, signedIn, needs('footprintAreaCode'), (call) => {
  const { world, person } = call.var
  const own = footprints(world).get(person.userId) ?? []
  // A code the user doesn't have leaves the list as it was.
  footprints(world).set(person.userId, own.filter(({ code }) => code !== call.req.query('footprintAreaCode')))
  return ok(call)
})

footprint.post(`${user}/addMultiple`, signedIn, async (call) => {
  const { world, person } = call.var
  const own = footprints(world).get(person.userId) ?? []
  // Takes the values of the body whatever their keys are, so an array works as well as an object.
  // Numbers become texts, since codes are compared as such.
  const codes = Object.values(await bodyOf<Record<string, string | number>>(call)).map(String)
  // A place the user already has is skipped and keeps its earlier time. New ones carry no
  // fromOrder and so stay visible when orders are hidden.
  const added = codes.filter((code) => !own.some((one) => one.code === code)).map((code) => ({ code, time: dateTime() }))
  footprints(world).set(person.userId, [...own, ...added])
  return ok(call)
})

footprint.get('/userSetting/get', signedIn, (call) => ok(call, settingOf(call.var.world, call.var.person)))

footprint.post('/userSetting/save', signedIn, needs('settingItems'), async (call) => {
  const { settingItems = [] } = await bodyOf<Setting>(call)
  // Replaces the whole setting and merges nothing: a saved list without the item for orders shows
  // them, as only OFF hides.
  settings(call.var.world).set(call.var.person.userId, { settingItems })
  return ok(call)
})
