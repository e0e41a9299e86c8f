/*
 * A signed-in user can page through his complaints, open one and rate how it was handled. Sample
 * complaints are made per world and belong to a single user; anybody else has an empty list. Every
 * call goes through `ownOf`, so a complaint outside the caller's list can't be opened or rated. A
 * rating is written onto the kept complaint, where the list and the detail then show it.
 */
import { fail, ok, pageOf, Refusal } from '../lib/answers'
import { dateTime, dayFromToday } from '../lib/dates'
import { bodyOf, needs, service, type Call } from '../lib/service'
import { signedIn } from '../lib/session'
import { stored, withAddresses } from '../lib/stored'
import { perWorld } from '../lib/world'

/** What users have complained about, and what became of it. */
export const complaints = service()

/**
 * A complaint can be rated once `handleStatus` is 2. `star` and `evaluateTime` are missing until
 * then, and they are set together.
 */
interface Complaint {
  id: string
  objName: string
  objTypeId: number
  type: number
  handleStatus: number
  createTime: string
  content: string
  /**
   * Each entry is usually a JSON text with `url` and `type`, 1 for a picture and 2 for a film, but
   * one sample holds plain words, so a reader must cope with text that doesn't parse.
   */
  files?: string[]
  touristName?: string
  handleResult?: string
  handleTime?: string
  star?: number
  evaluateTime?: string
}

const picture = (name: string) => JSON.stringify({ url: stored(`/complaint/${name}.jpg`), type: 1 })
const film = (name: string) => JSON.stringify({ url: stored(`/complaint/${name}.mp4`), type: 2, coverUrl: stored(`/complaint/${name}.jpg`) })

/**
 * The fields left out are worked out by `samples` from the place in the list.
 */
type Row = Omit<Complaint, 'id' | 'createTime' | 'handleTime' | 'evaluateTime'>

/** One in each state, and one that can't be read as it is meant; older ones follow. */
const rows: Row[] = [
  { objName: '贵阳山水旅行社', objTypeId: 12000, type: 1, handleStatus: 2, content: '合同写的是四钻酒店，到了安排的是路边旅馆，换房还要另外加钱。', files: [film('hotel-room'), picture('hotel-night'), picture('room-bed')], touristName: '杨秀英', handleResult: '经核实，旅行社未按合同安排住宿，已责令退还差价320元并书面致歉，退款三个工作日内到账。' },
  { objName: '黄果树瀑布', objTypeId: 13000, type: 2, handleStatus: 1, content: '观光车下午四点后等了四十分钟，建议旺季加开班次。', files: [picture('huangguoshu-people')], touristName: '杨秀英' },
  { objName: '老街苗银店', objTypeId: 16000, type: 1, handleStatus: 0, content: '买的手镯标的是足银，检测只有九二五。' },
  { objName: '西江观景客栈', objTypeId: 17000, type: 1, handleStatus: 2, content: '提前三天取消，店家拖着不退定金。', touristName: '杨秀英', handleResult: '定金已全额退还。', star: 3.5 },
  { objName: '导游张某', objTypeId: 15000, type: 3, handleStatus: 2, content: '行程里加了两个购物点，不买东西不让上车。', files: ['照片已寄送'], handleResult: '已对当事导游立案处罚，暂扣导游证三个月。', star: 5 },
  { objName: '酸汤鱼庄', objTypeId: 18000, type: 9, handleStatus: 3, content: '结账多收了一份茶位费。' },
]

const writer = '2013800000001'

const samples = (): Complaint[] =>
  Array.from({ length: 23 }, (_, at) => {
    // The first six come from `rows`; the other 17 are copies of the fifth row without its files,
    // from 老街第1家小店 at place 6 to 老街第17家小店 at place 22. They carry its star too, so they count as
    // rated.
    const row = rows[at] ?? { ...rows[4]!, objName: `老街第${at - 5}家小店`, objTypeId: 16000, files: undefined }
    // Complaints lie 11 days apart, the newest first. The first was made two days ago, handled
    // yesterday and rated today; the second was made 13 days ago.
    const day = (later: number) => `${dayFromToday(-2 - at * 11 + later)} 10:24:00`
    return {
      id: String(9001 + at),
      ...row,
      createTime: day(0),
      handleTime: row.handleResult && day(1),
      evaluateTime: row.star ? day(2) : undefined,
    }
  })

/**
 * `samples` builds new objects whenever it runs, so a rating changes only the list that was made
 * in that run.
 */
const kept = perWorld(samples)
const ownOf = ({ var: { world, person } }: Call) => (person.userId === writer ? kept(world) : [])

// Has to run before the calls below, because `ownOf` reads the person that it provides.
complaints.use(signedIn)

complaints.get('/listPage', (call) => {
  const { pageNo, pageSize } = call.req.query()
  return ok(call, withAddresses(call, pageOf(ownOf(call), pageNo, pageSize)))
})

const find = (call: Call, id: unknown) => {
  // The id is compared as text, so a number in a JSON body finds its complaint too.
  const complaint = ownOf(call).find((one) => one.id === String(id))
  if (!complaint) throw new Refusal('投诉不存在')
  return complaint
}

complaints.get('/detail', needs('id'), (call) => ok(call, withAddresses(call, find(call, call.req.query('id')))))

complaints.post('/evaluate', needs('id', 'star'), async (call) => {
  const { id, star } = await bodyOf<{ id: string; star: string }>(call)
  const complaint = find(call, id)
  const stars = Number(star)
  if (complaint.handleStatus !== 2) return fail(call, '处理完成后才能评价')
  if (complaint.star) return fail(call, '您已经评价过了')
  // Put as a negated range so that NaN, from a text like "abc", is refused as well. The lower
  // bound also keeps 0 out, which the test for an earlier rating would take for no rating.
  if (!(stars >= 0.5 && stars <= 5)) return fail(call, '评分有误')
  Object.assign(complaint, { star: stars, evaluateTime: dateTime() })
  return ok(call)
})
