import { apiPrefixes } from '@/core/config'
import { makeEnum, type EnumValue } from '@/core/enums/make-enum'
import { dataOrNothing } from './answers'
import { request, type CodeEnvelope } from './request'

export const DriverUserType = makeEnum({ driver: 1, client: 2 })
export type DriverUserType = EnumValue<typeof DriverUserType>

/** What the user is to the taxi service. */
export const queryDriverUserType = async (): Promise<DriverUserType | undefined> =>
  dataOrNothing(await request<CodeEnvelope<{ userType: DriverUserType }>>(`${apiPrefixes.httpServer}/driver/queryUserType`))?.userType
