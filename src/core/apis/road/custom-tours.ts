import { ask } from './call'

/** A tour that somebody wishes for; what a form doesn't ask for is left out. */
export interface CustomTourDemandBody {
  /** Which form it comes from. */
  travelType: number | string
  name?: string
  destination?: string
  /** "YYYY-MM-DD". */
  startDate?: string
  endDate?: string
  travelNums?: string
  /** Yuan for each traveller. */
  budgetPer?: string
  mobile?: string
  moreDemands?: string
}

export const sendCustomTourDemand = (demand: CustomTourDemandBody) =>
  ask('/product/client/product/coupon/submitCustomizationTravel', demand)
