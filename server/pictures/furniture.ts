/*
 * Finds the picture for those of the app's images that are more than an icon. The table pairs
 * patterns with a size and a scene, and the first row that fits the words of a path wins, so
 * narrow patterns stand above broad ones such as the background row at the end. Empty states are
 * recognised before the table is asked and get a glyph chosen from the path. The small makers at
 * the top only fill in sizes and default colours; nothing is drawn until a scene is called with a
 * frame.
 */
import type { Scene } from './frame'
import { centreButton, logo, roundButton } from './icons'
import { glyphFor, glyphs } from './icons/names'
import { spot } from './icons/spot'
import { theme } from './palette'
import {
  badge,
  blankTicket,
  certificate,
  couponArt,
  deadCode,
  deepGround,
  guideStep,
  heading,
  invitation,
  paleGround,
  panel,
  placeholder,
  seal,
  spoiled,
} from './scenes/paper'
import { mascot, nobody, portraitFrame } from './scenes/people'
import { routeMap } from './scenes/travel'

/**
 * One entry of the table. The scene is a function of the frame, so the same entry can be drawn at
 * other sizes than its natural one.
 */
export interface Furniture {
  /** Natural size, in design units. */
  size: readonly [number, number]
  scene: Scene
  /** Follows the shape of the box that it fills. */
  stretch?: boolean
}

/**
 * Grey unless a row says otherwise: settled states such as 已使用 pass no colour, while 审核中 brings
 * orange and 审核驳回 red.
 */
const stamped = (words: string, colour: string = theme.grey): Furniture => ({ size: [160, 160], scene: seal(words, colour) })
/**
 * Words come first here but last in badge. Width is the last parameter, so a row that wants
 * another width has to name both colours too, as 已到账 does for its 104.
 */
const sign = (words: string, from: string = theme.primary, to = '#3cc795', width = 120): Furniture => ({
  size: [width, 40],
  scene: badge(from, to, words),
})
/**
 * The width grows with the text, 44 units a character: 更多 is 88 wide, and 一卡在手 畅游贵州 with its space
 * is 396.
 */
const title = (words: string, colour: string = theme.ink): Furniture => ({ size: [words.length * 44, 56], scene: heading(words, colour) })
const sample = (words: string): Furniture => ({ size: [750, 500], scene: certificate(words) })
/**
 * A row chooses only scene and height, such as 1129 for the poster or 560 for the last row; the
 * width of 750 and the stretching are the same for all grounds.
 */
const ground = (scene: Scene, height: number): Furniture => ({ size: [750, height], scene, stretch: true })

/**
 * The position is the meaning: the seal at index i answers to "wallet status" with the number i +
 * 1, so the repeated words must stay in place. The first eight are drawn in the primary colour,
 * the last four in grey; number 9 is 已入园 in grey.
 */
const walletSeals = ['待使用', '待出票', '待出票', '待退款', '退款中', '待入园', '待使用', '待评价', '已入园', '已过期', '已结束', '已完成']

/**
 * Each row becomes a pattern that looks for its words after "example", in this order. Longer names
 * must stand above the shorter ones they contain: with "police" first, "example retired police"
 * would show 人民警察证 instead of 退休警官证. The same holds for "officer family" and "disabled soldier".
 */
const samples: [string, string][] = [
  ['idcard|id card', '居民身份证'],
  ['student', '学生证'],
  ['teacher', '教师资格证'],
  ['technology', '专业技术资格证'],
  ['pharmacist', '药师资格证'],
  ['doctor', '医师资格证'],
  ['nurse', '护士执业证'],
  ['retired police', '退休警官证'],
  ['police', '人民警察证'],
  ['officer family', '军属证'],
  ['officer', '军官证'],
  ['firefighter', '消防救援证'],
  ['disabled soldier', '残疾军人证'],
  ['disabled', '残疾人证'],
  ['reporter', '记者证'],
  ['guide', '导游证'],
  ['business license', '营业执照'],
  ['three certificates', '优待证'],
  ['', '证件'],
]

