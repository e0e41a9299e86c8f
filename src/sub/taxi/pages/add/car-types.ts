import { DriverCarType } from '@/core/enums/driver'

/** Taxis by what they drive on; electric ones have longer plates. */
export const carTypes = [
  { value: DriverCarType.ue, label: '燃油/燃气车（蓝色车牌）', plateLength: 7 },
  { value: DriverCarType.ge, label: '新能源电车（绿色车牌）', plateLength: 8 },
]
