/*
 * Keeps what each user has looked at, newest first, and serves it in pages. Only type, id and time
 * are stored; recordOf supplies the rest at each request. Visits for which it finds nothing are
 * dropped before the page is cut, so the total counts just what can be shown.
 */
import { BusinessType } from '../src/core/enums/business-type'
import { recordOf } from './favourites/record'
import { ok, pageOf } from './lib/answers'
import { dateTime, dayFromToday } from './lib/dates'
import { service } from './lib/service'
import { signedIn } from './lib/session'
import { withAddresses } from './lib/stored'
import { perWorld, type World } from './lib/world'
import type { Person } from './people'

/** What users have looked at. */
export const visits = service()

interface Visit {
  businessType: number
  id: string
  browseTime: string
}

const { Scenic, Hotel, Homestay, Route, Foods, Entertainment, Strategy, Recommend, ExcitingVideo } = BusinessType

/** Of somebody who has planned a journey for a month; the last one is too old to be shown. */
const samples: [daysAgo: number, businessType: number, id: string][] = [
  [1, Hotel, '2001'],
  [1, Scenic, '1002'],
  [1, Homestay, '3001'],
  [2, Foods, '6001'],
  [3, Route, '4002'],
  [5, Entertainment, '8001'],
  [7, Strategy, '9001'],
  [8, Recommend, '9004'],
  [12, ExcitingVideo, '13001'],
  [19, Scenic, '1005'],
  [30, Scenic, '1008'],
  [45, Scenic, '1010'],
]

const planner = '2013800000001'

/**
 * The hour falls with the position, from 21:20 for the first to 10:20 for the twelfth, so samples
 * of one day stay newest first. A thirteenth would get an hour of one digit.
 */
const plans = () => samples.map(([days, businessType, id], at) => ({ businessType, id, browseTime: `${dayFromToday(-days)} ${21 - at}:20:00` }))

const visited = perWorld(() => new Map<string, Visit[]>([[planner, plans()]]))

/** The newest visit of a thing counts. */
export function addVisit(world: World, { userId }: Person, businessType: number, id: string): void {
  // Both id and business must match, as two businesses may use the same id. Looking again thus
  // moves a visit to the front instead of listing it twice.
  const earlier = (visited(world).get(userId) ?? []).filter((visit) => visit.id !== id || visit.businessType !== businessType)
  visited(world).set(userId, [{ businessType, id, browseTime: dateTime() }, ...earlier])
}

visits.get('/listBrowsingHistory', signedIn, (call) => {
  const { pageNo, pageSize } = call.req.query()
  const known = (visited(call.var.world).get(call.var.person.userId) ?? []).flatMap((visit) => {
    const record = recordOf(visit)
    // The visit's own fields win over the record's. A price of 12800 becomes 128; a missing one
    // stays missing.
    return record ? [{ ...record, ...visit, businessType: String(visit.businessType), price: record.price && record.price / 100 }] : []
  })
  const { records: list, total } = pageOf(known, pageNo, pageSize)
  return ok(call, withAddresses(call, { list, total }))
})
