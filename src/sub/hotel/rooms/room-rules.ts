/*
 * Words the detail of a supplier's room: `roomFittings` as short texts beside icon names,
 * `roomRules` as titled sections. Both build their full list in display order and then filter out
 * what came out empty, so a missing field leaves no blank entry. A line of a section is either one
 * text or an array of pieces that read on as one sentence.
 */
import type { SupplierRoomDetail } from '@/core/apis/hotel/supplier'
import type { PolicySection } from '../house/policies'
import { cancelMark, supplierTerms } from './cancellation'
import { texts } from './offers'
import { breakfastCount } from './supplier-offers'

/** What is in a supplier's room, with the name of its sign. */
export const roomFittings = ({ bedContent, areaRange, windowStatus, floor, internetWayName, capacity, breakfastNum }: SupplierRoomDetail) =>
  [
    { icon: 'bedContent', text: bedContent },
    { icon: 'areaRange', text: areaRange && `${areaRange.replace(/m²$/, '')}m²` },
    { icon: 'window', text: windowStatus },
    { icon: 'floor', text: floor && `${floor.replace(/层$/, '')}层` },
    { icon: 'wifi', text: internetWayName },
    { icon: 'capacity', text: capacity && `${capacity}人` },
    { icon: 'breakfast', text: breakfastCount(breakfastNum) },
  ].filter(({ text }) => text)

/**
 * The two dates become one line: 2025-05-01 and 2025-05-03 give "在2025-05-01至2025-05-03期间". A
 * limit that is missing or 0 sets no bound and is left out. The line about bookings after midnight
 * stands in either case, so this list has at least one entry even without a booking rule.
 */
function bookingLines({ bookingRule: rule = {} }: SupplierRoomDetail) {
  const from = rule.inStartDate && `在${rule.inStartDate}`
  const to = rule.inEndDate && `至${rule.inEndDate}期间`
  return texts(
    texts(from, to).join(''),
    rule.serialSheckinMin && `最少连续入住${rule.serialSheckinMin}天`,
    rule.serialSheckinMax && `最多连续入住${rule.serialSheckinMax}天`,
    rule.roomCountMin && `最少预订${rule.roomCountMin}间`,
    rule.roomCountMax && `最多预订${rule.roomCountMax}间`,
    rule.earliestBookingDays && `最早提前${rule.earliestBookingDays}天预订`,
    rule.latestBookingDays && `最晚提前${rule.latestBookingDays}天预订`,
    rule.latestBookingHours && `最晚预订时间${rule.latestBookingHours}`,
    rule.dayBreakBooking ? '支持凌晨预订' : '不支持凌晨预订',
  )
}

/**
 * Pieces of a sentence, not separate lines. The supplier's own wording is used only where an extra
 * bed is possible at all.
 */
function extraBedLine({ extraBed, extData }: SupplierRoomDetail) {
  if (!extraBed) return ['该房型', '不可', '加床']
  return extData?.extraBedContent ? ['该房型可加', extData.extraBedContent] : ['该房型', '可以', '加床']
}

/** What has to be known before a supplier's room is booked. */
export function roomRules(room: SupplierRoomDetail, checkIn: string): PolicySection[] {
  // A missing child capacity counts as 0 and so reads as children not being allowed.
  const { confirmType, cancelRule, childCapacity = 0 } = room
  // Without a rule this falls back to 18:00 on the first day, but the line below shows the terms
  // only where the supplier sent a rule.
  const terms = supplierTerms(cancelRule, checkIn)
  // Only the section "政策" can be filtered out, when there is neither a confirm type nor a cancel
  // rule; the others have at least one line.
  return [
    { title: '预订规则', lines: bookingLines(room) },
    {
      title: '政策',
      lines: texts(
        confirmType && '立即确认：预订此房型后可快速确认订单',
        cancelRule && `${cancelMark(terms)}：${terms.text}`,
      ),
    },
    {
      title: '儿童及加床',
      lines: [
        childCapacity > 0
          ? ['该房型', '允许', '携带儿童入住，每间客房最多容纳', String(childCapacity), '名5岁及以下儿童，和成人共用现有床铺']
          : ['该房型', '不允许', '携带儿童入住'],
        extraBedLine(room),
      ],
    },
    { title: '年龄限制', lines: ['入住办理人需年满18岁', '不接受18岁以下客人在无监护人陪同的情况下入住'] },
  ].filter(({ lines }) => lines.length)
}
