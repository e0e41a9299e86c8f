import type { Call } from './service'

/** Success of a service that answers with `code`. */
export const ok = (call: Call, data: unknown = null) => call.json({ code: 200, msg: 'success', data })

/** The call was understood and is refused; 204 is the neutral "there is none", which the app shows no message for. */
export const fail = (call: Call, msg: string, code = 500, data: unknown = null) => call.json({ code, msg, data })

export const nothing = (call: Call) => fail(call, '', 204)

/** Success of a service that answers with `errorCode` (scenic, entertainment, routes, partners). */
export const okErrorCode = (call: Call, data: unknown = null) => call.json({ errorCode: '00000', message: 'success', data })

export const failErrorCode = (call: Call, message: string, errorCode = '50000', data: unknown = null) =>
  call.json({ errorCode, message, data })

/** Thrown anywhere below a handler: ends the call with this message, in plain also on an encrypted road. */
export class Refusal extends Error {
  constructor(
    message: string,
    readonly code = 500,
    readonly status: 200 | 400 | 401 = 200,
  ) {
    super(message)
  }
}

/** One page of a list; page numbers start at 1 and may come as text. */
export function pageOf<Item>(list: Item[], page: unknown = 1, size: unknown = 10) {
  const current = Math.max(1, Number(page) || 1)
  const limit = Math.max(1, Number(size) || 10)
  return {
    records: list.slice((current - 1) * limit, current * limit),
    total: list.length,
    current,
    size: limit,
    pages: Math.ceil(list.length / limit),
  }
}
