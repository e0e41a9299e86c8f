/*
 * Makes the list of all guides once, at load, from two sources. Stories from the decorated pages
 * get their HTML from the texts here and their position from a matching spot. Every spot then adds
 * one guide for each entry in ways, with title and content built from the spot's own facts. Both
 * kinds share one shape, and much of what varies, such as ids, writers and likes, is computed from
 * list positions, so it stays the same between runs.
 */
import { allGoods } from '../decoration/goods'
import { stories, type Story } from '../decoration/stories'
import { areaTree } from '../lib/areas'
import { stored } from '../lib/stored'
import { spots, type Spot } from '../ticket/spots.data'

export interface StoryGuide extends Story {
  /** HTML; recommendations have none. */
  content: string
  /** Absent where the place is on no map. */
  position?: Spot['position']
  /**
   * Decides who may remove any comment below the guide.
   */
  authorId: string
}

const image = (name: string) => `<img src="${stored(`/strategy/${name}.jpg`)}" alt="">`
/**
 * Texts go in as HTML, unescaped, which lets a <strong> inside them work.
 */
const paragraphs = (...texts: string[]) => texts.map((text) => `<p>${text}</p>`).join('')

/** What the guides of the decorated pages tell; the first has everything that a text can hold. */
const texts: Record<string, string> = {
  9001:
    paragraphs(
      '雪停后的第二天最好：天晴，路也扫出来了。<strong>早上八点前到东门</strong>，先坐索道上到3600级，再往上爬。',
      '从索道站到蘑菇石要四十分钟，石阶上有冰，慢慢走。冰爪在索道站免费借，押金100元。',
    ) +
    image('fanjing-winter-morning') +
    '<h3>要不要爬8000级？</h3>' +
    paragraphs('下山走一段就够了。从回香坪往下，林子里全是雾凇，人也少。膝盖不好的原路坐索道。') +
    '<table><tr><th>时间</th><th>到哪</th></tr><tr><td>08:00</td><td>东门坐景区车</td></tr><tr><td>09:10</td><td>索道上站</td></tr><tr><td>10:00</td><td>蘑菇石、红云金顶</td></tr><tr><td>14:00</td><td>回到山门</td></tr></table>' +
    `<rich-text-goods-list item='${goodsOf('1004')}'></rich-text-goods-list>` +
    image('fanjing-summit-snow'),
  9002: paragraphs('天眼五公里内不能带手机和相机，门口有免费柜子，先跟孩子说好。', '天文体验馆下午四点后人少，讲解员会让孩子自己转望远镜。天黑以后到克度镇外的观星营地，没有月亮的晚上，银河从头顶一直铺到山后。') + image('tianyan-telescope-star'),
  9003: paragraphs('七点，肠旺面。脆哨要后放，一口面一口汤。', '八点半，往巷子里走两百米，糕粑稀饭用小铜锅现蒸，藕粉要趁热搅开。', '还吃得下，就在桥头买一个糯米饭团，边走边吃。') + image('noodle-changwang'),
  9005: paragraphs('带孩子选石阡：水温三十八度，有浅池。想看雪选剑河，露天池在半山。下班临时起意选息烽，离贵阳一小时。', '三处都要自带拖鞋，泳衣现场也能买。') + image('wenquan-snow-morning'),
  9006: paragraphs('大家都从东门往里走，你坐观光车先到卧龙潭，再顺着水往下走。上午十点前，水上森林常常只有你一个人。', '鞋要能下水。') + image('xiaoqikong-river'),
  9007: paragraphs('腊月二十六杀年猪，二十八打糍粑，三十晚上五座鼓楼一起点火。初三开始踩歌堂，客人也可以进圈，跟着前面的人走就行。', '长桌饭按人头给钱，一位六十，酒自己小心。') + image('zhaoxing-drum-lantern'),
  9009: paragraphs('酸汤要红白两种掺着煮。凯里人看三样：番茄自己发酵、鱼现杀、蘸水里有木姜子。', '五家都在老街和博南两条路上，晚上六点后要等位。') + image('suantang-fish'),
  9010: paragraphs('纳灰村朝南的田先开，一月二十号前后就黄了一片。机位在观峰道三号台，下午四点光从左边来。') + image('wanfenglin-blossom'),
  9011: paragraphs('二十点那班，两岸灯笼全亮，岸上的人也还没散。买票时说坐右边，去程正对青龙洞。') + image('zhenyuan-river-lantern'),
  9013: paragraphs('第一天看大瀑布，下午三点前后有彩虹。第二天早上进竹海，走到观海楼折回来。', '中午在复兴古镇吃一碗豆花面再回家。') + image('chishui-falls'),
  9014: paragraphs('作坊在老街尽头，师傅先教画蜡，再下染缸。颜色要浸三遍，中间正好去吃饭。', '做好的方巾别马上洗，回家用清水漂一次。') + image('batik-craft'),
}

