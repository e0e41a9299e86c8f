import { CertificateType, certificateTypeLabels } from '../../src/core/enums/person'
import { validationRules } from '../../src/core/utils/validation'
import { Refusal } from '../lib/answers'
import { dayFromToday } from '../lib/dates'
import { perWorld, type World } from '../lib/world'
import type { Person } from '../people'

export interface Traveller {
  id: string
  name: string
  phone: string
  cardType: string
  cardId: string
  surName: string
  lastName: string
  validateDateEnd: string
  nationCode: string
  address?: string
  /** 1 for the user himself. */
  defaultSelection: number
}

export interface Address {
  id: string
  name: string
  phone: string
  address: string
  areaCode: string
  areaName: string
  /** 1 for the usual one. */
  defaultSelection: number
}

interface Book {
  travellers: Traveller[]
  addresses: Address[]
}

export const limits = { travellers: 100, addresses: 20 }

const weights = [7, 9, 10, 5, 8, 4, 2, 1, 6, 3, 7, 9, 10, 5, 8, 4, 2]

/** An identity number with the right last digit; odd `order` for men. */
export function idNumber(area: string, birthday: string, order: number): string {
  const digits = `${area}${birthday.replaceAll('-', '')}${String(order).padStart(3, '0')}`
  const sum = weights.reduce((total, weight, at) => total + weight * Number(digits[at]), 0)
  return digits + '10X98765432'[sum % 11]
}

const identityCard = (id: string, name: string, phone: string, cardId: string, defaultSelection = 0): Traveller => ({
  id,
  name,
  phone,
  cardId,
  defaultSelection,
  cardType: String(CertificateType.IDCard),
  surName: '',
  lastName: '',
  validateDateEnd: '',
  nationCode: '',
  address: '贵州省雷山县西江镇羊排村',
})

type OtherDocument = [type: number, name: string, latin: string, number: string, validDays: number, nationCode?: string]

/** One of each kind; the last one ran out yesterday. */
const otherDocuments: OtherDocument[] = [
  [CertificateType.TaiwanPassCard, '林雅婷', 'LIN YATING', '01234567', 900],
  [CertificateType.passport, '周明远', 'ZHOU MINGYUAN', 'E12345678', 400],
  [CertificateType.HKMacauResident, '陈嘉欣', '', '810000199203154220', 1200],
  [CertificateType.TaiwanResident, '张志豪', '', '830000198811023313', 700],
  [CertificateType.ForeignerIDCard, '安娜', 'SCHMIDT ANNA', 'DEU110085061512', 300, 'DEU'],
  [CertificateType.HKMacauTaiwanTravelPermit, '黄子轩', 'WONG TSZHIN', 'H01234567', -1],
]

const family: [name: string, birthday: string, order: number][] = [
  ['龙建国', '1986-03-09', 311],
  ['杨小满', '2015-05-21', 128],
  ['杨德昌', '1955-11-02', 17],
  ['吴桂兰', '1957-08-15', 26],
  ['杨志强', '1990-01-30', 533],
]

/** Surnames and given names make as many people as a full book holds. */
const manyNames = (at: number) => `${'杨吴龙潘石王李张罗韦'[at % 10]}${'秀建小明春志红桂国雪'[Math.floor(at / 10) % 10]}${'英华梅强兰'[at % 5]}`

const fullBook = '13800000007'

function firstTravellers({ mobile, realName, identityAuthVO }: Person): Traveller[] {
  if (mobile === fullBook) {
    return Array.from({ length: limits.travellers }, (_, at) =>
      identityCard(`6${at}`, manyNames(at), `139000${10_000 + at}`, idNumber('520102', `19${60 + (at % 40)}-06-15`, at + 1)),
    )
  }
  const self = identityAuthVO.serialNo ? [identityCard('1', realName, mobile, identityAuthVO.serialNo, 1)] : []
  if (self.length === 0) return []
  const relatives = family.map(([name, birthday, order], at) =>
    identityCard(String(at + 2), name, `1390851000${at}`, idNumber('522634', birthday, order)),
  )
  const others = otherDocuments.map(([type, name, latin, cardId, validDays, nationCode = ''], at): Traveller => {
    const [surName = '', lastName = ''] = latin.split(' ')
    const id = String(at + 20)
    return { ...identityCard(id, name, `1370851000${at}`, cardId), cardType: String(type), surName, lastName, validateDateEnd: dayFromToday(validDays), nationCode }
  })
  return [...self, ...relatives, ...others]
}

