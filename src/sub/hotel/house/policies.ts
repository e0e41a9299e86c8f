/*
 * Turns the policies of a supplier's hotel or of a self-selling house into the same list of titled
 * sections, made of lines and tables, in a fixed order. Nearly all source fields are optional, and
 * gaps are handled in three steps: `line` yields nothing for an unset value, `tableOf` yields no
 * table without rows, and `hasContent` finally drops each section left with neither. The builders
 * can therefore name every section without asking first whether there is data for it.
 */
import type { PmsHotelDetail } from '@/core/apis/hotel/pms'
import type { HotelPolicies } from '@/core/apis/hotel/supplier'
import { breakfastTypeLabels, extraBedTypeLabels } from '@/core/enums/hotel-room'
import { centsToYuan, formatPrice } from '@/core/utils/format'
import { phrase } from '@/core/utils/phrase'

interface PolicyTable {
  head: string[]
  /**
   * Cells follow the order of `head`; an undefined one keeps its place, so that the later ones
   * stay under their headings.
   */
  rows: (string | undefined)[][]
}

/** What a house asks and offers, under one heading. Of a line in parts, every second one stands out. */
export interface PolicySection {
  title: string
  lines?: (string | string[])[]
  tables?: PolicyTable[]
}

/**
 * False and 0 count as set: "no" and "free" are answers too.
 */
const isSet = (value: unknown) => value !== undefined && value !== ''
/**
 * The result is an array to be spread, empty if anything is unset. Plain template text is never
 * empty, so the raw value has to be passed along: for `allowChildrenToStay` false gives a line
 * ending in "否", undefined gives none.
 */
const line = (text: string, ...values: unknown[]) => ([text, ...values].every(isSet) ? [text] : [])
/**
 * Undefined reads as "否" here, which is why callers also hand the raw value to `line`.
 */
const yesOrNo = (value?: boolean) => (value ? '是' : '否')

/**
 * Headings are split at spaces, so none may contain one: '年龄 加床类型 收费金额' makes three columns. Rows
 * after the tenth are left out.
 */
const tableOf = (head: string, rows: PolicyTable['rows'] = []): PolicyTable[] => (rows.length ? [{ head: head.split(' '), rows: rows.slice(0, 10) }] : [])

/**
 * A title alone is no content.
 */
const hasContent = ({ lines, tables }: PolicySection) => Boolean(lines?.length || tables?.length)

/** Open ranges end at -1. */
export function ageText({ rangeFrom = 0, rangeTo = -1 }: { rangeFrom?: number; rangeTo?: number }): string {
  // Has to come first: -1 as the start means no limit, whatever the end is.
  if (rangeFrom === -1) return '不限制'
  // From 3 to 12 gives "3-12岁", from 3 to -1 "3岁以上"; with neither end given it is "0岁以上".
  return rangeTo === -1 ? `${rangeFrom}岁以上` : `${rangeFrom}-${rangeTo}岁`
}

/**
 * An amount without a currency is taken for yuan.
 */
const isYuan = (currency = '') => ['RMB', 'CNY', ''].includes(currency)

function amountText(currency?: string, amount?: string | number): string {
  return isYuan(currency) ? phrase`¥${amount}` : phrase`${amount}`
}

function childSection({ childPolicy = {}, extraBedPolicy = [] }: HotelPolicies): PolicySection {
  const { allowChildrenToStay, limitOfChildAge, childBreakfast: { rangeType, charge = [] } = {} } = childPolicy
  const title = '儿童及加床'
  // The lines on children appear only beside a table: with no breakfast charges and no extra beds,
  // the bare title is returned, and `hasContent` removes it.
  if (!charge.length && !extraBedPolicy.length) return { title }
  // A limit of 0 or one that isn't a number refers the guest to the hotel; an undefined one never
  // shows, as `line` drops it below.
  const ageLimit = Number(limitOfChildAge) > 0 ? String(limitOfChildAge) : '详情请咨询酒店'
  // Ranges are ages for `rangeType` '0' and heights otherwise. From 100 to 120 reads "100 -120",
  // and an end of -1 reads "100 以上". A `chargeManner` of 2 makes the value a share of the room
  // price, so it gets no currency sign.
  return {
    title,
    lines: [
      ...line(`是否可以携带儿童入住：${yesOrNo(allowChildrenToStay)}`, allowChildrenToStay),
      ...line(`儿童入住年龄限制：${ageLimit}`, limitOfChildAge),
    ],
    tables: [
      ...tableOf(
        `${rangeType === '0' ? '年龄' : '身高(厘米)'} 早餐金额`,
        charge.map(({ rangeFrom = 0, rangeTo, currency, amount }) => [
          `${rangeFrom} ${rangeTo === -1 ? '以上' : rangeTo ? `-${rangeTo}` : ''}`,
          amountText(currency, amount),
        ]),
      ),
      ...tableOf(
        '年龄 加床类型 收费金额',
        extraBedPolicy.map(({ addBedTypeDesc, chargeManner, chargeValue, currency, ...ages }) => [
          ageText(ages),
          addBedTypeDesc,
          chargeManner === 2 ? phrase`占房费比:${chargeValue}` : amountText(currency, chargeValue),
        ]),
      ),
    ],
  }
}

