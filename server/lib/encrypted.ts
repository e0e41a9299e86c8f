import { createMiddleware } from 'hono/factory'
import { Refusal } from './answers'
import { decryptPayload, encryptPayload, signatureOf, type EncryptedPayload } from './cipher'
import { bodyOf, type Call, type ServiceEnv } from './service'

const clockTolerance = 10 * 60_000

/** The body must come encrypted and signed; the handler reads the plain one. The answer goes in plain. */
export const encryptedRequest = createMiddleware<ServiceEnv>(async (call, next) => {
  await openRequest(call)
  await next()
})

/** The answer goes encrypted, refusals too. Only those with an `errorCode` or a failing HTTP status stay plain. */
export const encryptedAnswer = createMiddleware<ServiceEnv>(async (call, next) => {
  await next()
  await sealAnswer(call)
})

/** Encrypted both ways. */
export const encrypted = createMiddleware<ServiceEnv>(async (call, next) => {
  await openRequest(call)
  await next()
  await sealAnswer(call)
})

async function sealAnswer(call: Call): Promise<void> {
  if (!call.res.ok) return
  const json = await call.res.clone().text()
  if ((JSON.parse(json) as { errorCode?: string }).errorCode) return
  const payload = encryptPayload(json, call.var.world.keys.app.publicKey)
  const headers = new Headers(call.res.headers)
  headers.delete('content-length')
  call.res = new Response(JSON.stringify(payload), { status: call.res.status, headers })
}

async function openRequest(call: Call): Promise<void> {
  const timestamp = Number(call.req.header('timestamp'))
  if (!timestamp || timestamp > Date.now() + clockTolerance) throw new Refusal('手机时间不准，请校准后重试', 4001)
  const { requestData, encrypted } = await bodyOf<EncryptedPayload>(call)
  if (!requestData || !encrypted) throw new Refusal('请求未加密', 4002)
  const json = decryptPayload({ requestData, encrypted }, call.var.world.keys.services.privateKey)
  if (!json) throw new Refusal('请求解密失败', 4003)
  const body: unknown = JSON.parse(json)
  if (call.req.header('sign') !== signatureOf(Object(body))) throw new Refusal('签名错误', 4004)
  call.req.raw = new Request(call.req.url, { method: call.req.method, headers: call.req.raw.headers, body: json })
  call.req.bodyCache = {}
}
