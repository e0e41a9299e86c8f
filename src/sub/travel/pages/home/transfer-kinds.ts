/*
 * Holds the fixed choices for rides from or to a railway station or an airport: stops with
 * coordinates, order types and input hints. The pairs share one order, the way from the place at
 * index 0 and the way there at index 1, so one direction index picks matching entries from both.
 */
import type { TransferPlace } from '@/core/apis/travel/products'
import { TravelOrderType } from '@/core/enums/travel-order'

/** What a transfer leads from or to. */
interface TransferKind {
  place: string
  stops: readonly TransferPlace[]
  /** For the way from there, and for the way there. */
  orderTypes: readonly [number, number]
  /**
   * In the order of orderTypes: index 0 asks where the traveller arrives and the ride begins,
   * index 1 where he departs.
   */
  placeholders: readonly [string, string]
  number: { icon: string; placeholder: string }
}

const railwayStations: TransferPlace[] = [
  { name: '贵阳站', lng: 106.702433, lat: 26.55657 },
  { name: '贵阳北站', lng: 106.674451, lat: 26.619442 },
  { name: '贵阳东站', lng: 106.744611, lat: 26.664717 },
  { name: '龙洞堡火车站', lng: 106.799181, lat: 26.544919 },
]

const airportTerminals: TransferPlace[] = [
  { name: '贵阳龙洞堡国际机场-T1航站楼', lng: 106.800211, lat: 26.540692 },
  { name: '贵阳龙洞堡国际机场-T2航站楼', lng: 106.800848, lat: 26.543877 },
  { name: '贵阳龙洞堡国际机场-T3航站楼', lng: 106.80166, lat: 26.549534 },
]

/**
 * satisfies checks each entry but keeps the keys train and plane in the type, which an annotation
 * as Record would widen to string.
 */
export const transferKinds = {
  train: {
    place: '火车站',
    stops: railwayStations,
    orderTypes: [TravelOrderType.TrainPick, TravelOrderType.TrainDrop],
    placeholders: ['请选择到达火车站', '请选择出发火车站'],
    number: { icon: 'icon-train', placeholder: '请输入火车班次' },
  },
  plane: {
    place: '机场',
    stops: airportTerminals,
    orderTypes: [TravelOrderType.PlanePick, TravelOrderType.PlaneDrop],
    placeholders: ['请选择到达机场', '请选择起飞机场'],
    number: { icon: 'icon-plane', placeholder: '请输入航班号' },
  },
} satisfies Record<string, TransferKind>
