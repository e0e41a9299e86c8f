/*
 * Answers questions about activity discounts: which travellers hold a right, which products it
 * covers and which goods belong to an activity. The two lists build their whole answer first,
 * filter it by name and then hand it to listed, which cuts out the page. Nothing is kept between
 * calls: travellers come from the caller's address book, spots and products from fixed data. An
 * activityId is required by both lists, yet it does not choose what they contain.
 */
import { ActivityBuyStatus, ActivityPermissionStatus } from '../src/core/enums/activity-benefits'
import { bookOf } from './contacts/records'
import { ok, pageOf } from './lib/answers'
import { dayFromToday } from './lib/dates'
import { bodyOf, needs, service, type Call } from './lib/service'
import { signedIn } from './lib/session'
import { withAddresses } from './lib/stored'
import { productRecord } from './ticket/product'
import { products } from './ticket/products.data'
import { spots } from './ticket/spots.data'
import { poster } from './storage/posters'

/** Activities whose discounts belong to named travellers; each activity has the same ones. */
export const benefits = service()

benefits.use(signedIn)

const { PENDING, ACTIVE, EXPIRED } = ActivityPermissionStatus
/**
 * Dealt out by a traveller's place in the address book. The undefined entry stands for somebody
 * without a right. The dates are worked out once, when the module loads.
 */
const rights = [
  { permissionStatus: ACTIVE, discountAmount: 7550, startTime: dayFromToday(-30), endTime: dayFromToday(60) },
  { permissionStatus: PENDING, discountAmount: 0, startTime: dayFromToday(3), endTime: dayFromToday(90) },
  undefined,
  { permissionStatus: EXPIRED, discountAmount: 12_000, startTime: dayFromToday(-120), endTime: dayFromToday(-30) },
]

const listed = <Item>(call: Call, items: Item[]) => {
  // hasNextPage compares the page's number with the count of pages: page 2 of 3 gives true, page 3
  // of 3 gives false.
  const { records, ...page } = pageOf(items, call.req.query('pageNo'), call.req.query('pageSize'))
  return ok(call, withAddresses(call, { ...page, list: records, hasNextPage: page.current < page.pages }))
}

benefits.get('/queryContactPermissionList', needs('activityId'), (call) => {
  const { activityId, userName = '' } = call.req.query()
  const entries = bookOf(call.var.world, call.var.person).travellers.map(({ id, name, defaultSelection }, at) => {
    // With four entries the fifth traveller gets index 4 % 4 = 0, the active right again. The
    // third gets undefined, which leaves userPermission undefined as well.
    const right = rights[at % rights.length]
    return {
      contactId: id,
      userName: name,
      userSelf: defaultSelection === 1,
      userPermission: right && { activityId, permissionId: `${activityId}${id}`, ...right },
    }
  })
  // Filtering comes after the rights are dealt out, so a search doesn't change who has which
  // right. An empty userName matches everybody.
  return listed(call, entries.filter((entry) => entry.userName.includes(userName)))
})

/** Some spots have sold all they had; their groups come empty. */
benefits.get('/queryContactPermissionDetail', needs('activityId', 'permissionId'), (call) => {
  const { groupName = '' } = call.req.query()
  // at % 3 is 2 for the third spot, the sixth and so on, whose productList is therefore empty.
  const groups = spots.map(({ scenicId, name }, at) => ({
    groupId: scenicId,
    groupName: name,
    productList: products
      .filter(({ spot, status }) => spot.scenicId === scenicId && status === 0 && at % 3 !== 2)
      .slice(0, 2)
      .map((product, order) => {
        const { id, name, currentPrice, originalCost, coverUrl, mchId } = productRecord(product)
        // Used is given to the second product of the first spot, if there is one.
        const buyStatus = at === 0 && order === 1 ? ActivityBuyStatus.Used : ActivityBuyStatus.UnUsed
        return { id, name, imageUrl: coverUrl, price: currentPrice, buyStatus, extInfo: JSON.stringify({ mchId, originalCost }) }
      }),
  }))
  return listed(call, groups.filter((group) => group.groupName.includes(groupName)))
})

/** Activities by the goods that they make cheaper; the wallet shows their banner. */
benefits.post('/queryActivityByProductIds', async (call) => {
  const groups = (await bodyOf<{ goodsIdList: string[] }[]>(call)) as { goodsIdList: string[] }[]
  const activityLimitVo = {
    activityStatus: 1,
    activityStartTime: `${dayFromToday(-30)} 00:00:00`,
    activityLink: '/pages/activity-benefits/list?aid=7001',
    activityIdentifierUrl: poster('chishui-falls', '冬游贵州 第二张半价', '活动', '702x88'),
  }
  // Ids other than these two get no entry, so a request without them is answered with an empty
  // list.
  const targets = groups.flatMap(({ goodsIdList }) => goodsIdList).filter((id) => ['100101', '100901'].includes(id))
  return ok(call, withAddresses(call, targets.map((targetId) => ({ targetId, activityLimitVo }))))
})
