/*
 * Turns a room type of a house that sells its own rooms, with its rate plans, into the `RoomOffer`
 * shape that suppliers' rooms use too. `ownOffer` maps the room and hands each plan to `planOffer`
 * along with that room, as the number of guests and the window are read from the room and not from
 * the plan. Beds and facilities come as JSON text and are parsed on the way.
 */
import type { PmsBed, PmsFacility, PmsRatePlan, PmsRoomType } from '@/core/apis/hotel/pms'
import { breakfastText, PmsSellStatus } from '@/core/enums/hotel-room'
import { readList } from '@/core/utils/json'
import { cancelMark, ownTerms } from './cancellation'
import { nothingFits, texts, type PlanOffer, type RoomOffer } from './offers'

/** "2张1.2米双床", one text for each kind of bed. */
export const bedTexts = (json = '') => readList<PmsBed>(json).flatMap(({ bedMenge, bedName }) => (bedMenge ? `${bedMenge}张${bedName ?? '床'}` : []))

export const facilityNames = (json = '') => readList<PmsFacility>(json).flatMap(({ facilityName }) => facilityName ?? [])

/**
 * Serves rooms and plans alike; one without a status doesn't count as sold out.
 */
const isSoldOut = ({ sellStatus }: { sellStatus?: number }) => sellStatus === PmsSellStatus.soldOut

function planOffer(plan: PmsRatePlan, room: PmsRoomType, checkIn: string): PlanOffer {
  // Worked out once, so that the text and the mark of a plan agree even when a deadline passes
  // meanwhile.
  const terms = ownTerms(plan, checkIn)
  const hasWindow = facilityNames(room.facilityClassifyList).some((name) => /有窗|窗户/.test(name))
  // A sold-out plan gets neither price key, rather than a price of 0.
  return {
    id: plan.id,
    facts: texts(breakfastText[plan.isIncludeBreakfast ?? ''], room.fitNum && `${room.fitNum}人入住`, hasWindow && '有窗'),
    cancel: terms.text,
    marks: [cancelMark(terms)],
    isFull: isSoldOut(plan),
    ...(!isSoldOut(plan) && { price: plan.lowestPrice, linePrice: plan.pmsRoomTypeLowestPriceVO?.linePrice }),
    latest: plan.latestReservationTime,
  }
}

/** A room of a house that sells its rooms itself. */
export const ownOffer = (room: PmsRoomType, checkIn: string): RoomOffer => ({
  id: room.id,
  name: room.roomTypeName,
  pictures: room.roomTypeUrlList ?? [],
  facts: texts(room.area && `${room.area}m²`, ...bedTexts(room.bedList), ...facilityNames(room.facilityClassifyList).slice(0, 2)),
  price: room.lowestPrice,
  isFull: isSoldOut(room),
  isUnfit: room.emptyProductFlag === nothingFits || !room.pmsSellRoomTypeInfoVOS?.length,
  plans: (room.pmsSellRoomTypeInfoVOS ?? []).map((plan) => planOffer(plan, room, checkIn)),
})
