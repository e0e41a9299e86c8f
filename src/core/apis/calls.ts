import { showServerMessage } from '@/core/service/server-message'
import { dataOrReject, isSuccess, type Answer } from './answers'
import { apiRequest, type ApiRequest, type RequestOptions } from './request'

/** Ids are long numbers as text; some services send them as numbers. */
export type Id = string | number

const form = { headers: { 'Content-Type': 'application/x-www-form-urlencoded' } }
export const encrypted = { encrypt: true, decrypt: true }
/** For calls whose refusal the page tells itself. */
export const quiet = { toast: false }
/** For an order, a refund, an appointment: a busy service takes its time, and a caller that gives up can't know what became of it. */
export const placing = { toast: false, timeout: 60_000 }

/** For services that say in their data whether it was done. The user has been told if not. */
export function wasDone(answer: Answer<unknown>): boolean {
  const isDone = isSuccess(answer) && Boolean(answer.data)
  // The reason of a refusal was shown on its way.
  if (isSuccess(answer) && !isDone) showServerMessage()
  return isDone
}

/** How the service at an address is asked. */
export function callsTo(address: string) {
  /** The whole answer, refusals too: for an order placer, or where only the code matters. */
  const send = <T>(path: string, data?: unknown, options?: Partial<ApiRequest>) =>
    apiRequest<Answer<T>>({ url: address + path, method: 'POST', data, ...options })

  /** The data, or a rejection with the service's reason. */
  const ask = <T>(path: string, data?: unknown, options?: Partial<ApiRequest>) => send<T>(path, data, options).then(dataOrReject)

  return {
    send,
    ask,
    get: <T>(path: string, data?: object, options?: RequestOptions) => ask<T>(path, data, { method: 'GET', ...options }),
    askEncrypted: <T>(path: string, data: object, options?: RequestOptions) => ask<T>(path, data, { ...encrypted, ...options }),
    askForm: <T>(path: string, data?: object) => ask<T>(path, data, form),
  }
}
