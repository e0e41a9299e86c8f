import { apiPrefixes } from '@/core/config'
import { apiRequest, type CodeEnvelope } from '../request'

/** The travel service: coaches, chartered cars, transfers. It counts in yuan. */
const service = `${apiPrefixes.travel}/wxmall`

export const get = <T>(path: string, data?: object) => apiRequest<CodeEnvelope<T>>({ url: `${service}/${path}`, data })
export const post = <T>(path: string, data: object) => apiRequest<CodeEnvelope<T>>({ url: `${service}/${path}`, method: 'POST', data })
