/*
 * Travellers can look up here whether a guide, an agency or a shop is registered. The records are
 * built once when the module loads and are not changed afterwards. Agencies and shops are put into
 * one list, told apart by `type`, while guides have their own. The two list calls filter and page
 * these records, and a loop at the end adds a detail call for each list.
 */
import { failErrorCode, okErrorCode, pageOf } from '../lib/answers'
import { areaTree, countiesOf } from '../lib/areas'
import { bodyOf, needs, service, type Call } from '../lib/service'
import { stored, withAddresses } from '../lib/stored'
import { agencies } from '../road/routes.data'

/** The platform that knows who may guide, sell journeys and sell to travellers. */
export const supervision = service()

/**
 * One shape for the bodies of all calls here. Each call takes only some of the fields, so a field
 * declared here can still be missing, and the handlers set defaults.
 */
interface Query {
  id: string
  name: string
  pageNo: number
  pageSize: number
  lang: string
  sex: string
  orderByItems: { column: string; asc: boolean }[]
  areaCode: string
  /** 7 agencies, 5 shops. */
  type: string
}

/**
 * The filters below search these texts. Code -1 wants a "、" that isn't followed by 英语: 普通话、苗语
 * fits, while 普通话、英语 and plain 普通话 don't.
 */
const languages = ['普通话', '普通话、英语', '普通话、苗语', '普通话、日语']
/** By the code of the filter; -1 is any other. */
const speaks: Record<string, RegExp> = { 3: /普通话/, 1: /英语/, [-1]: /、(?!英语)/ }

const family = [...'杨吴龙石潘王李张陆罗韦欧']
/**
 * Names at even places must be women's, because a guide's sex is worked out from the place. Guides
 * step through the seven names by three and through the twelve surnames by one, so a full name
 * comes back only after 84 guides and the 37 all differ.
 */
const given = ['秀英', '志强', '阿朵', '文斌', '春燕', '光明', '小梅']

/** The first one has no photo, the second no phone; the third is said to be neither man nor woman. */
const guides = Array.from({ length: 37 }, (_, at) => ({
  id: String(3001 + at),
  name: family[at % family.length]! + given[(at * 3) % given.length]!,
  // Every other given name is a woman's.
  sex: at === 2 ? undefined : String(2 - (((at * 3) % given.length) % 2)),
  headerImage: at % 9 ? stored(`/supervision/guide-portrait-${at}.jpg`) : '',
  guideCertno: `D-5200-${String(100_417 + at * 613).slice(0, 6)}`,
  enterpriseName: agencies[at % agencies.length]!.name,
  customerTelNumber: at === 1 ? '' : `1398500${String(1201 + at * 7)}`,
  lang: languages[at % languages.length]!,
  levels: String(at % 6),
}))

const prefectures = areaTree[0]!.child
/**
 * `at` picks the county and also the house number, 30 for place 2. The prefecture must have a
 * county at that place.
 */
const streetOf = (code: string, at: number) => `${countiesOf(code)[at]?.name}中山路${12 + at * 9}号`

/** The second has no position, the fifth no address. */
const travelAgencies = agencies.map(({ subMchId: id, name, city, phones }, at) => {
  // An agency whose city isn't among the prefectures gets an empty code, and is then found only by
  // a search without an area.
  const areaCode = prefectures.find((one) => one.name === city)?.code ?? ''
  // Spreading `false` adds no fields, so the second agency lacks both coordinates altogether
  // instead of having empty ones.
  return {
    id,
    type: '7',
    areaCode,
    enterpriserName: `${name}有限公司`,
    address: at === 4 ? '' : city + streetOf(areaCode, at % 5),
    ...(at !== 1 && { latitude: 26.5 + at / 50, longitude: 106.6 + at / 50 }),
    logoImage: at % 3 ? '' : stored(`/supervision/banner-agency-${at}.jpg`),
    licenseNum: `L-GZ-${100_200 + at}`,
    mainBusinessActivities: at % 2 ? '国内旅游业务、入境旅游业务' : '国内旅游业务、入境旅游业务、出境旅游业务',
    customerTelNumbe: phones[0] ?? '',
  }
})

/**
 * Ids count on through the prefectures: the second shop of the third one is 6001 + 2 * 3 + 1 =
 * 6008. The factor 3 must stay equal to the number of shop names, or ids repeat.
 */
const shops = prefectures.flatMap(({ code, name: city }, row) =>
  ['苗银工坊', '茶叶专营店', '蜡染体验馆'].map((name, at) => ({
    id: String(6001 + row * 3 + at),
    type: '5',
    areaCode: code,
    enterpriserName: city.replace(/[市州]$/, '') + name,
    address: city + streetOf(code, at),
    latitude: 26.58 + row / 40,
    longitude: 106.7 + at / 40,
  })),
)
/**
 * The detail call searches this list by id alone, so ids of agencies and shops must not coincide.
 */
const enterprises = [...travelAgencies, ...shops]

const answer = (call: Call, data: unknown) => okErrorCode(call, withAddresses(call, data))

supervision.post('/guide/queryForPage', needs('name', 'sex', 'lang', 'orderByItems'), async (call) => {
  const { name = '', lang, sex, orderByItems = [], pageNo, pageSize } = await bodyOf<Query>(call)
  // The text may be part of the name or of the certificate number. A guide without a sex drops out
  // once one is asked for, and an unknown language code finds nobody.
  const found = guides.filter(
    (guide) => (guide.name + guide.guideCertno).includes(name) && (!sex || guide.sex === sex) && (!lang || speaks[lang]?.test(guide.lang)),
  )
  const [order] = orderByItems
  // Only the first order item counts, and only for `levels`. Sorting in place is fine here, since
  // `filter` has made a new array and `guides` keeps its order.
  if (order?.column === 'levels') found.sort((a, b) => (order.asc ? 1 : -1) * (Number(a.levels) - Number(b.levels)))
  return answer(call, pageOf(found, pageNo, pageSize))
})

supervision.post('/enterprise/queryForPage', needs('name', 'areaCode', 'type'), async (call) => {
  const { name = '', type, areaCode = '', pageNo, pageSize } = await bodyOf<Query>(call)
  // Pairs of zeros at the end mean a whole area: 520000 becomes 52 and takes in the province,
  // 520100 becomes 5201. An empty code matches everything.
  const area = areaCode.replace(/(00)+$/, '')
  const found = enterprises.filter((one) => one.type === type && one.areaCode.startsWith(area) && one.enterpriserName.includes(name))
  return answer(call, pageOf(found, pageNo, pageSize))
})

// The path is paired with its own list, so a guide's id finds nothing under `/enterprise`.
for (const [path, records] of [['/guide', guides], ['/enterprise', enterprises]] as const) {
  supervision.post(`${path}/queryForDetail`, async (call) => {
    const { id } = await bodyOf<Query>(call)
    const record = records.find((one) => one.id === String(id))
    return record ? answer(call, record) : failErrorCode(call, '没有查到相关信息')
  })
}
