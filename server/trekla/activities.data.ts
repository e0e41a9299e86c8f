/*
 * Builds the catalogue of hikes that the request handlers look up by id. A few hikes are written
 * by hand, and one loop is generated for each sight in `spots`; both go through `hike`, which
 * fills in defaults and turns short step tuples into places. The list is made once, when the
 * module loads, so its Hike objects are shared by requests and worlds and must not be changed by a
 * handler. Dates are kept as days relative to today, and `timesOf` turns them into real times on
 * each call.
 */
import { HikingRouteKind, HikingType, RequirementType, TreklaActivityStatus } from '../../src/core/enums/trekla'
import { areaTree } from '../lib/areas'
import { dateTime } from '../lib/dates'
import { spots } from '../ticket/spots.data'

/** Where people hike. README.md lists the special ones. */
export interface Place {
  /**
   * The hike's id followed by the place's position, counted from 1: 71012 is the second place of
   * hike 7101.
   */
  id: string
  name: string
  /** As a phone measures it. */
  latitude: number
  longitude: number
  story: string
  must: boolean
  points: number
}

export interface Hike {
  id: string
  name: string
  city: string
  county: string
  /** Where it begins, by its official name. */
  start: string
  kind: string
  format: string
  requirement: number
  picture: string
  /** Minutes. */
  time: number
  degree: number
  highlight: string
  places: Place[]
  /** How many places complete it. */
  enough: number
  /**
   * Set by hand, not worked out from `from` and `to`, so the two have to be kept in step: 7104 is
   * ended and runs from day -90 to day -60.
   */
  status: number
  /** Days from today. */
  from: number
  to: number
  hours?: readonly [from: string, to: string]
  /**
   * How many attempts one user may make, counted whatever their outcome. 0 means no limit.
   */
  limit: number
  isOffered: boolean
  /** Yuan. */
  price?: number
  /** The route that must be bought first. */
  routeId?: string
  ages?: readonly [from: number, to: number]
  /** The first clock-in here doesn't count. */
  doubtful?: string
  /** The ways between the places are known beforehand. */
  isPlanned?: boolean
}

type Step = readonly [name: string, latitude: number, longitude: number, story: string]

const [LINE, CUSTOM] = [HikingRouteKind.line, HikingRouteKind.custom]

/** The first place and the last must be reached. */
const placesOf = (id: string, steps: readonly Step[]): Place[] =>
  steps.map(([name, latitude, longitude, story], at) => {
    // With four steps the points are 20, 10, 0 and 20: the ends give 20, and between them odd
    // indexes give 10 and even ones nothing.
    const must = at === 0 || at === steps.length - 1
    return { id: `${id}${at + 1}`, name, latitude, longitude, story, must, points: must ? 20 : at % 2 ? 10 : 0 }
  })

/** Addresses call "镇宁县" by its full name. */
const countyOf = (city: string, start: string) =>
  areaTree[0]!.child.find(({ name }) => name === city)?.child.find(({ name }) => name.slice(0, 2) === start.slice(0, 2))?.code ?? ''

function hike(id: string, name: string, steps: readonly Step[], more: Partial<Hike>): Hike {
  // Read ahead of the spread because the county code is worked out from them; a hike that
  // overrides city or start thus gets the matching county. The spread comes last below, so what
  // `more` holds wins over the defaults. By default one place may be left out: four steps need 3,
  // two need 1.
  const { city = '贵阳市', start = '南明区' } = more
  return {
    id,
    name,
    city,
    county: countyOf(city, start),
    start,
    kind: HikingType.citywalk,
    format: LINE,
    requirement: RequirementType.free,
    picture: 'guiyang-river-morning',
    time: 90,
    degree: 1.5,
    highlight: '老城墙、风雨桥、一碗肠旺面',
    places: placesOf(id, steps),
    enough: Math.max(1, steps.length - 1),
    status: TreklaActivityStatus.inProgress,
    from: -30,
    to: 60,
    limit: 0,
    isOffered: true,
    ...more,
  }
}

const oldTown: Step[] = [
  ['甲秀楼', 26.5725, 106.7186, '南明河上的三层木楼，从浮玉桥走过去。桥头的石碑就是起点。'],
  ['市府路小吃街', 26.5781, 106.7166, '一碗肠旺面下肚，上坡才有力气。'],
  ['阳明祠', 26.5899, 106.7229, '扶风山脚下的老院子，台阶有点滑，慢些走。'],
  ['文昌阁', 26.5848, 106.7236, '东门月城上的阁楼，九个角。走到这里就算走完了老城。'],
]