/** The app's own pictures that are more than an icon, by the words of their path. */
const furniture: [RegExp, Furniture][] = [
  [/tabbar reservation/, { size: [128, 128], scene: centreButton(glyphs.ticket) }],
  [/destination guild/, { size: [128, 128], scene: centreButton(glyphs.location) }],
  [/trekla poster bg/, ground(paleGround, 1129)],
  [/(^| )logo(2x)?$/, { size: [200, 200], scene: logo }],
  ...walletSeals.map((words, i): [RegExp, Furniture] => [
    new RegExp(`wallet status ${i + 1}$`),
    stamped(words, i < 8 ? theme.primary : theme.grey),
  ]),
  [/qr code used/, { size: [360, 360], scene: deadCode('已使用') }],
  [/qr code invalid/, { size: [360, 360], scene: deadCode('已失效') }],
  [/qr ?code$/, { size: [360, 360], scene: deadCode() }],
  [/coupon used|wallet used/, stamped('已使用')],
  [/coupon void|status invalid/, stamped('已失效')],
  [/coupon overdue/, stamped('已过期')],
  [/coupon error/, stamped('未到账')],
  [/consumer coupon has/, sign('已到账', theme.primary, '#3cc795', 104)],
  [/consumer coupon ing/, sign('发放中', theme.orange, '#ffac4d', 104)],
  [/seal finished/, stamped('已完成')],
  [/ic audit in$/, stamped('审核中', theme.orange)],
  [/ic audit success/, stamped('审核通过', theme.primary)],
  [/ic audit return/, stamped('审核驳回', theme.red)],
  [/ic expire/, stamped('已作废')],
  [/common components avatar$/, { size: [600, 720], scene: portraitFrame }],
  [/default avatar|common avatar|member bg$|icon head$/, { size: [160, 160], scene: nobody }],
  [/tlo mm|robot|mc trekla/, { size: [300, 300], scene: mascot }],
  [/cer (teacher|student|doctor) \d+$/, { size: [750, 750], scene: guideStep }],
  ...samples.map(([words, name]): [RegExp, Furniture] => [new RegExp(`example .*(${words})`), sample(name)]),
  [/cer ex right/, sample('居民身份证')],
  [/cer ex error1/, { size: [750, 500], scene: spoiled('cut') }],
  [/cer ex error2/, { size: [750, 500], scene: spoiled('onScreen') }],
  [/cer ex error3/, { size: [750, 500], scene: spoiled('glaring') }],
  [/driving license/, sample('机动车行驶证')],
  [
    /placeh?olding|placeholder|image empty|default (img|image|cover|county|state|cert|shop icon)|(cover|image|detail|charter|manager) default|default cover/,
    { size: [400, 300], scene: placeholder },
  ],
  [/self support/, sign('自营', theme.red, '#ff7a5c', 80)],
  [/ticket wzmp/, sign('活动', theme.orange, '#ffac4d', 80)],
  [/ticket zdmp/, sign('特惠', theme.red, '#ff7a5c', 80)],
  [/ticket yh$/, sign('优惠', theme.red, '#ff7a5c', 80)],
  [/ticket free$/, sign('免费', theme.primary, '#3cc795', 80)],
  [/xczs text/, title('行程助手', '#ffffff')],
  [/pay success icon title/, title('♡', theme.primary)],
  [/more text/, title('更多', theme.primary)],
  [/medal bg (left|right)/, title('✦ ✦', theme.gold)],
  [/invite trigger/, sign('邀请好友', theme.orange, theme.gold, 200)],
  [/social m card/, sample('社会保障卡')],
  [/social slogan/, title('一卡在手 畅游贵州', theme.deep)],
  [/swiper count/, { size: [88, 40], scene: badge('#1f2329', '#1f2329'), stretch: true }],
  [
    /label bg|bg tag|tag left|label yxms|commity flag|icon num bg|count text bg|search extra tip|food public images tag/,
    { size: [140, 44], scene: panel(theme.deep, '#12906c'), stretch: true },
  ],
  [/wallet item/, { size: [702, 260], scene: blankTicket, stretch: true }],
  [/tabs? (bg|left|right)$/, { size: [702, 96], scene: panel('#ffffff', '#ffffff'), stretch: true }],
  [
    /goods bg|card driver|bg id card|extra bg|bg refund|bg location|social bg card|self bg|listright/,
    { size: [702, 260], scene: panel('#ddf4ea', '#f7fcfa'), stretch: true },
  ],
  [/ticket wallet in progress$/, stamped('进行中', theme.orange)],
  [/ticket wallet aborted$/, stamped('已中止', theme.red)],
  [/ticket wallet ended$/, stamped('已结束')],
  [/wallet rule img$/, { size: [112, 112], scene: roundButton(glyphs.paper) }],
  [/images top$/, { size: [96, 96], scene: roundButton(glyphs.top) }],
  [/home voice( staic)?$/, { size: [200, 200], scene: roundButton(glyphs.mic) }],
  // Boards write the place on the first of them.
  ...['', '2', '3', '4', '5'].map((place): [RegExp, Furniture] => [
    new RegExp(`images top ${place || 1}$`),
    { size: [48, 48], scene: badge(theme.orange, theme.gold, place) },
  ]),
  ...['1', '2', '3'].map((place): [RegExp, Furniture] => [new RegExp(`trekla number ${place}$`), { size: [64, 64], scene: badge(theme.orange, theme.gold, place) }]),
  [/icon rank1$/, { size: [48, 48], scene: badge(theme.orange, theme.gold) }],
  [/icon rank2$/, { size: [48, 48], scene: badge('#8296ab', '#a3b4c6') }],
  [/icon rank3$/, { size: [48, 48], scene: badge('#b9763f', '#d0905c') }],
  [/icon rank(4| grey)/, { size: [48, 48], scene: badge('#b4bcc4', '#c9d0d6') }],
  [/bg invoice/, { size: [200, 200], scene: spot(glyphs.invoice) }],
  [/app upgrade/, { size: [560, 300], scene: deepGround }],
  [/invitation code bg/, { size: [702, 886], scene: invitation, stretch: true }],
  [
    /(ticket wallet top|rank top|route bg|movie order|taxi bg|client bg|poster bg|invite entry|free walker|member gift)/,
    ground(deepGround, 700),
  ],
  [/trekla img share$/, { size: [654, 723], scene: routeMap }],
  [/(?<!project )progress|img share|custom map|shop poster/, { size: [750, 422], scene: routeMap }],
  [
    /ticket wallet banner|certificate v2 banner|merch bg|certificate policy|policy detail/,
    { size: [702, 300], scene: couponArt },
  ],
  [/\bbg\b|background|backdrop|\bbg(?=[a-z])/, ground(paleGround, 560)],
]

