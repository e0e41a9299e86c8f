/*
 * Answers the calls of the ticket wallet: the stubs a user has exchanged, the benefits they
 * brought, and the ways in which new stubs get in. An exchange takes two calls: exchange-list
 * finds or creates stubs and files them under a new session id, then exchange-benefit takes that
 * id and adds grants to the chosen ones. A photographed stub goes through upload and save/v2 first
 * and is then found by exchange-list through its template. Offers, picture counts and stubs are
 * kept per world, and the handlers change the stored objects in place.
 */
import { randomUUID } from 'node:crypto'
import { BenefitStatus, CollectionMethod, TicketSourceChannel, ticketRootTypeOf, WalletActivityStatus } from '../../src/core/enums/ticket-wallet'
import { fail, nothing, ok, pageOf, Refusal } from '../lib/answers'
import { bodyOf, needs, service, type Call } from '../lib/service'
import { signedIn } from '../lib/session'
import { stored, withAddresses } from '../lib/stored'
import { perWorld } from '../lib/world'
import { keepUpload } from '../uploads'
import { ownNumber } from '../user-orders/numbers'
import { findOrder } from '../user-orders/store'
import { activityOf, categories, categoryOf, type Activity, type Category } from './data'
import { addStub, exchange, findPurchases, isLicensed, rightsOf, statusOf, stubRecord, stubsOf, type Grant, type Stub } from './stubs'

/** Ticket stubs and the benefits of activities that they unlock. */
export const ticketWallet = service()

/** Offered after a scenic order or a film; to guests of the pay page, too. */
ticketWallet.post('/ticket/roots/activity/queryOngoingActivityList', needs('subjectId'), async (call) => {
  const { ticketType } = await bodyOf<{ ticketType: number }>(call)
  const offers = [
    { ticketRootId: '1', activityId: '8801', posterUrl: stored('/pay-success/poster-ticket-stub-discount.jpg') },
    { ticketRootId: '2', activityId: '8802', posterUrl: '' },
  ]
  // Without a ticket type, or with 0, the answer is an empty list and not an error.
  return ok(call, ticketType ? withAddresses(call, offers) : [])
})

// The position matters: the routes registered below rely on `call.var.person`, while the one above
// has to stay open to guests.
ticketWallet.use(signedIn)

const send = (call: Call, data: unknown) => ok(call, withAddresses(call, data))

/**
 * Renames the `records` of `pageOf` to `list`, and hands page number and size on as the raw query
 * text, unparsed.
 */
function page(call: Call, rows: object[]) {
  const { records: list, total } = pageOf(rows, call.req.query('pageNo'), call.req.query('pageSize'))
  return send(call, { list, total })
}

/**
 * Only a category with `templates` gets the example picture and the prompt for an upload; for
 * others both are empty text.
 */
const categoryRecord = ({ id, name, type, channel, imageUrl = '', activityIds, templates }: Category) => ({
  id,
  name,
  type,
  typeName: ticketRootTypeOf(type)?.label,
  imageUrl,
  channel,
  activityNum: activityIds.length,
  offlineUploadExample: templates ? stored('/ticket-wallet/example-paper-ticket.jpg') : '',
  offlineUploadPrompt: templates ? '请上传真实的票根照片，票面文字要完整、清晰' : '',
})

ticketWallet.get('/ticket/roots/categories', (call) => {
  const { type, name = '' } = call.req.query()
  // A missing type becomes NaN, which equals no type, so the list is empty. A missing name becomes
  // empty text, which every name includes, so it filters nothing.
  const found = categories.filter((one) => !one.isHidden && one.type === Number(type) && one.name.includes(name))
  return page(call, found.map(categoryRecord))
})

// Doesn't look at `isHidden`, so a category that the list leaves out can still be opened by its
// id.
ticketWallet.get('/ticket/roots/category/:id', (call) => {
  const category = categoryOf(call.req.param('id'))
  return category ? send(call, categoryRecord(category)) : nothing(call)
})

