/*
 * Makes two lists of notes: how a ticket is bought and how it goes back. Each builder writes out
 * its possible notes in display order, leaves the content empty where the record says nothing, and
 * filters those out at the end. A note carries a text or, for refund fees, the rules of a table.
 * The visitor's limits are worded here, but their gender, ages and areas come from the shared
 * phrases.
 */
import type { BuyTicketDescription, PersonSetting } from '@/core/apis/ticket/product-record'
import { TicketFlag } from '@/core/enums/scenic'
import { ageRanges, areaNames, genderPhrase, given, isFilled, limit } from './phrases'
import type { RefundStepRules } from './refund-steps'
import { returnTimeText } from './return-time'

/** One item of the notes that a row of the ticket list opens. */
export interface TicketNote {
  label: string
  icon: string
  text?: string
  /** Long texts start folded. */
  clamped?: boolean
  /** The refund table in place of a text. */
  steps?: RefundStepRules
}

/** One phrase a line, with the signs that the operator's lawyers chose. */
function visitorPhrases(setting: PersonSetting = {}): string[] {
  const { needRealName, limitCardDays, limitCardNum, limitTripMaxNum } = setting
  if (Number(needRealName) !== TicketFlag.yes) return []
  const gender = genderPhrase(setting)
  // The separator brings the first 岁 and ageRanges adds the last: 6 to 12 and 60 to 70 give
  // "6岁-12岁 、 60岁-70岁".
  const ages = ageRanges(setting, '岁-', ' 、 ')
  const welcome = areaNames(setting.canAreaCodes).join(' 、 ')
  const refused = areaNames(setting.limitAreaCodes).join(' 、 ')
  return [
    '实名制购票;',
    given(`${gender};`, gender),
    given(`仅${ages}可购买；`, ages),
    given(`仅${welcome}可购买；`, welcome),
    given(`${refused}受到地区购买限制。具体情况请联系当地景区;`, refused),
    limit`游客身份证每 ${limitCardDays} 天内限购 ${limitCardNum} 份;`,
    limit`游客每个游玩日限购 ${limitTripMaxNum} 份;`,
  ].filter(isFilled)
}

const hasContent = ({ text, steps }: TicketNote) => Boolean(text || steps)

export function purchaseNotes(notes: BuyTicketDescription): TicketNote[] {
  const { packageContent, useRule, enterWay, trafficInfo, preferlInfo, purchaseQuantityAtLeast: least } = notes
  // The entry note falls back to a default text, so this list has at least one note, even for an
  // empty record.
  return [
    { label: '费用说明', icon: 'fysm', text: packageContent, clamped: true },
    { label: '使用说明', icon: 'sysm', text: useRule, clamped: true },
    { label: '入园方式', icon: 'ryfs', text: enterWay || '扫描识别二维码入园', clamped: true },
    { label: '交通信息', icon: 'jtxx', text: trafficInfo, clamped: true },
    { label: '优待政策', icon: 'ydzc', text: preferlInfo, clamped: true },
    { label: '订单起购', icon: 'ddqg', text: limit`每个订单起购数量 ${least} 份` },
    { label: '游客限制', icon: 'ykxz', text: visitorPhrases(notes.visitorSetting).join('\n') },
  ].filter(hasContent)
}

export function refundNotes(notes: BuyTicketDescription): TicketNote[] {
  const { returnSet, refundApplyFeeFlag, showReturnDays, expireSetting, autoCheckDays } = notes
  // 0 days are still written out, as "过期0日"; just a missing number drops the days.
  const over = autoCheckDays === undefined ? '过期' : `过期${autoCheckDays}日`
  const hasFee = refundApplyFeeFlag === TicketFlag.yes
  // The record has its fee rows in refundFeeRuleVos, but the refund table reads refundFeeRuleDTOS.
  const steps = { ...notes, refundFeeRuleDTOS: notes.refundFeeRuleVos }
  // Fee steps and return time exclude each other: one wants the fee flag at yes, the other at no,
  // so a missing flag shows neither. A missing returnSet reads as refundable.
  return [
    { label: '退款模式', icon: 'tkms', text: returnSet === 0 ? '不可退款' : '可退款' },
    { label: '有条件退', icon: 'ytjt', steps: hasFee ? steps : undefined },
    {
      label: '可退时间',
      icon: 'ktts',
      text: given(returnTimeText(notes), returnSet !== 0, showReturnDays === TicketFlag.yes, refundApplyFeeFlag === TicketFlag.no),
    },
    { label: '自动退票', icon: 'gqkt', text: given(`${over}自动退票`, expireSetting === 0) },
    { label: '自动检票', icon: 'zdjp', text: given(`${over}自动检票`, expireSetting === 1) },
  ].filter(hasContent)
}
