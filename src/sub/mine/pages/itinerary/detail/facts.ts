/*
 * Lays out a travel agency's itinerary as pairs of label and text, one list for the tour and one
 * for the agency, in the order of the rows.
 */
import type { AgencyItineraryDetail } from '@/core/apis/itineraries'
import { itineraryStatusText } from '@/core/enums/itinerary'

export type Facts = readonly (readonly [label: string, text: string | number | undefined])[]

/**
 * Waypoints not handed in leave their text undefined, while an empty list reads "-". With 3 people
 * in `userData` the companions are 2; with none the row reads "-".
 */
export const basicFacts = (tour: AgencyItineraryDetail, waypoints?: readonly string[]): Facts => [
  ['行程单编码', tour.code],
  ['行程单名称', tour.name],
  ['团队类型', tour.group_type_text],
  ['游玩区域', tour.region_type_text],
  ['用车类型', tour.use_car_type_text],
  ['行程状态', itineraryStatusText(tour.status)],
  ['行程开始时间', tour.start_time],
  ['行程结束时间', tour.end_time],
  // The others, without the user himself.
  ['同行人数', tour.userData?.length ? tour.userData.length - 1 : '-'],
  ['起始地址', tour.start_address],
  ['结束地址', tour.end_address],
  ['途径点', waypoints && (waypoints.join('\n') || '-')],
]

/**
 * Without agency data the rows remain and their texts are undefined.
 */
export const agencyFacts = ({ enterpriseData: agency = {} }: AgencyItineraryDetail): Facts => [
  ['名称', agency.name],
  ['统一社会信用代码', agency.credit_code],
  ['业务范围', agency.business_range],
  ['企业地址', agency.address],
]