ticketWallet.get('/ticket/roots/queryTicketPurchaseChannelConfig', needs('ticketId'), (call) => ok(call, { purchaseChannelName: 'Varnelo、景区官方小程序' }))

/**
 * Stubs of the user that carry at least one grant. One that was found, paid or photographed but
 * not yet exchanged stays out of the list, the details and the retry of a benefit.
 */
const exchanged = (call: Call) => stubsOf(call.var.world, call.var.person).filter(({ grants }) => grants.length > 0)

ticketWallet.get('/ticket/roots/my', (call) =>
  page(call, exchanged(call).map((stub) => ({ ...stubRecord(stub, call.var.person), ...rightsOf(stub.grants) }))),
)

/**
 * Searches only the caller's own exchanged stubs, so somebody else's order number gets the same
 * refusal as an unknown one. activity-detail has already read the body when it calls this, so
 * `bodyOf` must bear a second call.
 */
async function stubAsked(call: Call): Promise<Stub> {
  const { orderNumber } = await bodyOf<{ orderNumber: string }>(call)
  const stub = exchanged(call).find((one) => one.orderNumber === orderNumber)
  if (!stub) throw new Refusal('票根不存在')
  return stub
}

const activityFields = ({ id, name, status, days: [from, to] }: Activity) => ({
  activityId: id,
  activityName: name,
  activityStatus: status,
  activityStartTime: from,
  activityEndTime: to,
})

/**
 * An empty result means that the stub hasn't been exchanged for this activity.
 */
const of = (grants: Grant[], activityId: string) => grants.filter((grant) => grant.activityId === activityId)

ticketWallet.post('/ticket/roots/participated-activities', needs('orderNumber', 'ticketRootId'), async (call) => {
  const stub = await stubAsked(call)
  // A stub has one grant for each benefit, so an activity with two benefits would show up twice
  // without the Set. The order of the first grants is kept.
  const joined = [...new Set(stub.grants.map(({ activityId }) => activityId))]
  // The assertion holds because `exchange` adds no grants for an activity that it can't find.
  const activities = joined.map((id) => ({ ...activityFields(activityOf(id)!), ...rightsOf(of(stub.grants, id)) }))
  return send(call, { ...stubRecord(stub, call.var.person), ...rightsOf(stub.grants), activities })
})

/**
 * A benefit without a lesser variant counts as satisfied for everybody; otherwise the flag stored
 * in the grant decides. The reason is filled in only while the status is a failure, so it vanishes
 * as soon as a retry starts. `use` is spread last and would win over a field of the same name.
 */
const benefitRecord = (grant: Grant) => {
  const { benefit, isLicensed: isMet } = grant
  return {
    id: grant.id,
    benefitName: benefit.name,
    dissatisfyBenefitName: benefit.unlicensed,
    satisfyFlag: !benefit.unlicensed || isMet,
    benefitStatus: statusOf(grant),
    failureReason: statusOf(grant) === BenefitStatus.fail ? benefit.failure?.reason : '',
    ...benefit.use,
  }
}

ticketWallet.post('/ticket/roots/activity-detail', needs('activityId', 'ticketRootId', 'orderNumber'), async (call) => {
  const { activityId = '' } = await bodyOf<{ activityId: string }>(call)
  const grants = of((await stubAsked(call)).grants, activityId)
  const activity = activityOf(activityId)
  // An activity that exists but that this stub wasn't exchanged for is answered like an unknown
  // one.
  if (!activity || !grants.length) return fail(call, '活动不存在')
  // Each platform once, in the order of the grants; its position then picks the logo. For 8801 the
  // homestay benefit gets platform-0 and the restaurant benefit platform-1.
  const platforms = [...new Set(grants.map(({ benefit }) => benefit.platform))]
  return send(call, {
    ...activityFields(activity),
    name: activity.name,
    description: activity.story,
    merchantDisplayUrl: activity.merchants,
    activityDiscountDetails: platforms.map((name, at) => ({
      logoUrl: stored(`/ticket-wallet/platform-${at}-logo.jpg`),
      discountPlatformName: name,
      detailInfos: grants.filter(({ benefit }) => benefit.platform === name).map(benefitRecord),
    })),
  })
})

