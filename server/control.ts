import { createMiddleware } from 'hono/factory'
import { ok } from './lib/answers'
import { decryptPayload, encryptPayload, type EncryptedPayload } from './lib/cipher'
import { bodyOf, service, type Call, type ServiceEnv } from './lib/service'
import { perWorld } from './lib/world'

const gatewayPage = () => new Response('<html><body>502 Bad Gateway</body></html>', { headers: { 'Content-Type': 'text/html' } })

/** What comes in place of the service. */
const refusals = {
  fail: () => Response.json({ code: 500, msg: '系统繁忙，请稍后再试' }, { status: 500 }),
  refuse: () => Response.json({ code: 500, msg: '当前访问人数较多，请稍后再试' }),
  expire: () => Response.json({ code: 401, msg: '登录已过期，请重新登录' }, { status: 401 }),
  barred: () => new Response('<html><body>401 Unauthorized</body></html>', { status: 401, headers: { 'Content-Type': 'text/html' } }),
  text: gatewayPage,
  broken: () => new Response('{"code":200,"data":{"rec', { headers: { 'Content-Type': 'application/json' } }),
}

/** What becomes of the answer of a service that has done its work. */
const distortions = {
  slow: ({ res }: Call) => res,
  lost: gatewayPage,
  nulls: withNulls,
}

interface Fault {
  /** Any part of the path; without it every call is spoilt. */
  path?: string
  kind: keyof typeof refusals | keyof typeof distortions
  /** What `nulls` empties, wherever it stands. */
  fields?: string[]
  /** Calls that it spoils; without it every one until the faults are cleared. */
  times?: number
  /** Milliseconds before the answer. */
  delay?: number
}

async function withNulls({ res, var: { world } }: Call, { fields = ['data'] }: Fault): Promise<Response> {
  if (!res.headers.get('content-type')?.includes('json')) return res
  const { publicKey, privateKey } = world.keys.app
  const sent = await res.text()
  const payload = JSON.parse(sent) as Partial<EncryptedPayload>
  const plain = payload.encrypted ? decryptPayload(payload as EncryptedPayload, privateKey) : sent
  const answer: unknown = JSON.parse(plain ?? '', (name, value: unknown) => (fields.includes(name) ? null : value))
  const { status, headers } = res
  headers.delete('content-length')
  return Response.json(payload.encrypted ? encryptPayload(JSON.stringify(answer), publicKey) : answer, { status, headers })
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
  /** At least so many orders for the member. */
  orders: number
}

export const switches = perWorld((): Switches => ({ update: 'none', notice: false, home: '', photo: '', orders: 0 }))

/** Spoils the calls that somebody asked it to. */
export const spoil = createMiddleware<ServiceEnv>(async (call, next) => {
  const fault = faults(call.var.world).find(({ path = '', times }) => call.req.path.includes(path) && times !== 0)
  if (!fault || call.req.path.startsWith('/-/control')) return next()
  const { kind, delay = kind === 'slow' ? 3000 : 0 } = fault
  if (fault.times) fault.times -= 1
  if (delay) await new Promise((resolve) => setTimeout(resolve, delay))
  if (kind in refusals) return refusals[kind as keyof typeof refusals]()
  await next()
  call.res = await distortions[kind as keyof typeof distortions](call, fault)
})

export const control = service()

control.post('/faults', async (call) => {
  const fault = await bodyOf<Fault>(call)
  const kinds = Object.keys({ ...refusals, ...distortions })
  if (!fault.kind || !kinds.includes(fault.kind)) return call.json({ code: 400, msg: `give a kind: ${kinds.join(', ')}` }, 400)
  faults(call.var.world).unshift(fault as Fault)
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
