import { HttpFailure } from '@/platform/http'
import { dropNulls } from '@/core/utils/json'

/** The two answer envelopes of the services, and how an answer becomes the value that a caller wants. */
export interface CodeEnvelope<T = unknown> {
  code: number
  msg?: string
  data?: T
}

export interface ErrorCodeEnvelope<T = unknown> {
  errorCode: string
  message?: string
  data?: T
}

/** Either of them, for what doesn't care which. */
export type Answer<T> = Partial<CodeEnvelope<T> & ErrorCodeEnvelope<T>>

export interface PagedRecords<T> {
  records: T[]
  total: number
}

/** The service refused; the message is its own, for the user. */
export class ServerError extends Error {
  constructor(
    message: string,
    readonly code?: number | string,
    /** What the service adds to its reason. */
    readonly data?: unknown,
  ) {
    super(message)
  }
}

/** Something came, but not from the service: the page of a gateway or of a hotel's network, or a text that can't be read. */
export class UnreadableAnswer extends HttpFailure {
  constructor() {
    super('request:fail unreadable answer')
  }
}

/** The record that a service sent. Anything else counts as no answer. */
export function readAnswer(body: unknown): object {
  if (typeof body !== 'object' || body === null) throw new UnreadableAnswer()
  return dropNulls(body) as object
}

/** Codes are compared by value and type: the text "200" is no success. */
export const isSuccess = ({ code, errorCode }: Answer<unknown>): boolean => code === 200 || errorCode === '00000'

/** The data, else a rejection with the server's message. */
export function dataOrReject<T>(answer: Answer<T>): T {
  const { code, msg, errorCode, message } = answer
  if (!isSuccess(answer)) throw new ServerError(msg || message || '', errorCode ?? code, answer.data)
  return answer.data as T
}

export const refusedToken = 401

/** What services answer, whatever they are asked, as at busy hours. */
export const isInTrouble = ({ code = 0 }: Answer<unknown>) => code >= 500 && code < 600

/** The data; nothing where the service has none, whatever its code for that. One in trouble can't say, nor can one that refuses the token. */
export const dataOrNone = <T>(answer: Answer<T>): T | undefined =>
  isSuccess(answer) || isInTrouble(answer) || answer.code === refusedToken ? dataOrReject(answer) : undefined

/** The data, else nothing. Only for what the user isn't told by its absence. */
export const dataOrNothing = <T>(answer: Answer<T>): T | undefined => (isSuccess(answer) ? answer.data : undefined)

/** The data, else the neutral value, also where the service sends none. */
export const dataOr =
  <T>(neutral: T) =>
  (answer: Answer<T>): T =>
    dataOrNothing(answer) ?? neutral

/** A page of records, or a rejection: callers offer to ask again. */
export const pageOrReject = <T>(answer: Answer<Partial<PagedRecords<T>>>): PagedRecords<T> => ({ records: [], total: 0, ...dataOrReject(answer) })

/** A page of records, an empty one where there is nothing yet; nothing after a refusal: it can always be asked again. */
export const pageOrNothing = <T extends object>(answer: Answer<T>) => (isSuccess(answer) ? { total: 0, ...(answer.data as T) } : undefined)

/** A page from services that call their records `list`; a list that didn't come must not look like one that is empty. */
export function ownList<T>(answer: Answer<{ list?: T[]; total?: number }>): PagedRecords<T> {
  const { list = [], total = 0 } = dataOrReject(answer) ?? {}
  return { records: list, total }
}