ticketWallet.post('/ticket/roots/grant-benefits', needs('id'), async (call) => {
  const { id } = await bodyOf<{ id: string }>(call)
  const grant = exchanged(call).flatMap(({ grants }) => grants).find((one) => one.id === id)
  if (!grant) throw new Refusal('权益不存在')
  // Comes before the check of the grant's state: a failed grant of 8805, which has ended, gets
  // code 501001 and isn't restarted.
  if (activityOf(grant.activityId)?.status !== WalletActivityStatus.InProgress) return fail(call, '活动已结束，权益无法再次发放', 501001)
  // Covers both a grant under way and one that succeeded, so a retry can neither restart the
  // waiting time nor repeat a success.
  if (statusOf(grant) !== BenefitStatus.fail) throw new Refusal('权益已在发放中')
  // Changes the stored grant itself. The new `since` puts it back to loading, and with `tries` at
  // 2 it then succeeds, unless its failure is for ever.
  Object.assign(grant, { since: Date.now(), tries: grant.tries + 1 })
  return ok(call)
})

/**
 * `errorMsg` stays undefined for an activity that can be taken. The two `dissatisfy` fields are
 * undefined for a benefit that is the same with and without a licence.
 */
const activityChoice = (activity: Activity, errorMsg?: string) => ({
  id: activity.id,
  ...activityFields(activity),
  benefits: activity.benefits.map(({ name, unlicensed }) => ({ benefitName: name, dissatisfyBenefitId: unlicensed && `${activity.id}-0`, dissatisfyBenefitName: unlicensed })),
  decorationPageUrl: activity.page,
  errorMsg,
})

/** What each answer offered, until it is taken. */
const offers = perWorld(() => new Map<string, Stub[]>())

interface ExchangeQuery {
  ticketRootId: string
  channel: number
  orderId: string
  ticketTemplateId: string
}

ticketWallet.post('/ticket/roots/exchange-list', needs('ticketRootId'), async (call) => {
  const { world, person } = call.var
  const { ticketRootId, channel, orderId, ticketTemplateId } = await bodyOf<ExchangeQuery>(call)
  const category = categoryOf(ticketRootId)
  if (!category) return fail(call, '票根不存在')
  // Stands before the search because searching can add stubs: nobody without a verified mobile
  // number gets as far as that.
  if (!person.identityAuthVO.mobile) return fail(call, '请先完成实名认证')

  // An order id wins over the channel, whatever that says. The template matters only for the
  // offline channel, where just the pictures sent in as that kind of ticket are found; other
  // channels go by the category's purchases.
  function found(): Stub[] {
    if (orderId) return [stubOfOrder(call, category!, orderId)]
    if (channel !== TicketSourceChannel.offline) return findPurchases(world, person, category!)
    return stubsOf(world, person).filter((stub) => stub.category === category && stub.template === ticketTemplateId)
  }
  const stubs = found()
  const exchangeRule = { purchaseChannelName: 'Varnelo、景区官方小程序' }
  // Finding nothing is a regular answer, without a session. It lists orders that don't fit under
  // made-up numbers: for a mobile number ending in 1234 the first one is 279912340.
  if (!stubs.length) {
    const invalidOrderDataList = (category.invalid ?? []).map((order, at) => ({ orderNumber: `2799${person.mobile.slice(-4)}${at}`, ...order }))
    return ok(call, { exchangeFlag: false, exchangeRule, invalidOrderDataList })
  }

  const sessionId = randomUUID()
  // Keeps the stored stubs themselves and not copies, so grants added by exchange-benefit show up
  // in the user's list at once.
  offers(world).set(sessionId, stubs)
  const offered = category.activityIds.map((id) => activityOf(id)!)
  return send(call, {
    exchangeFlag: true,
    exchangeRule,
    sessionId,
    collectionMethodTypeActivityList: {
      [CollectionMethod.WITH_DRIVING_LICENSE]: offered.filter(({ benefits }) => benefits.some(({ unlicensed }) => unlicensed)).map((one) => activityChoice(one)),
    },
    exchanges: stubs.map((stub) => {
      // One grant is enough, whatever its status, so a failed benefit doesn't make the activity
      // available again. An activity with `full` still counts as exchangeable here and is refused
      // only by exchange-benefit.
      const isTaken = ({ id }: Activity) => of(stub.grants, id).length > 0
      return {
        ...stubRecord(stub, person),
        exchangeableActivities: offered.filter((one) => !isTaken(one)).map((one) => activityChoice(one)),
        nonExchangeableActivities: offered.filter(isTaken).map((one) => activityChoice(one, '该票根已兑换过此活动')),
      }
    }),
  })
})

