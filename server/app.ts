import { Hono } from 'hono'
import type { LocalKeys } from '../build/local-keys'

export function createServices(_keys: LocalKeys) {
  const app = new Hono().basePath('/-')
  app.notFound((context) => {
    console.warn(`\x1b[31mno service answers ${context.req.method} ${context.req.path}\x1b[0m`)
    return context.json({ code: 404, msg: '' }, 404)
  })
  return app
}