/** Of a supplier's hotel. */
export function supplierPolicies(policies: HotelPolicies = {}): PolicySection[] {
  const { checkInTime, checkOutTime, breakfast, parking, isChargePark, importantNotices } = policies
  // With no policies at all, every section stays empty and the result is an empty list.
  return [
    { title: '入离时间', lines: [...line(phrase`入住时间：${checkInTime}以后`), ...line(phrase`离店时间：${checkOutTime}以前`)] },
    {
      title: '早餐',
      tables: tableOf(
        '早餐形式 价格 早餐类型 开放时间',
        breakfast?.map((one) => [one.breakfastFormDesc, amountText(one.currency, one.amount), one.breakfastTypeDesc, one.openTime]),
      ),
    },
    {
      title: '停车场',
      tables: tableOf(
        '位置 是否需要预订 是否收费 收费金额 收费方式',
        parking?.map((one) => [
          one.parkingLocationDesc,
          one.isReservedDesc,
          one.isChargeableDesc,
          amountText(one.currency, one.chargeAmount),
          one.chargerTypeDesc,
        ]),
      ),
    },
    { title: '充电车位', lines: line(`是否有充电车位：${yesOrNo(isChargePark)}`, isChargePark) },
    { title: '重要通知', lines: importantNotices },
    childSection(policies),
  ].filter(hasContent)
}

/** Of a house that sells its rooms itself. */
export function ownPolicies(house: PmsHotelDetail): PolicySection[] {
  const { enterTime, leaveTime, admitStartTime, admitEndTime, cardPolicy = {} } = house
  const { breakfast, parking, childAndExtraBedPolicy: guests } = cardPolicy
  // Parking is left out until `isFree` is known, since undefined would otherwise read as "收费". An
  // extra bed without an amount keeps its row with an empty price cell.
  return [
    {
      title: '入离时间',
      lines: [
        ...line(phrase`入住时间：${enterTime}以后`),
        ...line(phrase`离店时间：${leaveTime}以前`),
        ...line(phrase`接待时间：${admitStartTime}至${admitEndTime}`),
      ],
    },
    {
      title: '早餐',
      lines: breakfast && [
        ...line(phrase`种类：${breakfastTypeLabels[breakfast.breakfastType ?? '']}`),
        ...line(`价格：${centsToYuan(breakfast.amount)}元`, breakfast.amount),
        ...line(phrase`开放时间：${breakfast.openStartTime}-${breakfast.openEndTime}`),
        ...line(phrase`加早费用：${breakfast.extraBreakfastFee}`),
      ],
    },
    {
      title: '停车场',
      lines:
        parking?.isFree === undefined
          ? []
          : [
              `${parking.isFree ? '免费' : '收费'}${parking.remark ? `（${parking.remark}）` : ''}`,
              ...line(`收费金额：${formatPrice(parking.amount)}/${parking.unit === 1 ? '天' : '小时'}`, parking.amount),
            ],
    },
    {
      title: '儿童及加床',
      lines: [...(guests?.allowChildrenToStay ? ['可以携带儿童入住'] : []), ...(guests?.allowExtraBed ? ['可以加床'] : [])],
      tables: tableOf(
        '年龄 加床类型 收费金额',
        guests?.extraBedPolicy?.map(({ extraBedType = '', amount, ...ages }) => [
          ageText(ages),
          extraBedTypeLabels[extraBedType],
          amount === undefined ? '' : formatPrice(amount),
        ]),
      ),
    },
  ].filter(hasContent)
}
