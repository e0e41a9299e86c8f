import { Hono, type Context } from 'hono'
import type { Person } from '../people'
import { Refusal } from './answers'
import type { World } from './world'

export interface ServiceEnv {
  Variables: {
    world: World
    /** Who asks; only behind `signedIn` and its like. */
    person: Person
  }
}

export type Call = Context<ServiceEnv>

export const service = () => new Hono<ServiceEnv>()

/** The body, JSON or a form; an empty record when nothing was sent. Fields are checked by whoever reads them. */
export async function bodyOf<Body extends object>(call: Call): Promise<Partial<Body>> {
  const text = await call.req.text()
  if (call.req.header('Content-Type')?.startsWith('application/x-www-form-urlencoded')) {
    return Object.fromEntries(new URLSearchParams(text)) as Partial<Body>
  }
  try {
    return text ? (JSON.parse(text) as Partial<Body>) : {}
  } catch {
    throw new Refusal('请求格式错误', 400, 400)
  }
}

/** The whole address of something that these services serve. */
export const addressOf = (call: Call, path: string): string => new URL(path, call.req.url).href

export const storageAddress = (call: Call, path: string): string => addressOf(call, `/-/storage${path}`)