/**
 * Must stay a function declaration: texts calls it further up while the module loads, and a const
 * would not be ready yet. The JSON goes into an attribute in single quotes, so its double quotes
 * need no escaping.
 */
function goodsOf(spotId: string) {
  const goods = allGoods.filter(({ spuId }) => spuId === spotId).map(({ goodsName, coverUrl, spuId, bizType, extInfo }) => ({ goodsName, coverUrl, spuId, bizType, extInfo, reason: '门票提前一天买' }))
  return JSON.stringify(goods)
}

/**
 * An address reads city·place. The place may stand anywhere in a spot's name, or at the start of
 * its address; the first spot that fits wins.
 */
const spotOf = ({ address }: Story) => {
  const [, place = ''] = address.split('·')
  return spots.find((spot) => spot.name.includes(place) || spot.address.startsWith(place))
}

/**
 * A story without a text of its own gets empty content. Authors are numbered by the story's place
 * in the list.
 */
const told = stories.map((story, at): StoryGuide => ({ ...story, content: texts[story.id] ?? '', position: spotOf(story)?.position, authorId: `author-${at}` }))

/**
 * A spot can have several topics or none: the tags 瀑布 and 亲子 give family and drive. The keys must
 * match the topic ids that the search filters by.
 */
const topicsOf = ({ tags }: Spot) =>
  Object.entries({ winter: /温泉|滑雪|溶洞/, family: /亲子|儿童|公园|博物馆/, 'old-towns': /寨|古镇|古城/, drive: /瀑布|峰林|丹霞/ }).flatMap(([topic, words]) =>
    words.test(tags.join()) ? [topic] : [],
  )

/** Each spot has two guides and a recommendation. */
const ways: { type: Story['type']; title: (spot: Spot) => string; content: (spot: Spot) => string }[] = [
  {
    type: 'strategy',
    title: ({ name, points }) => `${name}半天走法：先去${points[0]}`,
    // Every other point has a picture, beginning with the first: picture-0, picture-2 and so on.
    content: ({ story, points, picture }) => paragraphs(story) + points.map((point, at) => `<h3>${at + 1}. ${point}</h3>${at % 2 ? '' : image(`${picture}-${at}`)}`).join(''),
  },
  {
    type: 'strategy',
    title: ({ name }) => `第一次去${name}，这几件事先知道`,
    content: ({ story, hours: [from, to], tags, picture }) => image(picture) + paragraphs(`开放时间 ${from}—${to}，关门前一小时停止入园。`, story, `适合：${tags.join('、')}。`),
  },
  { type: 'plantGrass', title: ({ name, points }) => `${name}拍照，${points[1] ?? points[0]}最出片`, content: () => '' },
]

const writers = ['周末去哪儿', '黔行记', '小鹿走天下', '爸爸请假了', '拍山的人']
const prefectures = areaTree[0]?.child ?? []

/**
 * The same user id as the writer of the third sample comment, so this member owns comments as well
 * as a guide.
 */
const member = { userId: '2013800000001', nickName: '山里的秀英' }
/** She wrote this one herself. */
const ownGuide = '9103'

const fromSpots = spots.flatMap((spot, at) =>
  ways.map(({ type, title, content }, way): StoryGuide => {
    // With three ways, the second spot (at 1) has 9103 to 9105. Reordering the spots or adding a
    // way renumbers the guides, and ownGuide would then point to another one.
    const id = String(9100 + at * ways.length + way)
    const regionCode = prefectures.find(({ name }) => name === spot.city)?.code ?? ''
    // One of a spot's three pictures is tall, since at + way hits a multiple of 3 once. Guide 9103
    // has 9103 * 37 % 900 = 211 likes. The writer depends on the spot alone, so its guides share
    // one, except for ownGuide.
    return {
      id,
      type,
      name: title(spot),
      imageUrl: stored(`/strategy/${spot.picture}-${way}${(at + way) % 3 === 0 ? '-tall' : ''}.jpg`),
      address: `${spot.city.slice(0, -1)}·${spot.name}`,
      likeStr: String((Number(id) * 37) % 900),
      userInfo: { avatar: stored(`/avatar/${id}.jpg`), nickName: id === ownGuide ? member.nickName : (writers[at % writers.length] ?? '') },
      userBehavior: { isCollect: false, isLike: false },
      regionCode,
      topics: topicsOf(spot),
      content: content(spot),
      position: spot.position,
      authorId: id === ownGuide ? member.userId : `writer-${at % writers.length}`,
    }
  }),
)

/**
 * Stories come first, and so lead every unsorted list.
 */
export const guides = [...told, ...fromSpots]
