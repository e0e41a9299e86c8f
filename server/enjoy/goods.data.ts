/*
 * Holds the fixed catalogue of performances, venues and films that lists, pages, bookings and
 * sample orders draw on. It is written down as compact rows and expanded once when the module
 * loads, with ids of seats, merchants and reservations derived from the goods' own. Days are kept
 * as distances from today rather than as dates, so the catalogue does not go out of date. Handlers
 * look goods up through `findPerformance` and `findVenue`.
 */
import { EnjoyProductTypeCode, MovieReleaseType, ShowCategory } from '../../src/core/enums/enjoy'

/** What the entertainment service sells and tells: performances, museums and halls, films. README.md lists the special ones. */
export interface Place {
  name: string
  address: string
  cityCode: string
  /**
   * Latitude comes first, and readers unpack it by position.
   */
  position: readonly [latitude: number, longitude: number]
}

/**
 * `satisfies` checks each entry as a Place but keeps the keys, so that a row naming an unknown
 * place does not compile.
 */
const places = {
  xijiang: { name: '西江千户苗寨歌舞场', address: '黔东南州雷山县西江镇南贵村', cityCode: '522600', position: [26.494, 108.177] },
  zhaoxing: { name: '肇兴信团鼓楼', address: '黔东南州黎平县肇兴镇', cityCode: '522600', position: [25.914, 109.17] },
  theatre: { name: '贵阳大剧院', address: '贵阳市南明区市南路56号', cityCode: '520100', position: [26.567, 106.718] },
  club: { name: '甲秀里现场音乐厅', address: '贵阳市南明区箭道街', cityCode: '520100', position: [26.573, 106.722] },
  stadium: { name: '奥体中心主体育场', address: '贵阳市观山湖区兴筑东路', cityCode: '520100', position: [26.632, 106.622] },
  meadow: { name: '云顶草原', address: '贵阳市花溪区高坡乡', cityCode: '520100', position: [26.29, 106.83] },
  museum: { name: '贵州省博物馆', address: '贵阳市观山湖区林城东路107号', cityCode: '520100', position: [26.65, 106.64] },
  gallery: { name: '贵阳美术馆', address: '贵阳市南明区文昌北路', cityCode: '520100', position: [26.58, 106.728] },
  salt: { name: '赤水河盐运陈列馆', address: '遵义市赤水市东正街', cityCode: '520300', position: [28.59, 105.697] },
} satisfies Record<string, Place>

export interface SeatKind {
  id: string
  name: string
  /** Fen. */
  price: number
  /** Viewers that one ticket lets in. */
  people: number
  /** Tickets of each session. */
  stock: number
}

export interface Performance {
  id: string
  /** The merchant. */
  mchId: string
  name: string
  category: ShowCategory
  /**
   * The stem of the file names: the cover, the numbered photos and the films of a show are all
   * built from it.
   */
  picture: string
  place: Place
  /** Weekdays of the performances, 0 for Sunday, among so many days from today. */
  weekdays: readonly number[]
  /**
   * Both ends count, so [20, 22] covers three days. Only those that fall on one of the weekdays
   * are played.
   */
  days: readonly [first: number, last: number]
  /** Without sessions the tickets are good for the whole day. */
  sessions: readonly { beginTime: string; endTime: string }[]
  /**
   * Needs at least one kind that costs something: sample orders take the first, and the lowest
   * price is sought among those above zero, where an empty choice would give Infinity.
   */
  seats: SeatKind[]
  tags: string[]
  story: string
  /** Why nobody can buy now; "withdrawn" goods are gone for good. */
  closed?: 'soldOut' | 'notYet' | 'withdrawn'
}

/**
 * Prices are written in yuan here and become fen in `performances`. A ticket lets in one person
 * unless people says otherwise.
 */
type Seat = readonly [name: string, yuan: number, stock: number, people?: number]
/**
 * The order has to match the destructuring in `performances`. Tags and sessions are parted by
 * single spaces, so no tag may contain one; weekdays are one digit each.
 */
type Row = [
  id: string,
  name: string,
  category: ShowCategory,
  picture: string,
  place: keyof typeof places,
  weekdays: string,
  days: Performance['days'],
  sessions: string,
  seats: Seat[],
  tags: string,
  story: string,
  closed?: Performance['closed'],
]

/**
 * Each digit is a weekday, so this is the whole week, while 560 stands for Friday, Saturday and
 * Sunday.
 */
const daily = '0123456'
const kind = ShowCategory