/** The order that was just paid is a stub, too. */
function stubOfOrder({ var: { world, person } }: Call, category: Category, orderId: string): Stub {
  const { goods, placedAt } = findOrder(world, person, ownNumber('id', orderId) ?? orderId)
  const known = stubsOf(world, person).find(({ orderNumber }) => orderNumber === orderId)
  // Asking again for the same order gives the same stub with its grants instead of a second, fresh
  // one. It keeps the category of the first request, even if another is asked for now.
  if (known) return known
  // Filed under the id as it was sent, not under the converted number used to find the order,
  // because the lookup above compares with the sent one.
  const stub: Stub = { userId: person.userId, orderNumber: orderId, category, product: goods.goodsName, at: placedAt, grants: [] }
  addStub(world, stub)
  return stub
}

ticketWallet.post('/ticket/roots/exchange-benefit', needs('ticketRootList', 'sessionId'), async (call) => {
  const { world, person } = call.var
  const { ticketRootList = [], sessionId = '' } = await bodyOf<{ ticketRootList: { orderNumber: string; activityIds: string[] }[]; sessionId: string }>(call)
  // Only stubs that exchange-list offered under this session can be exchanged; the order numbers
  // in the body merely choose among them.
  const offered = offers(world).get(sessionId)
  if (!offered) return fail(call, '页面已过期，请返回后重新查询票根')

  const answer = ticketRootList.map(({ orderNumber, activityIds }) => {
    const stub = offered.find((one) => one.orderNumber === orderNumber)
    if (!stub) throw new Refusal('票根不存在')
    const refused = activityIds.flatMap((id) => {
      const activity = activityOf(id)
      // An unknown activity, or one that the stub's category doesn't lead to, refuses the whole
      // call, whereas a full or already taken one is only reported back.
      if (!activity || !stub.category.activityIds.includes(id)) throw new Refusal('活动不存在')
      // `full` goes first, so its text is shown even if the stub was exchanged before. Since
      // `exchange` adds the grants at once, an activity named twice for a stub in one request is
      // granted the first time and refused the second.
      const errorMsg = activity.full ?? (of(stub.grants, id).length ? '该票根已兑换过此活动' : undefined)
      if (!errorMsg) exchange(stub, id, isLicensed(world, person))
      return errorMsg ? [activityChoice(activity, errorMsg)] : []
    })
    return { ...stubRecord(stub, person), nonExchangeableActivities: refused }
  })
  // Only stubs with a refusal are returned, so an empty list means that everything asked for was
  // granted.
  return send(call, answer.filter(({ nonExchangeableActivities }) => nonExchangeableActivities.length > 0))
})

