/*
 * Keeps the stubs of each world and works out how far the benefits granted on them are. A grant
 * stores only when its current try began and which try it is; its status is derived from that and
 * the clock at each read, so no timer is needed and two reads can differ. Samples and requests add
 * grants through the same function. A world starts with the samples of one member, and later stubs
 * are put in front of them.
 */
import { BenefitStatus, TicketSourceChannel } from '../../src/core/enums/ticket-wallet'
import { dateTime, timeOf } from '../lib/dates'
import { perWorld, type World } from '../lib/world'
import type { Person } from '../people'
import { spots } from '../ticket/spots.data'
import { member } from '../user-orders/samples'
import { hasVehicle } from '../vehicles'
import { activityOf, categories, type Benefit, type Category } from './data'

/** A benefit on its way to somebody. */
export interface Grant {
  /**
   * Order number, activity and position of the benefit. It is unique only as long as a stub is
   * exchanged once for an activity.
   */
  id: string
  activityId: string
  benefit: Benefit
  /**
   * As it was at the exchange; a later change doesn't touch the grant.
   */
  isLicensed: boolean
  since: number
  tries: number
}

export interface Stub {
  userId: string
  orderNumber: string
  /**
   * The object out of `categories` itself, since searches compare it by identity; a copy would
   * never be found.
   */
  category: Category
  product: string
  at: number
  /** The template of a photographed one. */
  template?: string
  /** None: it hasn't been exchanged yet. */
  grants: Grant[]
}

const grantTakes = 5000
const day = 86_400_000

/**
 * Loading for the first five seconds, or for good with `isSlow`. After that a benefit without
 * `failure` succeeds, and one with it fails on the first try. The shuttle coupon of 8803 fails
 * after 5 seconds and, once retried, succeeds 5 seconds later; the one of 8805 fails on every try.
 */
export function statusOf({ benefit, since, tries }: Grant): BenefitStatus {
  if (benefit.isSlow || Date.now() - since < grantTakes) return BenefitStatus.loading
  const { failure } = benefit
  return failure && (failure.forEver || tries === 1) ? BenefitStatus.fail : BenefitStatus.success
}

export function rightsOf(grants: readonly Grant[]) {
  const count = (status: BenefitStatus) => grants.filter((grant) => statusOf(grant) === status).length
  return {
    issuedRightsCount: count(BenefitStatus.success),
    failedRightsCount: count(BenefitStatus.fail),
    pendingRightsCount: count(BenefitStatus.loading),
  }
}

/**
 * Doesn't check whether the stub already has this activity; the caller must, or grants with equal
 * ids arise. An unknown activity adds nothing. An earlier `since` makes grants that have left the
 * loading state from the start, as the samples need.
 */
export function exchange(stub: Stub, activityId: string, isLicensed: boolean, since = Date.now()): void {
  const benefits = activityOf(activityId)?.benefits ?? []
  stub.grants.push(
    ...benefits.map((benefit, at) => ({ id: `${stub.orderNumber}-${activityId}-${at}`, activityId, benefit, isLicensed, since, tries: 1 })),
  )
}

/** What the member has exchanged: one stub in each state, and enough others for a second page. */
const samples: [categoryId: string, product: string, activityIds: string[], template?: string][] = [
  ['1', '黄果树瀑布成人票（含观光车、扶梯单程和陡坡塘景区）', ['8801']],
  ['1017', '贵州省博物馆 银饰特展', ['8805']],
  ['2', '西江千户苗寨门票', ['8801', '8803']],
  ['1016', '天河潭水洞游船票', ['8806']],
  ['41', '贵阳北—西江 二等座', ['8801'], '纸质车票'],
  ...spots.slice(4, 13).map(({ scenicId, name }): [string, string, string[]] => [scenicId, `${name}成人票`, ['8801']]),
]

const stubs = perWorld((): Stub[] =>
  samples.map(([categoryId, product, activityIds, template], at) => {
    // The first sample is two days old and each further one a day older, so the list runs from new
    // to old.
    const time = Date.now() - (at + 2) * day
    const category = categories.find(({ id }) => id === categoryId)!
    const stub: Stub = { userId: member, orderNumber: `2612${String(at + 1).padStart(12, '0')}`, category, product, at: time, template, grants: [] }
    for (const id of activityIds) exchange(stub, id, false, time)
    return stub
  }),
)

export const stubsOf = (world: World, { userId }: Person) => stubs(world).filter((stub) => stub.userId === userId)
export const addStub = (world: World, stub: Stub) => void stubs(world).unshift(stub)

/** The purchases of a category that the service finds; they are there from the first question on. */
export function findPurchases(world: World, person: Person, category: Category): Stub[] {
  for (const [at, product] of category.found.entries()) {
    // Built only from category, mobile number and position, so asking again recognises the
    // purchase instead of adding it twice. For category 1 and a number ending in 1234 the second
    // product gets 27000112341.
    const orderNumber = `27${category.id.padStart(4, '0')}${person.mobile.slice(-4)}${at}`
    if (stubs(world).some((stub) => stub.orderNumber === orderNumber)) continue
    addStub(world, { userId: person.userId, orderNumber, category, product, at: Date.now() - (at + 1) * day, grants: [] })
  }
  // Returns more than the purchases just added: samples and paid orders of this category come
  // along, while photographed stubs are left to the offline channel.
  return stubsOf(world, person).filter((stub) => stub.category === category && !stub.template)
}

export const isLicensed = (world: World, { userId }: Person) => hasVehicle(world, userId)

/** What every record of a stub says. */
export function stubRecord({ orderNumber, category, product, at, template }: Stub, person: Person) {
  // The trip is taken to be on the day of the purchase, from 08:00 to 17:00, nine hours later.
  const morning = timeOf(`${dateTime(at).slice(0, 10)} 08:00:00`)
  return {
    orderNumber,
    ticketRootId: category.id,
    ticketRootName: category.name,
    ticketRootType: category.type,
    ticketProductName: product,
    ticketImageUrl: category.imageUrl ?? '',
    purchaserName: person.realName,
    purchaserIdCard: person.identityAuthVO.serialNo,
    purchaserIdCardNumber: person.identityAuthVO.serialNo,
    purchaseChannelName: template ?? 'Varnelo',
    sourceChannel: template ? TicketSourceChannel.offline : TicketSourceChannel.online,
    exchangeTimeRule: category.type === 7 ? 1 : 0,
    orderCheckTime: dateTime(at),
    orderTripStartTime: dateTime(morning),
    orderTripEndTime: dateTime(morning + 9 * 3_600_000),
  }
}