function firstAddresses({ mobile, realName }: Person): Address[] {
  const home = { id: '1', name: realName || '杨秀英', phone: mobile, address: '西江镇羊排村12号', areaCode: '522634', areaName: '贵州省黔东南州雷山县', defaultSelection: 1 }
  const work = { ...home, id: '2', address: '林城东路8号1栋1502室', areaCode: '520115', areaName: '贵州省贵阳市观山湖区', defaultSelection: 0 }
  if (mobile === fullBook) return Array.from({ length: limits.addresses }, (_, at) => ({ ...work, id: String(at + 1), address: `林城东路${at + 1}号` }))
  return realName ? [home, work] : []
}

const books = perWorld(() => new Map<string, Book>())

export function bookOf(world: World, person: Person): Book {
  const known = books(world).get(person.userId) ?? { travellers: firstTravellers(person), addresses: firstAddresses(person) }
  books(world).set(person.userId, known)
  return known
}

const text = (value: unknown) => String(value ?? '').trim()

function checkPhone(phone: string): void {
  if (!validationRules['phone-number'].reg.test(phone)) throw new Refusal('手机号格式不正确')
}

/** The record to keep; refuses what a document can't say. */
export function travellerFrom(body: Partial<Traveller>, id: string, { travellers }: Book): Traveller {
  const cardType = text(body.cardType)
  const isIdCard = Number(cardType) === CertificateType.IDCard
  const traveller: Traveller = {
    id,
    name: text(body.name),
    phone: text(body.phone),
    cardType,
    cardId: text(body.cardId),
    surName: text(body.surName),
    lastName: text(body.lastName),
    validateDateEnd: text(body.validateDateEnd),
    nationCode: text(body.nationCode),
    defaultSelection: Number(body.defaultSelection) === 1 ? 1 : 0,
  }
  if (!certificateTypeLabels[cardType]) throw new Refusal('证件类型错误')
  if (!traveller.name || traveller.name.length > 50) throw new Refusal('姓名格式不正确')
  checkPhone(traveller.phone)
  if (!traveller.cardId || (isIdCard && !validationRules['id-card'].reg.test(traveller.cardId))) throw new Refusal('证件号格式不正确')
  if (!isIdCard && !traveller.validateDateEnd) throw new Refusal('请选择证件有效期')
  if (Number(cardType) === CertificateType.ForeignerIDCard && !traveller.nationCode) throw new Refusal('请选择国籍或区域')
  const isKnown = travellers.some((one) => one.id !== id && one.cardType === cardType && one.cardId === traveller.cardId)
  if (isKnown) throw new Refusal('该旅客已存在，请勿重复添加')
  return traveller
}

export function addressFrom(body: Partial<Address>, id: string): Address {
  const address: Address = {
    id,
    name: text(body.name),
    phone: text(body.phone),
    address: text(body.address),
    areaCode: text(body.areaCode),
    areaName: text(body.areaName),
    defaultSelection: Number(body.defaultSelection) === 1 ? 1 : 0,
  }
  if (!address.name || !address.address || !address.areaCode) throw new Refusal('请填写完整的地址信息')
  checkPhone(address.phone)
  return address
}

/** Only one record is the user himself, only one address the usual one. */
export function keep<Item extends { id: string; defaultSelection: number }>(list: Item[], item: Item): void {
  if (item.defaultSelection) for (const other of list) other.defaultSelection = 0
  const place = list.findIndex(({ id }) => id === item.id)
  if (place < 0) list.unshift(item)
  else list[place] = item
}