const uploadsADay = 5
const photos = perWorld(() => ({
  /** The names of the files, by address: they say what a picture shows. */
  names: new Map<string, string>(),
  sent: new Map<string, number>(),
}))
/**
 * Somebody without an entry has sent none: three reviewed pictures leave 2 of 5.
 */
const left = ({ world, person }: Call['var']) => uploadsADay - (photos(world).sent.get(person.userId) ?? 0)

ticketWallet.post('/file/upload', async (call) => {
  const { url, name } = await keepUpload(call)
  if (name.includes('block')) return fail(call, '内容审核不通过', 217110002, url)
  // Only a picture that passed is remembered, and `reviewPhoto` accepts no address without a name
  // here. Uploading alone uses up no attempt.
  photos(call.var.world).names.set(url, name)
  return ok(call, url)
})

/** Each that is looked at counts, also one that is refused. */
function reviewPhoto(call: Call, url = '') {
  const { world, person } = call.var
  const { names, sent } = photos(world)
  const name = names.get(url)
  // Comes before the count, so an address that wasn't uploaded in this world costs no attempt.
  if (name === undefined) throw new Refusal('请上传票根照片')
  if (left(call.var) <= 0) throw new Refusal('您今天的提交次数已用完，请明天再来')
  // Has to stand before the check of the name, which throws: behind it, a picture of something
  // else would cost nothing.
  sent.set(person.userId, (sent.get(person.userId) ?? 0) + 1)
  if (name.includes('other')) throw new Refusal('该图片不属于票根，请上传正确的票根图片。票面上的景区名称、日期和票号都要看得清楚')
}

ticketWallet.get('/ticket/offline/queryOfflineUploadTimes', (call) => ok(call, left(call.var)))

ticketWallet.get('/ticket/offline/listTicketTemplateByTicketId', needs('ticketId'), (call) => {
  // The name doubles as the id, so save/v2 can look up the template it gets directly in the
  // category's list. An unknown category gives an empty list.
  const templates = categoryOf(call.req.query('ticketId'))?.templates ?? []
  return ok(call, templates.map((templateName) => ({ id: templateName, templateName, purchaseChannel: '线下' })))
})

ticketWallet.post('/ticket/offline/save/v2', needs('ticketImageUrl', 'ticketTemplateId', 'ticketId', 'purchaseChannel'), async (call) => {
  const { ticketImageUrl, ticketTemplateId: template, ticketId } = await bodyOf<{ ticketImageUrl: string; ticketTemplateId: string; ticketId: string }>(call)
  const category = categoryOf(ticketId)
  // Checked before the review, so a wrong kind of ticket uses up no attempt. A category without
  // templates refuses every picture.
  if (!category?.templates?.includes(template ?? '')) return fail(call, '请先选择票根类型')
  reviewPhoto(call, ticketImageUrl)
  const { world, person } = call.var
  // Without a known product the category's name stands in. The empty grants keep the stub out of
  // the user's list until exchange-list has found it by `template` and it has been exchanged.
  addStub(world, { userId: person.userId, orderNumber: `28${Date.now()}`, category, product: category.name, at: Date.now(), template, grants: [] })
  return ok(call)
})

/** The former way: one stub for each person, of whatever kind. */
const formerStubs = perWorld(() => new Map<string, string>())

ticketWallet.get('/ticket/offline/list', (call) => {
  const url = formerStubs(call.var.world).get(call.var.person.userId)
  return ok(call, url ? [{ ticketImageUrl: url }] : [])
})

ticketWallet.post('/ticket/offline/save', needs('ticketImageUrl'), async (call) => {
  const { ticketImageUrl = '' } = await bodyOf<{ ticketImageUrl: string }>(call)
  // Shares the count with save/v2, so attempts on both ways add up. If it refuses, the picture
  // saved before stays.
  reviewPhoto(call, ticketImageUrl)
  formerStubs(call.var.world).set(call.var.person.userId, ticketImageUrl)
  return ok(call)
})
