import { createMiddleware } from 'hono/factory'
import { ok } from './lib/answers'
import { bodyOf, service, type ServiceEnv } from './lib/service'
import { perWorld } from './lib/world'

const faultAnswers = {
  fail: () => Response.json({ code: 500, msg: '系统繁忙，请稍后再试' }, { status: 500 }),
  refuse: () => Response.json({ code: 500, msg: '当前访问人数较多，请稍后再试' }),
  expire: () => Response.json({ code: 401, msg: '登录已过期，请重新登录' }, { status: 401 }),
  text: () => new Response('<html><body>502 Bad Gateway</body></html>', { headers: { 'Content-Type': 'text/html' } }),
  broken: () => new Response('{"code":200,"data":{"rec', { headers: { 'Content-Type': 'application/json' } }),
  /** Answers as ever, after `delay`. */
  slow: () => undefined,
}

interface Fault {
  /** Any part of the path. */
  path: string
  kind: keyof typeof faultAnswers
  /** Calls that it spoils; without it every one until the faults are cleared. */
  times?: number
  /** Milliseconds before the answer. */
  delay?: number
}

const faults = perWorld((): Fault[] => [])

/** What start-up finds; off in a new world. */
interface Switches {
  update: 'none' | 'optional' | 'forced'
  notice: boolean
  /** Id of the decorated page that stands in for the home. */
  home: string
  /** Base64 of a JPEG in place of every drawn picture: browsers treat drawings unlike photographs. */
  photo: string
}

export const switches = perWorld((): Switches => ({ update: 'none', notice: false, home: '', photo: '' }))

/** Spoils the calls that somebody asked it to. */
export const spoil = createMiddleware<ServiceEnv>(async (call, next) => {
  const fault = faults(call.var.world).find(({ path, times }) => call.req.path.includes(path) && times !== 0)
  if (!fault || call.req.path.startsWith('/-/control')) return next()
  if (fault.times) fault.times -= 1
  const delay = fault.delay ?? (fault.kind === 'slow' ? 3000 : 0)
  if (delay) await new Promise((resolve) => setTimeout(resolve, delay))
  return faultAnswers[fault.kind]() ?? next()
})

export const control = service()

control.post('/faults', async (call) => {
  const { path, kind, times, delay } = await bodyOf<Fault>(call)
  if (!path || !kind || !(kind in faultAnswers)) {
    return call.json({ code: 400, msg: `give path and kind: ${Object.keys(faultAnswers).join(', ')}` }, 400)
  }
  faults(call.var.world).unshift({ path, kind, times, delay })
  return ok(call)
})

control.delete('/faults', (call) => {
  faults(call.var.world).length = 0
  return ok(call)
})

control.post('/switches', async (call) => {
  const chosen = await bodyOf<Switches>(call)
  return ok(call, Object.assign(switches(call.var.world), chosen))
})
