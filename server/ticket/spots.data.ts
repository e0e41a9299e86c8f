/*
 * Turns a fixed table of scenic spots into the `spots` that the ticket and travel services read.
 * Each spot is written as a compact tuple, with hours, tags and points as plain strings, and one
 * map at load time splits these and lays optional extras on top. The helpers below the table work
 * on finished spots and derive reservation and merchant numbers from `scenicId`, so these stay in
 * step with it without being stored.
 */
import { ScenicReservationType } from '../../src/core/enums/scenic'

export interface Spot {
  scenicId: string
  name: string
  /** Key of `ScenicGrade`. */
  level: string
  city: string
  address: string
  position: readonly [latitude: number, longitude: number]
  /** Names the drawings of its pictures. */
  picture: string
  /**
   * A value of `ScenicReservationType`: Buy, unless the last column of the row says otherwise.
   */
  kind: number
  hours: readonly [from: string, to: string]
  /**
   * More than labels: 碧水 or 名山 among them sets the `ecologyFlag` of the spot's record.
   */
  tags: string[]
  /**
   * Their order counts. A point's id is its place here, from 1, so 水帘洞 is 1001-2, and the first
   * two points get a label.
   */
  points: string[]
  story: string
  /** Comes from the former platform. */
  isOld?: boolean
  /**
   * The `content` is HTML. A spot that has a notice also gets 29 generated older ones in
   * `noticesOf`.
   */
  notice?: { title: string; content: string }
}

/**
 * Columns in the order in which the map below takes them apart. Tags and points are split at
 * single spaces, so no name among them may contain a space, and a double space would yield an
 * empty entry.
 */
type Row = [
  scenicId: string,
  name: string,
  level: string,
  city: string,
  address: string,
  position: Spot['position'],
  picture: string,
  hours: string,
  tags: string,
  points: string,
  story: string,
  more?: Partial<Spot>,
]

/**
 * Goes into the last column of a row, where it overrides the default `Buy`.
 */
const free = { kind: ScenicReservationType.Free }
const reserve = { kind: ScenicReservationType.Reserve }

/**
 * New rows belong at the end. The places of the first eighteen decide the numbers of their charter
 * routes, so a row put in earlier would shift 5001 and those after it to other spots. Ids are text
 * because the longest have more digits than a JavaScript number holds exactly.
 */
