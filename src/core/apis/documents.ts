import { httpRequest } from '@/platform/http'
import { readRecord } from '@/core/utils/json'

/** A public file beside the services: it gets no session. */
export async function getDocument<T extends object>(url: string): Promise<Partial<T> | undefined> {
  const { statusCode, data } = await httpRequest({ url, headers: { 'Content-Type': 'application/json' } })
  return statusCode === 200 && data ? readRecord<T>(data) : undefined
}