/**
 * Evaluations depend on the ids as well: goods whose id ends in 4 have none.
 */
const rows: Row[] = [
  ['8001', '美丽西江 晚场演出', kind.TheatrePerformance, 'show-xijiang-dance', 'xijiang', daily, [0, 60], '17:00-18:00 20:00-21:30', [['普通席', 88, 300], ['前排席', 168, 40], ['家庭票（2大1小）', 228, 20, 3]], '苗族歌舞 亲子', '苗家飞歌开场，芦笙一响，台上台下一起跳。晚场有篝火，散场别急着走。'],
  ['8002', '侗族大歌 鼓楼专场', kind.TheatrePerformance, 'stage-dong-opera', 'zhaoxing', '560', [0, 90], '19:30-20:30', [['火塘边', 60, 80]], '非遗 无伴奏', '没有指挥，也没有伴奏。坐在鼓楼里听《蝉之歌》，夏天就到了。'],
  ['8003', '云顶草原音乐节', kind.MusicFestival, 'terraces-festival-night', 'meadow', daily, [20, 22], '', [['单日票', 280, 2000], ['双人单日票', 520, 300, 2], ['儿童免费票', 0, 300]], '户外 两个舞台', '三天，两个舞台，二十一支乐队。海拔一千七百米，晚上带件厚外套。'],
  ['8004', '南明河畔爵士夜', kind.Livehouse, 'stage-jazz-night', 'club', '56', [0, 30], '20:30-22:30', [['站票', 80, 0], ['卡座', 160, 0]], '现场音乐 含一杯饮料', '四个人，一架老钢琴。酒水另点，九点前进场有位置。', 'soldOut'],
  ['8005', '山那边 脱口秀专场', kind.LanguagePerformance, 'stage-talk-theatre', 'theatre', '6', [0, 45], '19:30-21:00 21:30-23:00', [['A区', 180, 60], ['B区', 120, 120]], '脱口秀 16岁以上', '三个贵州人讲普通话，讲到一半忍不住讲回贵阳话。'],
  ['8006', '月亮山歌 巡回演唱会', kind.VocalConcert, 'zhaoxing-moon-night', 'stadium', daily, [60, 61], '19:30-22:00', [['看台', 380, 8000], ['内场', 880, 1500]], '演唱会 需实名', '把外婆唱的山歌带进体育场。内场全程站立。', 'notYet'],
  ['8007', '高坡冰雪乐园', kind.AmusementPark, 'fanjing-snow-morning', 'meadow', daily, [0, 60], '', [['单人票', 68, 500], ['亲子票（1大1小）', 108, 200, 2]], '亲子 不限时', '戏雪、冰滑梯、雪地卡丁车。雪服和手套在入口租。'],
  ['8008', '秋收篝火晚会', kind.TheatrePerformance, 'miao-lantern-night', 'xijiang', daily, [0, 1], '20:00-21:00', [['入场票', 30, 100]], '季节限定', '稻子收完那几天才有。', 'withdrawn'],
]

/**
 * Row 8001 gets the merchant 8101 and the seats 80011 to 80013, the first for 88 * 100 = 8800 fen.
 * 17:00-18:00 is cut around its hyphen into 17:00:00 and 18:00:00. A row without sessions must not
 * reach `split`, which would make one session out of nothing. Seat ids follow the position, so a
 * new kind belongs at the end if the others are to keep theirs.
 */
export const performances: Performance[] = rows.map(
  ([id, name, category, picture, place, weekdays, days, sessions, seats, tags, story, closed]) => ({
    id,
    mchId: `81${id.slice(-2)}`,
    name,
    category,
    picture,
    place: places[place],
    weekdays: [...weekdays].map(Number),
    days,
    sessions: sessions ? sessions.split(' ').map((times) => ({ beginTime: `${times.slice(0, 5)}:00`, endTime: `${times.slice(6)}:00` })) : [],
    seats: seats.map(([seat, yuan, stock, people = 1], at) => ({ id: `${id}${at + 1}`, name: seat, price: yuan * 100, stock, people })),
    tags: tags.split(' '),
    story,
    closed,
  }),
)

export interface Venue {
  id: string
  /** Names its appointments. */
  reservationId: string
  name: string
  type: EnjoyProductTypeCode
  picture: string
  place: Place
  /**
   * Months from 1 to 12, both included: [3, 10] is March to October.
   */
  months: readonly [first: number, last: number]
  /**
   * Written with seconds. Pages show hours and minutes, while the sessions are laid out from the
   * full hour alone.
   */
  hours: readonly [from: string, to: string]
  /** Visitors of each session of two hours; nobody can reserve where there is none. */
  capacity: number
  tags: string[]
  story: string
  closed?: boolean
}

