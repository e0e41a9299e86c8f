import { Hono, type Context } from 'hono'
import { createMiddleware } from 'hono/factory'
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

const form = 'application/x-www-form-urlencoded'
const isOf = (call: Call, type: string) => Boolean(call.req.header('Content-Type')?.startsWith(type))

/** What the app has put wrongly, not its user: flows fail on the status. */
export const misspoken = (message: string) => new Refusal(message, 400, 400)

/** The JSON body; an empty record when nothing was sent. Fields are checked by whoever reads them, or by `needs`. */
export async function bodyOf<Body extends object>(call: Call): Promise<Partial<Body>> {
  const text = await call.req.text()
  if (text && !isOf(call, 'application/json')) throw misspoken('请求格式错误：应为JSON')
  try {
    return text ? (JSON.parse(text) as Partial<Body>) : {}
  } catch {
    throw misspoken('请求格式错误：JSON不完整')
  }
}

/** The fields of a form, all of them text. */
export async function formOf<Field extends string>(call: Call): Promise<Partial<Record<Field, string>>> {
  const text = await call.req.text()
  if (text && !isOf(call, form)) throw misspoken('请求格式错误：应为表单')
  return Object.fromEntries(new URLSearchParams(text)) as Partial<Record<Field, string>>
}

/** Refuses a call without these fields, in the query of a GET or DELETE and else in the body. Stands behind `encrypted`. */
export const needs = (...fields: string[]) =>
  createMiddleware<ServiceEnv>(async (call, next) => {
    const isInQuery = ['GET', 'DELETE'].includes(call.req.method)
    const sent = isInQuery ? call.req.query() : await (isOf(call, form) ? formOf<string>(call) : bodyOf<Record<string, unknown>>(call))
    const missing = fields.filter((field) => (sent[field] ?? undefined) === undefined)
    if (missing.length) throw misspoken(`请求缺少参数：${missing.join('、')}`)
    await next()
  })

/** A single id; a list of one is none. */
export function idFrom(sent: unknown): string {
  if (typeof sent !== 'string' && typeof sent !== 'number') throw misspoken('请求参数错误：应为一个ID')
  return String(sent)
}

/** The whole address of something that these services serve. */
export const addressOf = (call: Call, path: string): string => new URL(path, call.req.url).href

export const storageAddress = (call: Call, path: string): string => addressOf(call, `/-/storage${path}`)
