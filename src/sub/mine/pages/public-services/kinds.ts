/** Kinds of public facilities in the order of their tabs, with the codes by which the service knows them. */
export const facilityKinds = [
  { name: '找卫生间', type: '00' },
  { name: '找停车场', type: '04' },
  { name: '找医院', type: '10' },
  { name: '找加油站', type: '08' },
  { name: '租车点', type: '01' },
  { name: '客车点', type: '02' },
  { name: '飞机场', type: '03' },
  { name: '充电桩', type: '05' },
  { name: '维修站', type: '06' },
] as const
