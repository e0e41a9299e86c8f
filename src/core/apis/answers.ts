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

export type Envelope<T> = CodeEnvelope<T> | ErrorCodeEnvelope<T>

/** What a request resolves with; nothing when an encrypted answer could not be read. */
export type Answer<T> = Envelope<T> | undefined

export interface PagedRecords<T> {
  records: T[]
  total: number
}

/** The service refused; the message is its own, for the user. */
export class ServerError extends Error {
  constructor(
    message: string,
    readonly code?: number | string,
  ) {
    super(message)
  }
}

/** Error pages come as text, unreadable answers as nothing: their fields are absent too. */
const fieldsOf = (answer: unknown): { code?: number; msg?: string; errorCode?: string; message?: string } =>
  typeof answer === 'object' && answer !== null ? answer : {}

/** Codes are compared by value and type: the text "200" is no success. */
export const isSuccess = (answer: Answer<unknown>): boolean => {
  const { code, errorCode } = fieldsOf(answer)
  return code === 200 || errorCode === '00000'
}

/** The data, else a rejection with the server's message. */
export function dataOrReject<T>(answer: Answer<T>): T {
  const { code, msg, errorCode, message } = fieldsOf(answer)
  if (!isSuccess(answer)) throw new ServerError(msg || message || '', errorCode ?? code)
  return answer?.data as T
}

/** The data, else nothing. */
export const dataOrNothing = <T>(answer: Answer<T>): T | undefined => (isSuccess(answer) ? answer?.data : undefined)

/** The data, else the neutral value, also where the service sends none. */
export const dataOr =
  <T>(neutral: T) =>
  (answer: Answer<T>): T =>
    dataOrNothing(answer) ?? neutral

/** A page of records; empty on any failure, a missing answer included. Never rejects. */
export async function paged<T>(request: Promise<Answer<Partial<PagedRecords<T>>>>): Promise<PagedRecords<T>> {
  const page = await request.then(dataOrNothing).catch(() => undefined)
  return { records: page?.records ?? [], total: page?.total ?? 0 }
}

/** The same from services that call their records `list`. */
export const pagedList = <T>(request: Promise<Answer<{ list?: T[]; total?: number }>>): Promise<PagedRecords<T>> =>
  request
    .then(dataOrNothing)
    .catch(() => undefined)
    .then((page) => ({ records: page?.list ?? [], total: page?.total ?? 0 }))
