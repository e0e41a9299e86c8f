import { Hono, type Context } from 'hono'
import { createMiddleware } from 'hono/factory'
import type { Person } from '../people'
import { misspoken } from './answers'
import type { World } from './world'

export interface ServiceEnv {
  Variables: {
    world: World
    /** The caller; only behind `signedIn` and its like. */
    person: Person
  }
}

export type Call = Context<ServiceEnv>

export const service = () => new Hono<ServiceEnv>()

const form = 'application/x-www-form-urlencoded'
const isOf = (call: Call, type: string) => Boolean(call.req.header('Content-Type')?.startsWith(type))

/** The JSON body; an empty record when nothing was sent. Fields are checked where they are read, or by `needs`. */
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

const refusing = (sentBy: (call: Call) => object | Promise<object>) => (...fields: string[]) =>
  createMiddleware<ServiceEnv>(async (call, next) => {
    const sent = Object.entries(await sentBy(call)).flatMap(([name, value]) => (value === null ? [] : [name]))
    const missing = fields.filter((field) => !sent.includes(field))
    if (missing.length) throw misspoken(`请求缺少参数：${missing.join('、')}`)
    await next()
  })

/** A single id; a list of one is none. */
export function idFrom(sent: unknown): string {
  if (typeof sent !== 'string' && typeof sent !== 'number') throw misspoken('请求参数错误：应为一个编号')
  return String(sent)
}

/** Refuses a call that lacks one of these fields in its address. */
export const needsInQuery = refusing((call) => call.req.query())

/** The same where a call has its fields: a GET in its address, any other in its body. Stands behind `encrypted`. */
export const needs = refusing((call) => (call.req.method === 'GET' ? call.req.query() : isOf(call, form) ? formOf(call) : bodyOf(call)))

/** The whole address of something that these services serve. */
export const addressOf = (call: Call, path: string): string => new URL(path, call.req.url).href

export const storageAddress = (call: Call, path: string): string => addressOf(call, `/-/storage${path}`)
