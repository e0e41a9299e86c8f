import { apiPrefixes } from '@/core/config'
import type { DriverUserType } from '@/core/enums/person'
import { dataOrNothing } from './answers'
import { request, type CodeEnvelope } from './request'

/** What the user is to the taxi service. */
export const queryDriverUserType = async (): Promise<DriverUserType | undefined> =>
  dataOrNothing(await request<CodeEnvelope<{ userType: DriverUserType }>>(`${apiPrefixes.httpServer}/driver/queryUserType`))?.userType
