/*
 * Runs the certificate routes through test clients, from saving a holder to buying a ticket with
 * his certificate. The cases cover duplicates, the separation between a person and an agency, the
 * right to change an agency's book, and the last valid day. Holders get their numbers from
 * idNumber, since filing refuses a number whose last digit doesn't fit.
 */
import { expect, it } from 'vitest'
import { idNumber } from '../contacts/records'
import { dayFromToday } from '../lib/dates'
import { clientOf } from '../lib/test-client'
import { orderFields } from '../ticket/orders/buying'

const path = '/gateway/api/certificate'
/**
 * The code has 16 characters, the length that passes at once; a shorter one would leave the
 * certificate waiting and autoAudit false.
 */
const student = {
  type: 1002,
  typeName: '学生证',
  fileKeys: ['/uploads/a.jpg'],
  schoolType: 5,
  schoolVerificationCode: 'A8K2M5Q7X1Z9C4V6',
  validFrom: '2024-09-01 00:00:00',
  validTo: '2099-06-30 23:59:59',
}

it('files a certificate for a holder, once, and books with it', async () => {
  const { ask, askSealed } = clientOf('13900002222')
  // The last digit of this number doesn't match the one that idNumber works out, so no holder is
  // kept.
  expect(await askSealed(`${path}/saveContact`, { name: '龙小妹', cardId: '522634199909094611' })).toMatchObject({ code: 500 })
  const cardId = idNumber('522634', '2005-09-09', 46)
  const { data: contactId } = await askSealed<string>(`${path}/saveContact`, { name: '龙小妹', cardId })
  expect(await askSealed(`${path}/addCertificate`, { ...student, contactId })).toMatchObject({ code: 200, data: { autoAudit: true } })
  // Same kind and same card as the certificate just passed, hence 5107; if that one were still
  // waiting, the code would be 5106.
  expect(await askSealed(`${path}/addCertificate`, { ...student, contactId })).toMatchObject({ code: 5107 })
  expect(await ask(`${path}/groupListByUser`, { types: ['1002'] })).toMatchObject({ data: { [cardId]: [{ name: '龙小妹' }] } })
})

it('shows the certificates of an agency to nobody else', async () => {
  const agency = { dataSource: 2, travelAgencyId: '7101' }
  expect(await clientOf('13800000011').ask(`${path}/list`, agency)).toMatchObject({ code: 200 })
  expect(await clientOf('13800000001').ask(`${path}/list`, agency)).toMatchObject({ code: 500 })
})

it('keeps the appeals of an agency apart from those of who acts for it', async () => {
  const agency = { dataSource: 2, travelAgencyId: '7101' }
  const { ask } = clientOf('13800000011')
  // The keyword leaves out the sample appeals, which the agency's list already holds under its
  // guests' names.
  const listed = async (owner: object) =>
    (await ask<{ list: { id: string }[] }>(`${path}/appeal/page`, { ...owner, keyword: '龙小妹', pageNo: 1, pageSize: 10 })).data.list
  await ask(`${path}/appeal/addIdCard`, { ...agency, name: '龙小妹', idCard: idNumber('522634', '2005-09-09', 46), fileKeys: student.fileKeys, content: '户籍已迁入贵州' })
  expect(await listed({})).toEqual([])
  const [filed] = await listed(agency)
  // Detail gets just the id and still finds the appeal, because it also looks through the caller's
  // agencies.
  expect(await ask(`${path}/appeal/detail?appealId=${filed?.id}`)).toMatchObject({ data: { name: '龙小妹' } })
})

it('lets a stopped sub-manager look at the certificates of his agency, and change none', async () => {
  const agency = { dataSource: 2, travelAgencyId: '7101' }
  const [stopped, acting] = ['13800000012', '13800000019'].map((mobile) => clientOf(mobile))
  const { data } = await stopped!.ask<{ id: string }[]>(`${path}/list`, agency)
  // The id comes from the stopped manager's list and serves both calls. That the second succeeds
  // shows that the refused one removed nothing.
  const removal = `${path}/remove?certificateId=${data[0]?.id}&type=`
  expect(await stopped!.ask(removal, {})).toMatchObject({ msg: '当前不可认证，请联系管理员处理！' })
  expect(await acting!.ask(removal, {})).toMatchObject({ code: 200 })
})

it('sells a discount ticket for the days on which the certificate is valid', async () => {
  const { ask, askSealed } = clientOf('13900003333')
  const cardId = idNumber('522634', '2005-09-09', 46)
  const { data: contactId } = await askSealed<string>(`${path}/saveContact`, { name: '龙小妹', cardId })
  await askSealed(`${path}/addCertificate`, { ...student, contactId, validTo: `${dayFromToday(3)} 23:59:59` })
  const { data } = await ask<{ id: string }[]>(`${path}/list`, {})
  const order = (day: number) =>
    ask('/gateway/scenic/api/order/client/scenic/order/placeOrder', {
      ...Object.fromEntries(orderFields.map((field) => [field, ''])),
      couponInfos: [],
      productId: '100103',
      quantity: 1,
      useStartTime: `${dayFromToday(day)} 00:00:00`,
      purchaserName: '龙小妹',
      purchaserPhone: '13900003333',
      orderPersonList: [{ id: data[0]?.id, name: '龙小妹', cardId, cardType: '1' }],
    })
  // The certificate ends on day 3 at 23:59:59, so day 4 is refused and day 3 still counts.
  expect(await order(4)).toMatchObject({ message: '龙小妹没有在游玩日期有效的优惠证件' })
  expect(await order(3)).toMatchObject({ errorCode: '00000' })
})
