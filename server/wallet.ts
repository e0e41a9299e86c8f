/*
 * Serves the caller's orders of two businesses in pages, newest first. The rows come from the
 * order store, already brought up to the present moment, and are filtered, sorted and reshaped
 * before the page is cut, so the total covers these businesses alone.
 */
import { BusinessType } from '../src/core/enums/business-type'
import { ok, pageOf } from './lib/answers'
import { bodyOf, service } from './lib/service'
import { signedIn } from './lib/session'
import { withAddresses } from './lib/stored'
import { orderRows } from './user-orders/store'

/** The orders that let somebody in, as the entertainment wallet asks for them. */
export const wallet = service()

const lettingIn: number[] = [BusinessType.Scenic, BusinessType.Entertainment]

wallet.post('/getPage', signedIn, async (call) => {
  const { page, pageSize } = await bodyOf<{ page: number; pageSize: number }>(call)
  const { world, person } = call.var
  // Later keys replace the spread ones: checkinEndTime takes the value of checkinTime. The groups
  // are taken out only to keep them from the answer.
  const rows = orderRows(world, person)
    .filter(({ businessType }) => lettingIn.includes(businessType))
    .sort((a, b) => b.orderTime.localeCompare(a.orderTime))
    .map(({ groups: _groups, ...row }) => ({
      ...row,
      businessType: String(row.businessType),
      name: String(row.storeName).replace('旅游服务有限公司', ''),
      checkinEndTime: row.checkinTime,
      visitorCount: row.num,
      type: row.businessType === BusinessType.Scenic ? '2' : row.type,
    }))
  const { records: data, total, current, pages, size } = pageOf(rows, page, pageSize)
  return ok(call, withAddresses(call, { data, total, page: current, pages, pageSize: size }))
})