/**
 * Tested before the table, so a name that fits here never reaches a row there. "image empty" is
 * spared by the lookbehind and goes on to the placeholder row; "invalid" counts only together with
 * "goods", which leaves "status invalid" to its seal.
 */
const nothing = /(?<!image )empty|\bnone\b|no data|no message|sold out|invalid goods|not edit|no network|network error|not found|offline/

/** An empty state shows what is missing. */
function emptyState(path: string, words: string): Furniture {
  const general = /sound|common|icon empty default|like empty$|sold out/.test(words)
  // Network trouble wins over the general names, which get hills. For the rest the filler words
  // are taken out of the path before the glyph is looked up, so patterns tied to the end of a name
  // can fit. "/order/empty.png" keeps no file name at all, and the folder then gives the order
  // glyph.
  const glyph = /network|offline/.test(words)
    ? glyphs.wifi
    : general
      ? glyphs.hills
      : glyphFor(path.replace(/empty|default|none|no[-_]/gi, ''))
  // Trouble and things no longer to be had take the reddish colour, plain emptiness the primary
  // one.
  return { size: [360, 300], scene: spot(glyph, /network|offline|sold out|invalid|not edit/.test(words) ? '#e8857a' : theme.primary) }
}

/**
 * The words decide which picture it is; the path serves only to choose the glyph of an empty
 * state. The answer is undefined when no row fits, so a caller must be ready for that.
 */
export const furnitureFor = (path: string, words: string) =>
  nothing.test(words) ? emptyState(path, words) : furniture.find(([known]) => known.test(words))?.[1]
