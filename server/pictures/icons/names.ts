/*
 * Chooses a glyph for a picture from the words of its path. wordsOf breaks the path into
 * lower-case words, and ordered tables of patterns are asked about them: first the exceptions with
 * the whole path, then the general names with the file name alone, then the same names with the
 * folders included. What still fits nothing gets the spark. Since the first fitting row wins, the
 * place of a row matters as much as its pattern. Underscores must become spaces first, because a
 * regular expression counts them as part of a word and the word bounds would not fit.
 */
import { affairs } from './affairs'
import type { Glyph } from './glyph'
import { places } from './places'
import { signs } from './signs'

/**
 * When two of the sets share a name, the later one wins: signs over affairs, affairs over places.
 * satisfies checks each drawing against Glyph yet keeps the exact names, which GlyphName is made
 * from.
 */
export const glyphs = { ...places, ...affairs, ...signs } satisfies Record<string, Glyph>

/**
 * Limits the first column of both tables to names that have a drawing, so a misspelt or removed
 * glyph shows up when types are checked.
 */
type GlyphName = keyof typeof glyphs

/** The first row that knows a word of the name wins: narrow words stand above wide ones. */
const names: [GlyphName, RegExp][] = [
  ['lock', /privacy protocol/],
  ['paper', /user protocol/],
  ['pause', /strategy play$/],
  ['play', /strategy pause$/],
  ['checkRound', /sign tip/],
  ['calendar', /step1$/],
  ['location', /step2$/],
  ['heart', /step3$/],
  ['clock', /audit in$|lock time|\bclock/],
  ['warning', /audit return|mete/],
  ['service', /customer service/],
  ['coin', /^point icon/],
  ['gift', /gift|benefit/],
  ['closedEye', /close eye|eye close/],
  ['eye', /eye/],
  ['solidDown', /down solid|triangle/],
  ['top', /food public images top$|back top|to top/],
  ['up', /up arrow|top arrow|arrow up|mark up/],
  ['down', /down/],
  ['left', /arrow l$|arrow left|title back|return(?! )/],
  ['question', /\bask\b|question(?! arrow)|\btips?\b|diasbled|suggestion$/],
  ['right', /arrow|next|\bgo\b|^icon (right|blue)$/],
  ['closeRound', /close circle|pop close|upload delete|wrong|\bfail|error|ex error/],
  ['ring', /unchecked|normal|nomal|(?<!icom )check box|choice not|icon check 1|^icon (gray|red|yellow)$/],
  [
    'checkRound',
    /succ?ess|icom check box|cer right|ex right|step done|has bind|check (on|grey)|radio on|^checked|choice|^(icon )?select( icon)?$|icon (active|gou|check)$|icon check 2|circle check|student g$/,
  ],
  ['close', /close|cloce|clean|clear/],
  ['trash', /delete|\bdel\b/],
  ['plus', /\badd\b/],
  ['edit', /edit|nick|appeal/],
  ['filter', /filtrate|filter/],
  ['sort', /sort/],
  ['refresh', /^loading$|refresh|transfer|exchange/],
  ['navigate', /\bnav\b|navigation|daphang|distance/],
  ['wallet', /wallet|piaogen/],
  ['halfStar', /half star/],
  ['face', /\bgood$|good unselected|status free/],
  ['flatFace', /medium|status crowd/],
  ['sadFace', /negative|status full/],
  ['review', /evaluate|comment|review|pingjia/],
  ['star', /\bstars?\b|level|shoucang|collect/],
  ['heart', /like|heart|fav\b|favou?rite/],
  ['thumb', /\bdz\b|thumb|recommend/],
  ['home', /home|index|owner/],
  ['refund', /refund|after sale|tkms|ytjt|ktts|gqkt/],
  ['pay', /await pay|payment|\bpay\b|consumer|fysm|purchase/],
  ['use', /icon use$|to use|await use|sysm|redeem|zdjp/],
  ['all', /\ball\b|component|by order type|\bsort all/],
  ['invoice', /invoic/],
  ['coupon', /coupon|discount|benefits/],
  ['ticket', /ticket(?! wallet \w)|reservation|menpiao|merch/],
  ['car', /\bcar\b|charter|rent|jtxx|driver|driving/],
  ['taxi', /taxi/],
  ['train', /train/],
  ['plane', /plane|\bfly\b/],
  ['parking', /\bpark\b|parking|icon part/],
  ['fuel', /\boil\b|fuel/],
  ['toilet', /\bwc\b|toilet/],
  ['hospital', /hospital/],
  ['medical', /doctor|nurse|pharmacist|medical|health/],
  ['cap', /student|teacher|technology|children school/],
  ['shield', /soldier|police|officer|safe|encrypt|aptitude|insur|policy|protocol|guard|supervise|certificates?2?\b/],
  ['flame', /firefighter|fire|\bhot\b|hot\d|linear/],
  ['mic', /reporter|mike|mic\b|speech/],
  ['sound', /voice|\bsound\b/],
  ['badge', /medal|achievement|equity|three certificates|logo icon|cert\b|project department/],
  ['activity', /activity|guide|guild|flag/],
  ['strategy', /strategy|gonglue/],
  ['show', /icon show|perform|theat|entertainment/],
  ['film', /movie|film|cinema/],
  ['video', /video/],
  ['play', /play icon|play back|voice play/],
  ['fun', /play|enjoy|project$/],
  ['audio', /audio|listen/],
  ['cup', /breakfast|\btea\b/],
  ['food', /food|restaurant|meishi/],
  ['bed', /\bbed\b|room/],
  ['hotel', /hotel|homestay|\bstay\b/],
  ['cart', /\bcart\b|\bbuy\b|ddqg/],
  ['bag', /shopping|goods|product/],
  ['shop', /shop|store|market|merchant/],
  ['route', /route|journey|travel|free walker|custom tour/],
  ['map', /\bmap\b|ryfs/],
  ['footprint', /footprint|start$/],
  ['location', /location|\bloc\b|\bpos\b|place|address|start point|end point|interceptor/],
  ['hills', /scen(e|ic)|spot|destination/],
  ['search', /search/],
  ['scan', /scan/],
  ['code', /qr|\bcode\b/],
  ['camera', /camera/],
  ['image', /album|image|photo|\bimg\b|upload/],
  ['share', /share|\bwx\b/],
  ['copy', /copy/],
  ['male', /\bmale|\bboy/],
  ['female', /female|\bgirl|\bsex\b/],
  ['child', /child/],
  ['people', /sub manager|group|capacity|crowd|ykxz|agency|contact(?! edit)|invit/],
  ['gift', /ydzc|birth/],
  ['id', /\bid\b|id card|business license|certificate|cer\b/],
  ['person', /mine|user|head\b|avatar|person|guide$|disabled|info icon/],
  ['coin', /points?\b|coin|integral/],
  ['crown', /member|rank|\bcrown/],
  ['diamond', /diamond/],
  ['unlock', /unlock/],
  ['lock', /\block|password/],
  ['bell', /notice|\bbell|remind|icon sys/],
  ['message', /message|\bsms\b|icon new|\bnews\b/],
  ['service', /service|customer|\bkf\b/],
  ['phone', /phone|\btel\b|dial|call/],
  ['settings', /set up|setting/],
  ['clock', /clock|time|history|expire/],
  ['calendar', /calendar|\bdate\b|appo/],
  ['info', /about|info|mark$/],
  ['missed', /sign warn/],
  ['warning', /warn/],
  ['order', /order|rule/],
  ['paper', /doc|paper|detail|\bcard\b|progress/],
  ['menu', /menu|\bmore\b/],
  ['floors', /floor/],
  ['window', /window/],
  ['area', /area/],
  ['wifi', /wifi|network/],
  ['leaf', /ecology/],
  ['finger', /finger/],
  ['chart', /chart/],
  ['sun', /sunny|\bsun\b|晴/],
  ['partly', /partly|多云/],
  ['rain', /rain|雨/],
  ['storm', /storm|thunder|雷/],
  ['snow', /snow|雪/],
  ['fog', /fog|mist|haze|雾|霾/],
  ['cloud', /cloud|overcast|阴|weather/],
]

