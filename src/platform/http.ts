/*
 * Sends requests and uploads through the phone's own client where there is one, else through
 * `fetch` and `XMLHttpRequest`. `httpRequest` settles method, query, headers and body,
 * `httpUpload` the fields of a form; `answerOf` then turns the plain answer of either transport
 * into an `HttpAnswer`. Both callers turn a failed transport into an `HttpFailure`. Nothing is
 * kept between calls.
 */
import { nativePhone } from './device/phone'
import type { PhoneAnswer, PhoneHttp } from './device/phone-http'

/** The HTTP client: any answer resolves, only a missing one rejects. */
export interface HttpRequest {
  url: string
  method?: string
  headers?: Record<string, string>
  /** A GET carries it in the query, every other method as JSON or, where the headers say so, as a form; a text goes as it is. */
  data?: unknown
  /** Milliseconds. */
  timeout?: number
}

export interface HttpAnswer {
  statusCode: number
  headers: Headers
  /** Read from JSON where it was JSON, else the text. */
  data: unknown
}

/** No answer came: time-out, no network, aborted. */
export class HttpFailure extends Error {
  constructor(readonly errMsg: string) {
    super(errMsg)
  }
}

const defaultTimeout = 60_000

export async function httpRequest(request: HttpRequest): Promise<HttpAnswer> {
  const method = (request.method ?? 'GET').toUpperCase()
  const { data } = request
  const inQuery = method === 'GET' || method === 'HEAD'
  // Undefined data sends no body, while null does: as JSON it is the text "null".
  const hasBody = !inQuery && data !== undefined
  const headers = new Headers(request.headers)
  // `Headers` ignores case, so a caller's "content-type" counts too and is not overridden.
  if (hasBody && !headers.has('Content-Type')) headers.set('Content-Type', 'application/json')
  const isForm = headers.get('Content-Type')?.startsWith('application/x-www-form-urlencoded')
  const answer = await (nativePhone()?.sendRequest ?? fetchText)({
    url: inQuery ? withQuery(request.url, data) : request.url,
    method,
    headers: Object.fromEntries(headers),
    body: hasBody ? writeBody(data, isForm) : undefined,
    timeout: request.timeout ?? defaultTimeout,
  }).catch((error: unknown) => {
    // `fetchText` has already told a time-out from a lost network, so its failure passes
    // unchanged; other errors count as network.
    throw error instanceof HttpFailure ? error : new HttpFailure('request:fail network')
  })
  return answerOf(answer)
}

const answerOf = ({ statusCode, headers, body }: PhoneAnswer): HttpAnswer => ({ statusCode, headers: new Headers(headers), data: readBody(body) })

export interface UploadRequest {
  url: string
  file: Blob
  /** Field of the form that carries the file. */
  name?: string
  fileName?: string
  fields?: Record<string, string | number>
  headers?: Record<string, string>
  /** From 0 to 1. */
  onProgress?: (sent: number) => void
  signal?: AbortSignal
}

/** Fails once nothing has moved for a minute: a film may take many on a weak network. */
export async function httpUpload({ file, name = 'file', fileName, fields = {}, headers = {}, onProgress, signal, url }: UploadRequest): Promise<HttpAnswer> {
  const abort = new AbortController()
  let timer: ReturnType<typeof setTimeout> | undefined
  // Each call starts the minute anew. After the last progress the same minute limits the wait for
  // the server's answer.
  const waitOn = () => {
    clearTimeout(timer)
    timer = setTimeout(() => abort.abort(), defaultTimeout)
  }
  // The caller's signal is passed on to the inner one, so the transport has a single signal for
  // cancelling and time-out.
  const cancel = () => abort.abort()
  signal?.addEventListener('abort', cancel)
  waitOn()
  try {
    const answer = await (nativePhone()?.uploadFile ?? sendForm)({
      url,
      headers,
      fields: Object.fromEntries(Object.entries(fields).map(([key, value]) => [key, String(value)])),
      name,
      fileName: fileName ?? (file instanceof File ? file.name : 'file'),
      file,
      onProgress(sent) {
        waitOn()
        onProgress?.(sent)
      },
      signal: abort.signal,
    })
    return answerOf(answer)
  } catch {
    // The order matters: cancelling aborts the inner signal as well, so asking that one first
    // would report a time-out.
    throw new HttpFailure(`uploadFile:fail ${signal?.aborted ? 'abort' : abort.signal.aborted ? 'timeout' : 'network'}`)
  } finally {
    clearTimeout(timer)
    signal?.removeEventListener('abort', cancel)
  }
}

