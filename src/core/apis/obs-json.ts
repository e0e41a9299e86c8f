import { httpRequest } from '@/platform/http'
import { apiPrefixes } from '@/core/config'

/** JSON files that operators keep on the object storage. */
export async function fetchObsJson(path: string): Promise<unknown> {
  const { statusCode, data } = await httpRequest({ url: apiPrefixes.obs + path })
  if (statusCode !== 200 || typeof data === 'string') throw new Error(`${path} can't be read`)
  return data
}

/** Hands over a JSON file of the object storage; a file that can't be read calls nobody. */
export const loadObsJson = (path: string, callback: (content: unknown) => void): void =>
  void fetchObsJson(path).then(callback, () => undefined)

const files = new Map<string, unknown>()

/** A file that is fetched once a run. What came in its place isn't kept, so the next call tries again. */
export async function loadCachedObsJson<T>(path: string, isExpected: (content: unknown) => content is T): Promise<T> {
  const content = files.get(path) ?? (await fetchObsJson(`${path}.json`))
  if (!isExpected(content)) throw new Error(`${path} holds something else`)
  files.set(path, content)
  return content
}
