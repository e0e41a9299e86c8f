/*
 * Tables that tie words in a path to scenes and to light. The patterns have no flag for case, so
 * Latin words match only in lower case. Row order settles overlaps: "hotel room" meets the room
 * row before the hotel row and gives a guest room, while "rice terrace" is kept out of the rice
 * row by its lookahead and goes on to the terraces. The light map is keyed by the scene function
 * itself, so a lookup needs the very same function. Repeated moods act as weights under an even
 * pick: night is 1 of the 11 entries in the general list, noon 2.
 */
import type { Scene } from './frame'
import type { Mood } from './palette'
import { blossomField, gingko, teaGarden, terraces } from './scenes/fields'
import { guestRoom, stage } from './scenes/indoors'
import { couponArt } from './scenes/paper'
import { portrait } from './scenes/people'
import { dish } from './scenes/table'
import { flight, railway, roadTrip, routeMap, souvenirs } from './scenes/travel'
import { coveredBridge, hillVillage, inn, towerVillage } from './scenes/village'
import { curtainFall, lake, river, tallFall } from './scenes/water'
import { canyonBridge, cave, hotSpring, summit, telescope } from './scenes/wonders'

/**
 * Outdoor views that stand for no particular product, so dishes, rooms, people and maps are
 * absent. The entries are the scene functions themselves, not finished pictures; a frame is needed
 * to draw one. Every one of them can also be reached by a word in the table below. Seven have
 * their own row in the light map: both waterfalls, the hill village, the tea garden, the blossom
 * field, the ginkgo and the telescope. A scene added here without such a row counts as one that
 * suits any light. Code that picks by position would give other pictures once entries are moved or
 * added.
 */
export const landscapes: readonly Scene[] = [
  lake,
  terraces,
  curtainFall,
  hillVillage,
  river,
  towerVillage,
  canyonBridge,
  teaGarden,
  coveredBridge,
  tallFall,
  blossomField,
  cave,
  gingko,
  telescope,
  summit,
]

/** What a path can ask for. The first row that knows one of its words wins. */
export const subjects: [RegExp, readonly Scene[]][] = [
  [/avatar|portrait|\bhead\b|people|person|driver|guide(?! line)|头像|人物/, [portrait]],
  [/sour|fish|suantang|酸汤|鱼/, [dish('sourFish')]],
  [/noodle|rice ?noodle|\bfen\b|changwang|粉|面条|肠旺/, [dish('noodles')]],
  [/hot ?pot|huoguo|火锅/, [dish('hotpot')]],
  [/sticky|nuomi|rice(?! terr)|糯米|米饭/, [dish('rice')]],
  [/dessert|sweet|cake|snack|ice ?jelly|甜|冰粉|糕/, [dish('sweet')]],
  [/tea ?cup|tea ?soup|\bdrink|茶汤|奶茶/, [dish('tea')]],
  [/chicken|pork|bacon|vegetable|鸡|腊肉|菜/, [dish('greens')]],
  [/food|dish|restaurant|meal|breakfast|cuisine|meishi|美食|餐|小吃/, [dish()]],
  [/coupon|voucher|discount|benefit|policy|优惠|券|票根|linkage/, [couponArt]],
  [/room|bed\b|suite|客房|房/, [guestRoom]],
  [/hotel|homestay|\binn\b|lodge|酒店|民宿/, [inn, guestRoom]],
  [/show|stage|performance|dance|theat|concert|opera|movie|film|演出|舞|剧|电影/, [stage]],
  [/telescope|\bfast\b|sky ?eye|tianyan|star|天眼|星/, [telescope]],
  [/cave|karst hall|zhijin|longgong|洞|龙宫/, [cave]],
  [/spring ?bath|hot ?spring|wenquan|温泉/, [hotSpring]],
  [/huangguoshu|黄果树|wide ?fall/, [curtainFall]],
  [/chishui|赤水/, [tallFall]],
  [/waterfall|\bfalls?\b|pubu|瀑/, [curtainFall, tallFall]],
  [/wind ?rain|covered ?bridge|fengyu|风雨桥|花桥/, [coveredBridge]],
  [/drum|dong\b|zhaoxing|肇兴|鼓楼|侗/, [towerVillage]],
  [/canyon|gorge|bridge|balinghe|大桥|峡谷|桥/, [canyonBridge]],
  [/terrace|jiabang|titian|梯田|加榜/, [terraces]],
  [/village|miao|xijiang|lantern|old ?town|ancient|zhenyuan|qingyan|西江|苗|古镇|寨|灯/, [hillVillage]],
  [/rapeseed|blossom|flower|油菜|花/, [blossomField]],
  [/gingko|ginkgo|银杏|妥乐/, [gingko]],
  [/\btea\b|meitan|茶/, [teaGarden]],
  [/river|wuyang|xiaoqikong|小七孔|河|江/, [river]],
  [/lake|reservoir|boat|湖|船/, [lake]],
  [/shop|goods|gift|souvenir|craft|batik|silver|product|mall|特产|商品|蜡染|银饰/, [souvenirs]],
  [/\bmap\b|route|itinerary|journey|路线|行程|地图/, [routeMap]],
  [/\bcars?\b|charter|taxi|rent|self ?drive|road|自驾|租车|包车/, [roadTrip]],
  [/train|\brail|高铁|火车/, [railway]],
  [/plane|flight|airport|\bfly\b|飞机|航/, [flight]],
  [/fanjing|summit|梵净/, [summit]],
  [/mountain|\bhills?\b|peak|wanfenglin|山|峰林/, [lake, river, summit]],
]

/** Season and time of day that a path names. */
export const moods: [RegExp, readonly Mood[]][] = [
  [/night|lantern|夜|灯/, ['night', 'dusk']],
  [/telescope|sky ?eye|tianyan|star|天眼|星/, ['night']],
  [/sunset|晚霞|夕/, ['sunset']],
  [/dusk|黄昏/, ['dusk']],
  [/morning|sunrise|dawn|晨|日出/, ['morning']],
  [/spring(?! ?bath)|rapeseed|blossom|flower|春|油菜|花/, ['spring']],
  [/summer|夏/, ['noon']],
  [/autumn|gingko|ginkgo|秋|银杏/, ['autumn']],
  [/winter|snow|冬|雪/, ['winter']],
]

/** Light that flatters a scene; the others look well in any. */
export const light = new Map<Scene, readonly Mood[]>([
  [telescope, ['night', 'night', 'dusk', 'noon']],
  [hillVillage, ['dusk', 'night', 'noon', 'sunset', 'morning']],
  [gingko, ['autumn', 'noon']],
  [blossomField, ['spring', 'noon']],
  [teaGarden, ['spring', 'noon', 'morning']],
  [roadTrip, ['noon', 'spring', 'sunset', 'autumn']],
  [curtainFall, ['noon', 'morning', 'spring', 'sunset']],
  [tallFall, ['noon', 'morning', 'spring', 'autumn']],
  [inn, ['dusk', 'noon', 'night', 'morning', 'autumn']],
  [guestRoom, ['noon', 'morning', 'sunset', 'spring', 'dusk']],
])
/** Daylight comes more often than night. */
export const anyLight: readonly Mood[] = [
  'morning',
  'noon',
  'noon',
  'spring',
  'spring',
  'morning',
  'autumn',
  'sunset',
  'dusk',
  'night',
  'winter',
]
