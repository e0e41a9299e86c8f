import type { PmsBed, PmsCancelRules, PmsFacility, PmsRatePlan, PmsRoomType } from '@/core/apis/hotel/pms'
import { AllowCancel, AllowCancelAfter, breakfastText, DeductionScope, PmsSellStatus } from '@/core/enums/hotel-room'
import { readList } from '@/core/utils/json'
import { finalText, nothingFits, texts, type PlanOffer, type RoomOffer } from './offers'

/** "2张1.2米双床", one text for each kind of bed. */
export const bedTexts = (json = '') => readList<PmsBed>(json).flatMap(({ bedMenge, bedName }) => (bedMenge ? `${bedMenge}张${bedName}` : []))

export const facilityNames = (json = '') => readList<PmsFacility>(json).flatMap(({ facilityName }) => facilityName ?? [])

/** "入住日前1天18:00前可免费取消" */
function freeUntil({ dayBeforeCheckIn = 0, timeBeforeCheckIn = 0 }: PmsCancelRules) {
  return `入住日${dayBeforeCheckIn > 0 ? `前${dayBeforeCheckIn}天` : '当天'}${timeBeforeCheckIn}:00前可免费取消`
}

/** What canceling costs, in full. */
export function cancelRuleTexts(rules: PmsCancelRules): string[] {
  if (rules.isAllowCancel === AllowCancel.No) return ['一经确认，不可取消修改']
  const { deductionScope, penaltyRatio = 0, timeAfterCheckIn } = rules
  const free = `${freeUntil(rules)}，此后`
  if (rules.isAllowCancelAfter === AllowCancelAfter.No) return [`${free}不允许取消`]
  const share = deductionScope === DeductionScope.FirstNightRoomFee ? '首日房费' : '全部房费'
  const end = timeAfterCheckIn === undefined ? [] : [`超过入住当天的${timeAfterCheckIn}:00将无法取消`]
  return [`${free}若取消扣除${share}的${penaltyRatio}%，作为违约金。`, ...end]
}

const isSoldOut = ({ sellStatus }: { sellStatus?: number }) => sellStatus === PmsSellStatus.soldOut

function planOffer(plan: PmsRatePlan, room: PmsRoomType): PlanOffer {
  const isFinal = plan.isAllowCancel === AllowCancel.No
  const hasWindow = facilityNames(room.facilityClassifyList).some((name) => /有窗|窗户/.test(name))
  return {
    id: plan.id,
    facts: texts(breakfastText[plan.isIncludeBreakfast ?? ''], room.fitNum && `${room.fitNum}人入住`, hasWindow && '有窗'),
    cancel: isFinal ? finalText : freeUntil(plan),
    marks: [isFinal ? '不可取消' : '可取消'],
    isFull: isSoldOut(plan),
    ...(!isSoldOut(plan) && { price: plan.lowestPrice, linePrice: plan.pmsRoomTypeLowestPriceVO?.linePrice }),
    latest: plan.latestReservationTime,
  }
}

/** A room of a house that sells its rooms itself. */
export const ownOffer = (room: PmsRoomType): RoomOffer => ({
  id: room.id,
  name: room.roomTypeName,
  pictures: room.roomTypeUrlList ?? [],
  facts: texts(room.area && `${room.area}m²`, ...bedTexts(room.bedList), ...facilityNames(room.facilityClassifyList).slice(0, 2)),
  price: room.lowestPrice,
  isFull: isSoldOut(room),
  isUnfit: room.emptyProductFlag === nothingFits || !room.pmsSellRoomTypeInfoVOS?.length,
  plans: (room.pmsSellRoomTypeInfoVOS ?? []).map((plan) => planOffer(plan, room)),
})
