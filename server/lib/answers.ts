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

/** Thrown anywhere below a handler: ends the call with this message. */
export class Refusal extends Error {
  constructor(
    message: string,
    readonly code = 500,
    readonly status: 200 | 400 | 401 = 200,
  ) {
    super(message)
  }
}

/** What the app has put wrongly, not its user: flows fail on the status. */
export const misspoken = (message: string) => new Refusal(message, 400, 400)

/** One page of a list; page numbers start at 1 and may come as text. */
export function pageOf<Item>(list: Item[], page: unknown, size: unknown) {
  if (!page || !size) throw misspoken('请求缺少参数：页码或每页条数')
  const current = Math.max(1, Number(page))
  const limit = Math.max(1, Number(size))
  return {
    records: list.slice((current - 1) * limit, current * limit),
    total: list.length,
    current,
    size: limit,
    pages: Math.ceil(list.length / limit),
  }
}
