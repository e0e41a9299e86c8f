import { apiPrefixes } from '@/core/config'
import { dataOrNothing, dataOrReject } from './answers'
import { apiRequest, type CodeEnvelope } from './request'

const invite = `${apiPrefixes.httpServer}/invite`

export interface InviteCodeInfo {
  /** Path of the picture below `obsUrl`; empty for users without a code. */
  qrCodeUrl?: string
  /** What a scan or a shared card carries as `scene`. */
  sceneKey?: string
  /** The rules. */
  description?: string
}

/** Empty for a user without a code. */
export const queryUserCodeInfo = (): Promise<InviteCodeInfo> =>
  apiRequest<CodeEnvelope<InviteCodeInfo>>({ url: `${invite}/queryUserCodeInfo`, data: { codeType: 1 } })
    .then(dataOrReject)
    .then((code) => code ?? {})

export interface InvitedUserRecord {
  avatar?: string
  /** Masked by the service. */
  mobile?: string
  createTime?: string
}

interface InvitesQuery {
  pageNum: number
  pageSize: number
  /** "YYYY-MM-DD HH:mm:ss"; the end doesn't belong to the range. */
  startTime?: string
  endTime?: string
}

export const queryInvitesList = (data: InvitesQuery) =>
  apiRequest<CodeEnvelope<{ list?: InvitedUserRecord[]; total?: number }>>({ url: `${invite}/invitesList`, method: 'POST', data }).then(
    dataOrNothing,
  )
