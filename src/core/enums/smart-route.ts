import { makeEnum, type EnumValue } from './make-enum'

/** What a tag of the trip planner chooses. */
export const SmartRouteTagColumnType = makeEnum({ preferences: 1, hotel: 2 })
export type SmartRouteTagColumnType = EnumValue<typeof SmartRouteTagColumnType>