/** "/show/icon_likedBig.png" → "show icon liked big": what the tables are asked. */
export const wordsOf = (path: string) =>
  path
    .replace(/\.\w+$/, '')
    .replace(/([a-z])([A-Z])/g, '$1 $2')
    .replace(/[^\p{L}\p{N}]+/gu, ' ')
    .trim()
    .toLowerCase()

/**
 * Answers the glyph name of the first row that fits, or undefined, so that callers can go on to
 * their next choice. "ticket refund" gives refund, because that row stands above the one for
 * tickets. Patterns without word bounds also fit inside longer words, so a new row can take names
 * away from the rows beneath it.
 */
const named = (words: string) => names.find(([, known]) => known.test(words))?.[0]

/**
 * Only what follows the last slash, as words: "/order/icon_hotelBig.png" gives "icon hotel big".
 * Without a slash lastIndexOf answers -1, the slice starts at 0, and the whole text counts as the
 * file name.
 */
const fileOf = (path: string) => wordsOf(path.slice(path.lastIndexOf('/') + 1))

/** Files whose own names mean something else elsewhere. */
const exceptions: [GlyphName, RegExp][] = [
  ['navigate', /trekla icon go$/],
  ['star', /market icon gray$/],
  ['play', /destination voice$/],
  ['pause', /destination voice play$/],
  ['ticket', /destination idb 1$/],
  ['hotel', /destination idb 2$/],
  ['home', /destination idb 3$/],
  ['route', /destination idb 4$/],
  ['food', /destination idb 6$/],
  ['bag', /destination idb 7$/],
  ['show', /destination idb 8$/],
]

/**
 * The exceptions need the folder to tell files apart, so they see the words of the whole path, and
 * they must be asked first because the general names would answer too. "/market/icon_gray.png" is
 * a star by its exception, whereas "icon gray" alone would give the ring. "/destination/voice.png"
 * likewise becomes play instead of sound.
 */
const ownName = (path: string) => exceptions.find(([, known]) => known.test(wordsOf(path)))?.[0] ?? named(fileOf(path))

/**
 * Tells whether the path earns a glyph by an exception or its file name, not merely by a folder or
 * the spark. For "/order/a1.png" this is false, although glyphFor still finds the order glyph
 * through the folder.
 */
export const namesGlyph = (path: string) => ownName(path) !== undefined

/** The file's own name counts before its folders. */
export const glyphFor = (path: string): Glyph => glyphs[ownName(path) ?? named(wordsOf(path)) ?? 'spark']
