import type { LocalKeys } from '../build/local-keys'
import { account } from './account'
import { Refusal } from './lib/answers'
import { service } from './lib/service'
import type { World } from './lib/world'
import { platform } from './platform'

/** Every service and the path below "/-/" that it answers. */
const services = {
  '/account': account,
  '/gateway/api': platform,
}

export function createServices(keys: LocalKeys) {
  const world: World = { keys }
  const app = service().basePath('/-')
  app.use(async (call, next) => {
    call.set('world', world)
    await next()
  })
  for (const [path, answers] of Object.entries(services)) app.route(path, answers)
  app.notFound((call) => {
    console.warn(`\x1b[31mno service answers ${call.req.method} ${call.req.path}\x1b[0m`)
    return call.json({ code: 404, msg: '' }, 404)
  })
  app.onError((error, call) => {
    if (error instanceof Refusal) return call.json({ code: error.code, msg: error.message }, error.status)
    console.error(`\x1b[31m${call.req.method} ${call.req.path} failed\x1b[0m`, error)
    return call.json({ code: 500, msg: '系统繁忙，请稍后再试' }, 500)
  })
  return app
}