const { Museums, Exhibitions } = EnjoyProductTypeCode

/**
 * The reservationId is left out by type because it is derived below, so the two cannot drift
 * apart.
 */
const halls: Omit<Venue, 'reservationId'>[] = [
  { id: '8301', name: '贵州省博物馆 银饰特展', type: Museums, picture: 'museum-drum-morning', place: places.museum, months: [1, 12], hours: ['09:00:00', '17:00:00'], capacity: 200, tags: ['免费预约', '每日讲解'], story: '一顶银冠要打三个月。银饰厅在二楼，早上光线最好。' },
  { id: '8302', name: '赤水河盐运陈列馆', type: Museums, picture: 'museum-chishui-old-town', place: places.salt, months: [3, 10], hours: ['09:30:00', '16:30:00'], capacity: 0, tags: ['电话预约'], story: '川盐入黔走的就是这条河。馆不大，二十分钟看完。' },
  { id: '8303', name: '山色 当代水墨联展', type: Exhibitions, picture: 'gallery-fanjing-lake', place: places.gallery, months: [1, 12], hours: ['10:00:00', '18:00:00'], capacity: 60, tags: ['免费预约', '适合拍照'], story: '十二位画家画同一座山。三楼有临摹桌，纸笔免费。' },
  { id: '8304', name: '老照片里的贵阳', type: Exhibitions, picture: 'gallery-guiyang-ancient', place: places.gallery, months: [5, 5], hours: ['10:00:00', '18:00:00'], capacity: 60, tags: ['已闭展'], story: '一九三七年的大十字，和今天的同一个街角。', closed: true },
]

/**
 * 8301 becomes 98301, and the ids of its sessions continue that number with their position.
 */
export const venues: Venue[] = halls.map((venue) => ({ ...venue, reservationId: `9${venue.id}` }))

export interface Film {
  /** Also of the partner's site that sells the seats. */
  id: string
  name: string
  versions: string
  rating?: string
  cast: string
  genre: string
  /** A `MovieReleaseType`. */
  release: number
  /** Days from today. */
  releasedIn: number
}

/**
 * Parted by spaces, so no title may contain one. The position decides a film's id and everything
 * else about it, so a title put in the middle changes all that follow; new ones belong at the end.
 */
const titles =
  '大瀑布之下 芦笙响了 银匠的女儿 天眼 雾中索道 坝陵河上 最后一班绿皮车 辣椒先生 鼓楼灯火 深山信使 猫在青岩 喀斯特 月亮井 火塘夜话 云上小学 赤水 蓝靛 外婆的酸汤 第九座桥 追萤火的人 回声 蜡染日记'
/**
 * A comma parts the genres of one film; its poster shows only the first.
 */
const genres = ['剧情,家庭', '喜剧', '悬疑,犯罪', '动画', '纪录片']
const casts = ['杨阿妹,龙老三', '石小满,吴一凡', '韦青山', '潘月,罗平']
const versions = ['2D,IMAX', '2D', '3D,2D']

/** Every fourth one can only be booked ahead. */
export const films: Film[] = titles.split(' ').map((name, at) => {
  // The fourth title, at 3, is the first such film: id 8204, no rating, out in 5 + 3 = 8 days. The
  // fifth, at 4, is showing: rated 9.2 - 4 * 0.3 = 8.0 and out since 3 + 4 = 7 days. Ratings run
  // from 9.2 down to 7.4 and then start again.
  const isComing = at % 4 === 3
  return {
    id: String(8201 + at),
    name,
    versions: versions[at % versions.length]!,
    rating: isComing ? undefined : (9.2 - (at % 7) * 0.3).toFixed(1),
    cast: casts[at % casts.length]!,
    genre: genres[at % genres.length]!,
    release: isComing ? MovieReleaseType.Presell : MovieReleaseType.HotShow,
    releasedIn: isComing ? 5 + at : -3 - at,
  }
})

/**
 * Takes whatever a request sends: a number is compared as text, and a missing id finds nothing.
 */
export const findPerformance = (id: unknown) => performances.find((one) => one.id === String(id))
export const findVenue = (id: unknown) => venues.find((one) => one.id === String(id))