const rows: Row[] = [
  ['1001', '黄果树瀑布', '05', '安顺市', '镇宁布依族苗族自治县黄果树镇', [25.992, 105.667], 'huangguoshu-falls', '07:30-18:00', '瀑布 亲子 含观光车', '大瀑布 水帘洞 天星桥 陡坡塘', '瀑布宽一百零一米，水声在停车场就听得见。沿栈道走进水帘洞，可以从背面看水落下来，记得带雨衣。', { notice: { title: '水帘洞早间保养，每日9:00开放', content: '<p>为保证安全，水帘洞每日<strong>7:30至9:00</strong>进行栈道保养，9:00起正常开放。其他景点不受影响。</p>' } }],
  ['1002', '西江千户苗寨', '04', '黔东南州', '雷山县西江镇南贵村', [26.494, 108.177], 'xijiang-miao-night', '00:00-23:59', '苗寨 夜景 两日有效', '观景台 风雨桥 鼓藏堂 嘎歌古巷', '上千栋吊脚楼顺着两面山坡铺开。傍晚先上观景台占个位置，天一黑，灯从河边一直亮到山顶。'],
  ['1003', '龙宫', '05', '安顺市', '西秀区龙宫镇', [26.089, 105.876], 'longgong-cave', '08:30-17:30', '溶洞 含船票', '一进龙宫 龙门飞瀑 漩塘 观音洞', '小木船从天池划进溶洞，船工熄了灯，只剩水滴的声音。洞里常年十六度，夏天也要带件外套。'],
  ['1004', '梵净山', '05', '铜仁市', '江口县太平镇梵净山村', [27.893, 108.687], 'fanjing-summit', '08:00-16:00', '名山 索道 需预约', '红云金顶 蘑菇石 承恩寺 万步云梯', '金顶从云里立起来，一线天只容一个人过。上午云海多，午后风大，登顶请按预约时段排队。'],
  ['1005', '荔波小七孔', '05', '黔南州', '荔波县驾欧乡', [25.27, 107.73], 'xiaoqikong-river', '08:00-17:00', '碧水 含观光车 亲子', '七孔古桥 拉雅瀑布 水上森林 卧龙潭', '七个桥孔映在水里正好是七个圆。水上森林要脱鞋走，水浅，孩子也能过。'],
  ['1006', '镇远古城', '05', '黔东南州', '镇远县㵲阳镇', [27.053, 108.43], 'zhenyuan-lantern-night', '00:00-23:59', '古城 夜游船', '祝圣桥 青龙洞 石屏山 四方井巷', '㵲阳河在城里拐了个太极弯。夜游船四十分钟，灯笼从两岸一直挂到祝圣桥。'],
  ['1007', '青岩古镇', '05', '贵阳市', '花溪区青岩镇', [26.331, 106.684], 'qingyan-ancient', '08:30-18:00', '古镇 地铁直达', '定广门 背街 状元府 万寿宫', '石板、石墙、石瓦，背街最安静。先吃一碗糕粑稀饭，再上城墙走一圈。'],
  ['1008', '织金洞', '05', '毕节市', '织金县官寨乡', [26.75, 105.86], 'zhijin-cave', '08:30-16:30', '溶洞 冬暖夏凉', '霸王盔 银雨树 广寒宫 灵霄殿', '银雨树长了十五万年，只有十七米高。全程步行两小时，台阶多，老人可以只走前半段。'],
  ['1009', '赤水大瀑布', '04', '遵义市', '赤水市两河口镇', [28.42, 105.99], 'chishui-falls', '08:00-17:30', '丹霞 瀑布', '大瀑布 蟠龙瀑布 奇兵古道 桫椤林', '七十六米的水从红色崖壁上直落下来，晴天下午三点前后有彩虹。'],
  ['1010', '万峰林', '04', '黔西南州', '兴义市下五屯街道', [25.02, 104.9], 'wanfenglin-blossom', '08:00-18:00', '峰林 花海 含观光车', '八卦田 将军峰 纳灰村 观峰道', '一月底油菜花先从纳灰村开起。坐观光车上山看八卦田，下来租辆单车在田里转。'],
  ['1011', '肇兴侗寨', '04', '黔东南州', '黎平县肇兴镇', [25.914, 109.17], 'zhaoxing-drum-tower', '00:00-23:59', '侗寨 大歌 两日有效', '仁团鼓楼 礼团花桥 信团鼓楼 堂安梯田', '五个房族，五座鼓楼。晚上老人在火塘边教歌，坐下听就好。'],
  ['1012', '乌蒙滑雪场', '04', '六盘水市', '盘州市乌蒙镇', [25.93, 104.49], 'wumeng-summit-snow', '09:30-17:00', '滑雪 含雪具', '初级道 中级道 戏雪乐园 观景缆车', '南方也能滑两小时。第一次来先在戏雪乐园练刹车，雪服另租。'],
  ['1013', '石阡古温泉', '04', '铜仁市', '石阡县汤山街道', [27.52, 108.22], 'shiqian-wenquan', '09:00-23:00', '温泉 儿童半价', '古泉池 露天花池 儿童池 石板浴', '四百年前就有人在这里砌池子。冬天泡在露天池里，雪落到水面就化了。'],
  ['1014', '息烽温泉', '04', '贵阳市', '息烽县温泉镇', [27.14, 106.86], 'xifeng-wenquan-night', '10:00-22:00', '温泉 含浴袍', '氡泉池 森林池 亲子池', '泉水五十三度，从石缝里涌出来。离贵阳一小时车程，下班过来也来得及。'],
  ['1015', '剑河温泉', '04', '黔东南州', '剑河县岑松镇', [26.72, 108.44], 'jianhe-wenquan-snow', '10:00-23:00', '温泉 苗寨', '硫磺泉 苗药池 瀑布池', '远远就闻到硫磺味。苗药池的方子是寨里老人配的，每次泡二十分钟最好。'],
  ['1016', '天河潭', '04', '贵阳市', '花溪区石板镇', [26.437, 106.577], 'tianhetan-lake', '09:00-21:30', '水洞 夜游', '天生桥 水洞 香草塘 九黎十八寨', '白天坐船进水洞，晚上看山谷里的灯光。离花溪公交站十分钟。'],
  ['1017', '贵州省博物馆', '04', '贵阳市', '观山湖区林城东路', [26.65, 106.64], 'museum-drum-morning', '09:00-17:00', '博物馆 免费预约', '多彩贵州 银饰厅 恐龙厅', '银饰厅最值得慢慢看，一顶银冠要打三个月。每天两场免费讲解，在大厅服务台集合。', reserve],
  ['1018', '甲秀楼', '03', '贵阳市', '南明区翠微巷', [26.572, 106.72], 'jiaxiu-river-night', '00:00-23:59', '地标 夜景', '浮玉桥 翠微园', '南明河中间的三层小楼，四百多年了。晚上八点亮灯，桥上看最好。', free],
  ['1019', '花溪公园', '00', '贵阳市', '花溪区民主路', [26.43, 106.67], 'huaxi-river-autumn', '07:00-22:00', '公园 散步', '黄金大道 放鹤洲 百步桥', '十一月黄金大道的梧桐叶最好看，早上人少。', { ...free, isOld: true }],
  ['1838399432625889281', '施秉云台山', '05', '黔东南州', '施秉县牛大场镇', [27.11, 108.11], 'yuntaishan-summit', '08:30-17:00', '喀斯特 徒步', '外营台 团仓道观 徒步谷', '白云岩的山峰一座一座独立着，步道修在半山腰，走一圈三小时。'],
  ['1916693956861370370', '紫云格凸河', '04', '安顺市', '紫云县格凸河镇', [25.72, 106.28], 'getuhe-cave-river', '08:30-17:00', '穿洞 攀岩', '燕子洞 大穿洞 苗厅 中洞', '下午四点，攀岩人徒手爬上百米崖壁，燕子也刚好回洞。'],
]

