import { faultsOf } from '@/components/forms/record-form/faults'
import type { CharterCarType } from '@/core/apis/travel/products'
import { noPrice, seatsText } from '../../products/texts'
import { charterDateWindow, isWithin } from '../../booking/time-window'

/** The form for chartering a car. */
export const newCharterForm = () => ({
  /** How the chosen car reads: its place among the others may change. */
  car: '',
  orderNum: 1,
  travelerNum: 1,
  /** Codes of province, city and county. */
  origin: [] as string[],
  originDetail: '',
  dest: [] as string[],
  destDetail: '',
  /** "YYYY-MM-DD HH:mm". */
  travelTimeStart: '',
  remark: '',
})

type CharterOrderForm = ReturnType<typeof newCharterForm>

/** The chosen car; nothing once it is no longer offered. */
export const chosenCar = (cars: CharterCarType[] = [], text: string) => cars.find((car) => seatsText(car) === text)

/** A car without a number of seats takes one person. */
const seatsOf = ({ passengerNum = 0 }: CharterCarType) => Math.max(passengerNum, 1)

export function validateCharterForm(form: CharterOrderForm, carType: CharterCarType | undefined, hasContact: boolean) {
  const { orderNum, travelerNum, travelTimeStart } = form
  return faultsOf([
    ['carType', !carType, '请选择服务车型'],
    ['carType', carType?.price === undefined, noPrice],
    ['travelerNum', travelerNum < orderNum, '用车数量需小于乘车人数'],
    ['travelerNum', Boolean(carType) && travelerNum > orderNum * seatsOf(carType!), '乘客人数超过车辆可载客人数'],
    ['contact', !hasContact, '请选择联系人'],
    ['origin', !form.origin.length, '请选择上车点区域'],
    ['originDetail', !form.originDetail.trim(), '请输入上车点详细地址'],
    ['dest', !form.dest.length, '请选择下车点区域'],
    ['destDetail', !form.destDetail.trim(), '请输入下车点详细地址'],
    ['time', !travelTimeStart, '请选择用车时间'],
    // The form may have been open overnight.
    ['time', !isWithin(travelTimeStart, charterDateWindow()), tooEarly],
  ])
}

export const tooEarly = '该时间已不可预订，请重新选择'
