/*
 * Keeps appeals against the region read from an identity number, one list for each book of
 * certificates. A list is created on first use, with sample appeals made from the first
 * certificates of that book. Both ways of filing end in file, which checks the fields, refuses a
 * second open appeal for the same card and puts the new one in front. Lists live in memory, and
 * nothing here moves an appeal from one state to another.
 */
import { agenciesOf } from '../agencies/agencies'
import { ok, pageOf, Refusal } from '../lib/answers'
import { dateTime, dayFromToday } from '../lib/dates'
import { bodyOf, needs, service, type Call } from '../lib/service'
import { withAddresses } from '../lib/stored'
import { perWorld } from '../lib/world'
import { newId } from './filing'
import { bookAsked, bookToChange, imageOf, type Certificate, type Owner } from './records'

/** 0 waits, 1 granted, 2 refused, 3 void. */
interface Appeal {
  id: string
  type: string
  name: string
  submitTime: string
  auditStatus: 0 | 1 | 2 | 3
  auditReason?: string
  content: string
  images: { url: string; fileKey: string }[]
  certificate: { idCard: string; name: string; type: string; validFrom?: string; validTo?: string }
}

interface AppealBody {
  certificateId: string
  name: string
  idCard: string
  fileKeys: string[]
  content: string
  dataSource: number
  travelAgencyId: string
}

/** Appeals of people whose discount region is to change. */
export const appeals = service()

const reasons = ['长期在贵州居住，持有居住证', '户籍已迁入贵州', '身份证号码归属地与户籍不一致']

/** By the certificates of their owner, a user or an agency. */
const books = perWorld(() => new Map<Certificate[], Appeal[]>())

/**
 * Takes a partial certificate because an appeal by identity card has no certificate behind it,
 * just a name and a number.
 */
const appealFor = ({ cardNo, name, type, validFrom, validTo }: Partial<Certificate>, fields: Omit<Appeal, 'id' | 'type' | 'name' | 'certificate'>): Appeal => ({
  id: newId(),
  type: String(type),
  name: name ?? '',
  certificate: { idCard: cardNo ?? '', name: name ?? '', type: String(type), validFrom, validTo },
  ...fields,
})

/** One in each state for users and agencies who have certificates. */
function appealsOf(call: Call, owner: Owner): Appeal[] {
  const { world } = call.var
  const certificates = bookAsked(call, owner)
  // The key is the certificate array itself, compared by identity. This works as long as bookAsked
  // returns the same array for an owner; a copy would start a fresh list and lose the filed
  // appeals.
  const known = books(world).get(certificates)
  if (known) return known
  // Paired with the certificates by place: the third certificate gets status 2 with its reason,
  // submitted three days ago. Fewer certificates give fewer appeals, and an empty book gives an
  // empty list.
  const states: [Appeal['auditStatus'], string?][] = [[0], [1], [2, '居住证已过期，请上传有效证件'], [3, '重复提交']]
  const first = certificates
    .slice(0, states.length)
    .map((certificate, at) => {
      const [auditStatus, auditReason] = states[at]!
      const images = [imageOf('/quillor-travel/miniprogram/mine/special-certificate/example_idcard.png')]
      return appealFor(certificate, { auditStatus, auditReason, submitTime: `${dayFromToday(-at - 1)} 15:20:08`, content: reasons[0]!, images })
    })
  books(world).set(certificates, first)
  return first
}

appeals.get('/getReasonList', (call) => ok(call, reasons))

/**
 * What is left of the body after fileKeys and content serves as the owner, of which dataSource and
 * travelAgencyId matter.
 */
function file(call: Call, of: Partial<Certificate>, { fileKeys = [], content = '', ...owner }: Partial<AppealBody>) {
  if (!fileKeys.length || !content) throw new Refusal('请填写完整的申诉信息')
  const all = appealsOf(call, owner)
  // Compared by card number, so a waiting appeal for one certificate also blocks one for another
  // certificate of the same person.
  const isOpen = all.some(({ auditStatus, certificate }) => auditStatus === 0 && certificate.idCard === of.cardNo)
  if (isOpen) throw new Refusal('您已提交过申诉，请等待审核结果')
  // Changes the stored array in place, which is what keeps the appeal for later calls.
  all.unshift(appealFor(of, { auditStatus: 0, submitTime: dateTime(), content, images: fileKeys.map(imageOf) }))
  return ok(call)
}

appeals.post('/addAppeal', async (call) => {
  const body = await bodyOf<AppealBody>(call)
  // bookToChange throws before the search if the caller may not act for the agency.
  const certificate = bookToChange(call, body).find(({ id }) => id === String(body.certificateId))
  if (!certificate) throw new Refusal('证件不存在或已移除')
  return file(call, certificate, body)
})

appeals.post('/addIdCard', async (call) => {
  const body = await bodyOf<AppealBody>(call)
  // 1001 is the identity card in the dictionary of kinds.
  return file(call, { type: 1001, name: body.name, cardNo: body.idCard }, body)
})

appeals.post('/page', async (call) => {
  const { keyword = '', pageNo, pageSize, ...owner } = await bodyOf<Owner & { keyword: string; pageNo: number; pageSize: number }>(call)
  const { records, current, pages } = pageOf(
    appealsOf(call, owner).filter(({ name }) => name.includes(keyword)),
    pageNo,
    pageSize,
  )
  return ok(call, withAddresses(call, { list: records, hasNextPage: current < pages }))
})

appeals.get('/detail', needs('appealId'), (call) => {
  // The request carries no owner, so the caller's own appeals are searched first and then those of
  // his agencies.
  const agencies = agenciesOf(call.var.world, call.var.person).map(({ id }) => ({ dataSource: 2, travelAgencyId: id }))
  const appeal = [{}, ...agencies].flatMap((owner) => appealsOf(call, owner)).find(({ id }) => id === call.req.query('appealId'))
  if (!appeal) throw new Refusal('申诉不存在')
  return ok(call, withAddresses(call, appeal))
})
