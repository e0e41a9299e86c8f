/*
 * Lists, reads, adds, changes and deletes the travellers and addresses in a user's book, and
 * answers lookups of card types and nations. The book handlers work on the arrays that `bookOf`
 * returns, so what `keep` or `splice` does to them lasts. Submitted records first pass through
 * `travellerFrom` or `addressFrom`, which throw a `Refusal` before anything is stored.
 */
import { randomInt } from 'node:crypto'
import { CertificateType, certificateTypeLabels } from '../../src/core/enums/person'
import { ResponseCode } from '../../src/core/enums/response-code'
import { TouristCategory } from '../../src/core/enums/scenic'
import { fail, ok, Refusal } from '../lib/answers'
import { areaTree } from '../lib/areas'
import { encrypted } from '../lib/encrypted'
import { bodyOf, needs, service, type Call } from '../lib/service'
import { signedIn } from '../lib/session'
import { addressFrom, bookOf, keep, limits, travellerFrom, type Address, type Traveller } from './records'

/** The people and addresses that a user books with. All calls but the area tree are encrypted. */
export const contacts = service()

contacts.get('/getDictAreaTree', (call) => ok(call, areaTree))

// Order matters: the area tree is registered above and answers without a sign-in, while the routes
// below pass through both steps.
contacts.use(signedIn, encrypted)

const bookAsked = (call: Call) => bookOf(call.var.world, call.var.person)

/**
 * The upper bound is exclusive, so ids run from 1000000000 to 9999999999 and can't meet the short
 * ids of the starting records.
 */
const newId = () => String(randomInt(1e9, 1e10))

/**
 * Compares ids as text, so 2 finds '2'. Throwing on a miss also protects the deletions: `indexOf`
 * would give -1 for a missing record, and `splice` would then remove the last one.
 */
function found<Item extends { id: string }>(list: Item[], id: unknown): Item {
  const item = list.find((one) => one.id === String(id))
  if (!item) throw new Refusal('记录不存在或已删除')
  return item
}

const categories: Record<number, (traveller: Traveller) => boolean> = {
  [TouristCategory.Id]: ({ cardType }) => Number(cardType) === CertificateType.IDCard,
  [TouristCategory.hmtAndOther]: ({ cardType }) => Number(cardType) !== CertificateType.IDCard,
}

contacts.post('/listContactV2', async (call) => {
  const { category } = await bodyOf<{ category: number }>(call)
  // A missing or unknown category has no filter here, so everybody passes. `filter` also makes a
  // new array, which keeps the sort below from reordering the book itself.
  const asked = bookAsked(call).travellers.filter(categories[Number(category)] ?? (() => true))
  // Forms begin with the first: the user himself, where he is among them.
  const sorted = asked.sort((one, other) => other.defaultSelection - one.defaultSelection)
  // Only this listing sends the card type as a number; the copy leaves the text in the stored
  // record.
  return ok(call, sorted.map((traveller) => ({ ...traveller, cardType: Number(traveller.cardType) })))
})

contacts.post('/getContactV2', needs('id'), async (call) => {
  const { id } = await bodyOf<{ id: string }>(call)
  return ok(call, found(bookAsked(call).travellers, id))
})

contacts.post('/addContactV2', async (call) => {
  const book = bookAsked(call)
  // Checked before the body is read, so a full book gives this answer even for a malformed record.
  if (book.travellers.length >= limits.travellers) {
    return fail(call, '超出最大常用旅客信息数，不能再添加了', ResponseCode.addGuestLimitCode)
  }
  const traveller = travellerFrom(await bodyOf<Traveller>(call), newId(), book)
  keep(book.travellers, traveller)
  return ok(call, traveller.id)
})

contacts.post('/updateContactV2', needs('id'), async (call) => {
  const book = bookAsked(call)
  const body = await bodyOf<Traveller>(call)
  // The record is built anew from the body, not merged with the old one. Keeping the found id lets
  // `keep` replace it in place and stops the duplicate check from matching the record against
  // itself.
  keep(book.travellers, travellerFrom(body, found(book.travellers, body.id).id, book))
  return ok(call)
})

contacts.post('/deleteContactV2', needs('id'), async (call) => {
  const { id } = await bodyOf<{ id: string }>(call)
  const { travellers } = bookAsked(call)
  travellers.splice(travellers.indexOf(found(travellers, id)), 1)
  return ok(call)
})

/**
 * Three letters of code, then the name, parted by single spaces: `HKG中国香港` becomes code HKG and
 * name 中国香港. A name with a space in it would be split in two.
 */
const nations = `HKG中国香港 MAC中国澳门 TWN中国台湾 USA美国 GBR英国 FRA法国 DEU德国 JPN日本 KOR韩国 SGP新加坡 MYS马来西亚 THA泰国 VNM越南 RUS俄罗斯 CAN加拿大 AUS澳大利亚 NZL新西兰 ITA意大利 ESP西班牙 IND印度`

const dictionaries: Record<string, { dictCode: string; dictName: string }[]> = {
  c_contact_card_type: Object.entries(certificateTypeLabels).map(([dictCode, dictName = '']) => ({ dictCode, dictName })),
  c_contact_nation_list: nations.split(' ').map((nation) => ({ dictCode: nation.slice(0, 3), dictName: nation.slice(3) })),
}

contacts.post('/queryDictConfig', needs('dicType'), async (call) => {
  const { dicType = '' } = await bodyOf<{ dicType: string }>(call)
  // An unknown type gets an empty list, not a refusal.
  return ok(call, dictionaries[dicType] ?? [])
})

/**
 * Phones are stored as text but sent as numbers in the address answers; the copy keeps the stored
 * one unchanged.
 */
const told = (address: Address) => ({ ...address, phone: Number(address.phone) })

contacts.post('/listUserAddressV2', (call) => ok(call, bookAsked(call).addresses.map(told)))

contacts.post('/getUserAddressV2', needs('id'), async (call) => {
  const { id } = await bodyOf<{ id: string }>(call)
  return ok(call, told(found(bookAsked(call).addresses, id)))
})

contacts.post('/addUserAddressV2', async (call) => {
  const { addresses } = bookAsked(call)
  if (addresses.length >= limits.addresses) {
    return fail(call, '超出最大常用地址信息数，不能再添加了', ResponseCode.addGuestLimitCode)
  }
  const address = addressFrom(await bodyOf<Address>(call), newId())
  keep(addresses, address)
  return ok(call, address.id)
})

contacts.post('/updateUserAddressV2', needs('id'), async (call) => {
  const { addresses } = bookAsked(call)
  const body = await bodyOf<Address>(call)
  // `found` runs before `addressFrom`, so an unknown id is refused before the new values are
  // looked at.
  keep(addresses, addressFrom(body, found(addresses, body.id).id))
  return ok(call)
})

contacts.post('/deleteUserAddressV2', needs('id'), async (call) => {
  const { id } = await bodyOf<{ id: string }>(call)
  const { addresses } = bookAsked(call)
  // `found` returns the very object in the list, which `indexOf` needs, as it compares by
  // identity.
  addresses.splice(addresses.indexOf(found(addresses, id)), 1)
  return ok(call)
})