/** `fetch` doesn't tell how much has been sent. */
const sendForm: PhoneHttp['uploadFile'] = ({ url, headers, fields, name, fileName, file, onProgress, signal }) => {
  const body = new FormData()
  for (const [key, value] of Object.entries(fields)) body.append(key, value)
  body.append(name, file, fileName)
  const transfer = new XMLHttpRequest()
  return new Promise((resolve, reject) => {
    transfer.open('POST', url)
    // The browser writes the multipart Content-Type itself, because only it knows the boundary
    // between the parts.
    for (const [key, value] of Object.entries(headers)) transfer.setRequestHeader(key, value)
    transfer.upload.onprogress = ({ loaded, total }) => onProgress(loaded / total)
    transfer.onload = () => resolve({ statusCode: transfer.status, headers: headersOf(transfer), body: transfer.responseText })
    // The message goes no further: `httpUpload` names the cause from its signals.
    transfer.onerror = transfer.onabort = () => reject(new Error('upload failed'))
    signal.addEventListener('abort', () => transfer.abort())
    transfer.send(body)
  })
}

/**
 * "Content-Type: text/html" is cut at its first colon into "Content-Type" and ": text/html";
 * `slice(1)` drops the colon. Later colons stay in the value.
 */
const headersOf = (transfer: XMLHttpRequest): Record<string, string> =>
  Object.fromEntries(
    transfer
      .getAllResponseHeaders()
      .split(/[\r\n]+/)
      .filter(Boolean)
      .map((line) => splitOnce(line, ':'))
      .map(([name, value]) => [name, value.slice(1).trim()]),
  )

/** The browser's client, for phones without one. Of services elsewhere it reads only the headers that they expose. */
const fetchText: PhoneHttp['sendRequest'] = async ({ url, timeout, ...init }): Promise<PhoneAnswer> => {
  const abort = new AbortController()
  const timer = setTimeout(() => abort.abort(), timeout)
  try {
    const response = await fetch(url, { ...init, signal: abort.signal, credentials: 'same-origin' })
    // The body is read inside the `try`, so the time-out covers it too, not just the wait for the
    // headers.
    return { statusCode: response.status, headers: Object.fromEntries(response.headers), body: await response.text() }
  } catch {
    throw new HttpFailure(abort.signal.aborted ? 'request:fail timeout' : 'request:fail network')
  } finally {
    clearTimeout(timer)
  }
}

export const browserHttp: PhoneHttp = { sendRequest: fetchText, uploadFile: sendForm }

const writeBody = (data: unknown, isForm?: boolean): string =>
  typeof data === 'string' ? data : isForm ? pairsOf(data).join('&') : JSON.stringify(data)

/**
 * An empty body is no JSON and comes back as an empty string; a bare "12" becomes the number 12.
 */
function readBody(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    return text
  }
}

/**
 * Undefined values are left out, null is written as "null", and objects and arrays go as JSON: `{
 * a: undefined, b: [1] }` gives "b=%5B1%5D".
 */
const pairsOf = (data: unknown): string[] =>
  Object.entries(data ?? {})
    .filter(([, value]) => value !== undefined)
    .map(([key, value]) => {
      const text = value !== null && typeof value === 'object' ? JSON.stringify(value) : String(value)
      return `${encodeURIComponent(key)}=${encodeURIComponent(text)}`
    })

/**
 * The pairs go before the hash, since a browser sends nothing after it: "/list?x=1#top" with `{ y:
 * 2 }` becomes "/list?x=1&y=2#top".
 */
function withQuery(url: string, data: unknown): string {
  const pairs = typeof data === 'object' ? pairsOf(data) : []
  if (!pairs.length) return url
  const [address, hash] = splitOnce(url, '#')
  return `${address}${address.includes('?') ? '&' : '?'}${pairs.join('&')}${hash}`
}

/**
 * The mark stays at the head of the second part, so `withQuery` can put the hash back as it was;
 * without a mark that part is empty.
 */
function splitOnce(text: string, mark: string): [string, string] {
  const at = text.indexOf(mark)
  return at < 0 ? [text, ''] : [text.slice(0, at), text.slice(at)]
}
