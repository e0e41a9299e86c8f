/*
 * A table of travel notes is turned once, at load, into full story records. Two small functions
 * then translate a story's type into the numbering of other services. Id, avatar, type and picture
 * height come from a row's position, so a row put in the middle changes them for those after it;
 * add new ones at the end.
 */
import { BusinessType } from '../../src/core/enums/business-type'
import { ContentType } from '../../src/core/enums/content'
import { stored } from '../lib/stored'

/** A travel note in a waterfall. "plantGrass" are short recommendations of users. */
export interface Story {
  /**
   * Counts up from 9001 in the order of the rows, as a string.
   */
  id: string
  type: 'strategy' | 'plantGrass'
  name: string
  imageUrl: string
  address: string
  /**
   * Text ready for display, such as '1.2万' or '764', so it cannot be sorted or added up as a
   * number.
   */
  likeStr: string
  userInfo: { avatar: string; nickName: string }
  /**
   * Both start as false. The records are built once and shared, so a change made in place would be
   * seen by every reader.
   */
  userBehavior: { isCollect: boolean; isLike: boolean }
  /**
   * Names the wider region and not the place in the address: 平塘 and 荔波 both have 522700.
   */
  regionCode: string
  topics: string[]
}

/**
 * Seven strings in a fixed order, so two swapped places still compile. The last holds one or more
 * topics parted by single spaces: 'winter old-towns' puts a story under both.
 */
type Row = [name: string, picture: string, place: string, regionCode: string, author: string, likes: string, topics: string]

const rows: Row[] = [
  ['梵净山雪后路线：先坐索道，再爬8000级', 'fanjing-summit-snow', '铜仁·梵净山', '520600', '山里的阿远', '1.2万', 'winter'],
  ['带娃去看天眼，晚上真的能看到银河', 'tianyan-telescope-star', '黔南·平塘', '522700', '小满妈妈', '8632', 'family'],
  ['贵阳早餐地图：从肠旺面吃到糕粑稀饭', 'noodle-changwang', '贵阳·南明', '520100', '老贵阳张三', '2.3万', 'food'],
  ['西江住哪一侧？看夜景选东岸', 'xijiang-miao-lantern-night', '黔东南·西江', '522600', '慢慢走', '5104', 'old-towns'],
  ['三处温泉怎么选：一张表说清楚', 'wenquan-snow-morning', '铜仁·石阡', '520600', '泡汤爱好者', '9999', 'winter'],
  ['小七孔倒着走，人少一半', 'xiaoqikong-river', '黔南·荔波', '522700', '阿沐', '1.6万', 'family'],
  ['侗寨过年七天：杀年猪、吃长桌、踩歌堂', 'zhaoxing-drum-lantern', '黔东南·肇兴', '522600', '吴家小妹', '3217', 'winter old-towns'],
  ['开车看四座大桥，坝陵河可以走上去', 'balinghe-bridge-road', '安顺·关岭', '520400', '老陈自驾', '2086', 'drive'],
  ['酸汤鱼去哪吃？凯里人只去这五家', 'suantang-fish', '黔东南·凯里', '522600', '酸酸的', '1.1万', 'food winter'],
  ['万峰林一月就有油菜花，附机位', 'wanfenglin-blossom', '黔西南·兴义', '522300', '镜头里的春天', '764', 'drive'],
  ['镇远夜游船：20:00那班灯最全', 'zhenyuan-river-lantern', '黔东南·镇远', '522600', '江边客栈老板', '1845', 'old-towns'],
  ['织金洞走两小时，穿一件外套就够', 'zhijin-cave', '毕节·织金', '520500', '地理老师周周', '932', 'family winter'],
  ['赤水两天一夜，看瀑布也逛竹海', 'chishui-falls', '遵义·赤水', '520300', '周末出发', '1203', 'drive'],
  ['丹寨学蜡染，半天带走一块方巾', 'batik-craft', '黔东南·丹寨', '522600', '手作日记', '688', 'family'],
]

/**
 * Every fourth row is a recommendation and every third picture, from the first on, is a tall one.
 * The fourth row, index 3, is both: id 9004, plantGrass, avatar 4 and a picture ending in
 * -tall.jpg, a file that must exist. Moving a row can therefore ask for another picture file.
 */
export const stories: Story[] = rows.map(([name, picture, address, regionCode, author, likeStr, topics], index) => ({
  id: String(9001 + index),
  type: index % 4 === 3 ? 'plantGrass' : 'strategy',
  name,
  // Pictures of different heights make the columns move apart.
  imageUrl: stored(`/strategy/${picture}${index % 3 === 0 ? '-tall' : ''}.jpg`),
  address,
  likeStr,
  userInfo: { avatar: stored(`/avatar/${index + 1}.jpg`), nickName: author },
  userBehavior: { isCollect: false, isLike: false },
  regionCode,
  topics: topics.split(' '),
}))

/**
 * Anything but strategy counts as a recommendation, so a third type would need a case here and in
 * contentTypeOf.
 */
export const businessTypeOf = ({ type }: Story) => (type === 'strategy' ? BusinessType.Strategy : BusinessType.Recommend)

/** The services of content and shows have names of their own for the two. */
export const contentTypeOf = ({ type }: Story) => (type === 'strategy' ? ContentType.strategy : ContentType.recommend)
