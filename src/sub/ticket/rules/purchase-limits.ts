/*
 * Turns a product's purchase rules into titled rows of Chinese text, each joined from a list of
 * phrases. A phrase whose number or condition is missing comes out as an empty string and is
 * dropped, and a row left without phrases goes too, so the builders needn't check each other. The
 * day comes from the caller; of the rows, only the sale time depends on it.
 */
import dayjs from 'dayjs'
import type { PersonSetting, ScenicProductDetail } from '@/core/apis/ticket/product-record'
import { TicketFlag } from '@/core/enums/scenic'
import { ageRanges, areaNames, genderPhrase, given, isFilled, limit } from './phrases'

export interface PurchaseLimitRow {
  th: string
  td: string
}

const areaLimit = '受到购买限制，具体情况请联系当地景区'

function saleTime({ saltBeginTime, payBeginTime, payEndTime }: ScenicProductDetail, today: Date): string[] {
  if (!saltBeginTime) return []
  // Whole days are compared: a sale from 09:00 today has begun at 08:00 already, and shows
  // payBeginTime in place of its start.
  const hasBegun = !dayjs(today).isBefore(saltBeginTime, 'day')
  return [hasBegun ? limit`${payBeginTime}起售` : `${saltBeginTime}开始销售`, limit`${payEndTime}停止销售`]
}

/** The conditions that a buyer or a visitor must meet. They only count where he has to be named. */
function personPhrases(who: string, setting: PersonSetting = {}): string[] {
  const { needRealName, ageCalculationType, limitCardDays, limitCardNum, limitTripMaxNum } = setting
  // The flag may be a string or a number. A missing one becomes NaN, which equals no flag, so an
  // absent setting gives no phrases.
  if (Number(needRealName) !== TicketFlag.yes) return []
  const ages = ageRanges(setting)
  const areas = areaNames(setting.limitAreaCodes).join('、')
  return [
    '实名制购票',
    genderPhrase(setting),
    given(`${ages}可购买`, ages, ageCalculationType !== undefined && ageCalculationType !== null),
    given(`${areas}受到地区购买限制，具体情况请联系当地景区`, areas),
    limit`${who}身份证每${limitCardDays}天限购${limitCardNum}份`,
    limit`${who}每个游玩日限购${limitTripMaxNum}份`,
  ]
}

/** The table "限购规则"; only rows that have something to say. */
export function buildPurchaseLimitRows(product: ScenicProductDetail, today: Date): PurchaseLimitRow[] {
  const { aheadDays, latestPayTime, purchaseQuantiyAtMost: most, purchaseQuantiyAtLeast: least } = product
  const { limitIdDays, limitIdNum, idMaxNumber, areaSwitch, areaCodes } = product
  // An empty areaCodes array is truthy: with the switch on, the row of origins still shows its
  // general sentence, without names.
  const rows: [th: string, phrases: string[]][] = [
    ['售票时间', saleTime(product, today)],
    ['提前预订', [limit`需要提前${aheadDays}天预订门票`]],
    ['当日购票', [limit`最晚${latestPayTime}可购今日票`]],
    ['订单限购', [limit`每单限购数量${most}份`]],
    ['按ID限购', [limit`每人每${limitIdDays}天限购${limitIdNum}份`, limit`每人每个游玩日限购${idMaxNumber}份`]],
    ['订单起购', [limit`每单起购数量${least}份`]],
    ['来源地限购', [given(areaNames(areaCodes).join('、') + areaLimit, areaSwitch === TicketFlag.yes, areaCodes)]],
    ['预订人限购', personPhrases('预订人', product.purchaserSetting)],
    ['游客限购', personPhrases('游客', product.visitorSetting)],
  ]
  return rows.map(([th, phrases]) => ({ th, td: phrases.filter(isFilled).join('，') })).filter(({ td }) => isFilled(td))
}