export const spots: Spot[] = rows.map(
  ([scenicId, name, level, city, address, position, picture, hours, tags, points, story, more]) => {
    // '07:30-18:00' becomes 07:30 and 18:00. Without a dash, `to` would be empty text.
    const [from = '', to = ''] = hours.split('-')
    // `more` is spread last so that its `kind` wins over `Buy`: 甲秀楼 ends up Free, while 黄果树瀑布
    // stays Buy and gains a notice. Where a row has no `more`, the spread adds nothing.
    return {
      scenicId,
      name,
      level,
      city,
      address,
      position,
      picture,
      kind: ScenicReservationType.Buy,
      hours: [from, to],
      tags: tags.split(' '),
      points: points.split(' '),
      story,
      ...more,
    }
  },
)

/**
 * Compares as text, so 1001 is found as a number too. The long ids have to arrive as strings,
 * since a number would have lost its last digits by then. An unknown id gives undefined, and the
 * caller decides whether that is an error.
 */
export const findSpot = (scenicId: unknown) => spots.find((spot) => spot.scenicId === String(scenicId))

/** Spots and their reservation records are numbered apart. */
export const reservationIdOf = ({ scenicId }: Pick<Spot, 'scenicId'>) => `9${scenicId}`

/** The company that runs a spot; it owns the tickets and sells them. */
export const merchantOf = ({ scenicId, name, city, address }: Spot) => ({
  mchId: `7${scenicId}`,
  subMchId: `71${scenicId}`,
  name: `${name}旅游服务有限公司`,
  address: `${city}${address}游客中心`,
  phones: ['0851-88001188', `0851-8800${scenicId.slice(-4)}`],
})