const summitWay: Step[] = [
  ['棉絮岭', 27.8958, 108.6963, '索道上站。这里开始上台阶，先把外套穿好。'],
  ['蘑菇石', 27.9042, 108.6914, '风大，拍照请站在护栏里面。'],
  ['承恩寺', 27.9055, 108.6897, '寺里有热水，可以歇一歇。'],
  ['红云金顶', 27.9079, 108.6889, '一线天只容一个人过，手脚并用。上去就是云海。'],
]

/**
 * With two places, both are an end and so both must be reached, even though `enough` comes out as
 * 1.
 */
const few = oldTown.slice(0, 2)

/**
 * Sample attempts refer to several of these ids and expect to find them, and `isUnlocked` names
 * 7107, so an id can't be changed here alone.
 */
const special: Hike[] = [
  hike('7101', '甲秀楼到文昌阁，走一遍老贵阳', oldTown, { enough: 3 }),
  hike('7102', '梵净山金顶朝云线', summitWay, {
    city: '铜仁市',
    start: '江口县',
    kind: HikingType.explore,
    picture: 'fanjing-summit',
    time: 270,
    degree: 4,
    highlight: '八千级台阶，换一片云海',
    enough: 4,
    ages: [12, 65],
    isPlanned: true,
    doubtful: '蘑菇石',
  }),
  hike('7103', '清明踏青·花溪十里', few, { picture: 'flower-river', from: 3, to: 20, status: TreklaActivityStatus.notStart }),
  hike('7104', '中秋夜走南明河', few, { picture: 'lantern-river', from: -90, to: -60, status: TreklaActivityStatus.ended }),
  hike('7105', '汛期停办·猫跳河溯溪', few, { picture: 'river-canyon', status: TreklaActivityStatus.terminated }),
  hike('7106', '乌江画廊两日徒步', few, { picture: 'canyon-bridge-river', format: CUSTOM, requirement: RequirementType.pay, price: 268, routeId: '4101', time: 900, degree: 3 }),
  hike('7107', '侗寨与梯田三日行', few, { picture: 'zhaoxing-drum-tower', format: CUSTOM, requirement: RequirementType.pay, price: 880, routeId: '4003', time: 1500, degree: 3.5 }),
  hike('7108', '黔灵山看猴线', few, { picture: 'lake-hill', kind: HikingType.park, limit: 1 }),
  hike('7109', '百里夜行挑战', few, { picture: 'xijiang-miao-night', requirement: RequirementType.auditAndPay, price: 59, limit: 1, degree: 5, time: 1440 }),
  hike('7110', '青岩背街慢慢走', oldTown, { picture: 'qingyan-ancient', requirement: RequirementType.audit }),
  hike('7111', '凌晨看日出的高坡', few, { picture: 'summit-morning', kind: HikingType.explore, hours: ['00:00', '00:01'] }),
  hike('7112', '旧铁路徒步线', few, { picture: 'railway-hill', isOffered: false }),
  hike('7113', '成长值专属·云顶营地线', few, { picture: 'terrace-cloud', kind: HikingType.explore, requirement: RequirementType.treklaGrowthValue }),
]

/** Around each sight, from one of its places to the next. */
const aroundSpots = spots.map((spot, at): Hike => {
  const [latitude, longitude] = spot.position
  // Places go north by 0.004 degrees, roughly 440 metres, and alternate 0.005 degrees to the east.
  // Neighbours are therefore farther apart than the 200 metres within which a clock-in counts.
  const steps = spot.points.map((name, step): Step => [name, latitude + step * 0.004, longitude + (step % 2) * 0.005, `${spot.name}的${name}，路边有指示牌。`])
  // Ids run from 7201 in the order of `spots`. The sample attempts reach up to 7211, so there must
  // be at least eleven sights. The fourth sight (index 3) takes 60 + 3 * 45 = 195 minutes at
  // degree 2.5.
  return hike(String(7201 + at), `${spot.name}环线`, steps, {
    city: spot.city,
    start: /^.+?[县市区]/.exec(spot.address)?.[0],
    kind: [HikingType.park, HikingType.explore, HikingType.mountain][at % 3]!,
    picture: spot.picture,
    time: 60 + (at % 5) * 45,
    degree: 1 + (at % 8) / 2,
    highlight: spot.tags.join('、'),
    isPlanned: at % 2 === 0,
  })
})

export const hikes: Hike[] = [...special, ...aroundSpots]

const dayLength = 86_400_000
/**
 * Worked out anew on each call, so the window moves along with today: `from: 3` opens at 08:00 on
 * the day three days ahead. The first ten characters of `dateTime` are the day.
 */
export const timesOf = ({ from, to }: Hike) => ({
  startTime: `${dateTime(Date.now() + from * dayLength).slice(0, 10)} 08:00:00`,
  endTime: `${dateTime(Date.now() + to * dayLength).slice(0, 10)} 18:00:00`,
})
