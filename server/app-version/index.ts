/*
 * Tells an app build whether a newer version is waiting, and serves a dummy package to download.
 * The update switch of the call's world decides whether there is an update and whether it is
 * forced, so a test can set it for itself.
 */
import { stream } from 'hono/streaming'
import { switches } from '../control'
import { nothing, ok } from '../lib/answers'
import { addressOf, service } from '../lib/service'

export const appVersion = service()

/** The last part of the path reads "<app key>-v3.9.6.0-official-android". */
appVersion.get('/v/:build', (call) => {
  const version = /-v(\d+)\.([\d.]+)-official-(android|ios)$/.exec(call.req.param('build'))
  const { update } = switches(call.var.world)
  if (!version || update === 'none') return nothing(call)
  return ok(call, {
    version: `${Number(version[1]) + 1}.0.0.0`,
    allowLowestVersion: '1.0.0.0',
    forceUpdate: update === 'forced' ? 0 : 1,
    description: '1. 景区门票支持家庭多人一次预订\n2. 弱网环境下订单页打开更快\n3. 修复若干已知问题',
    downloadUrl: addressOf(call, '/-/app-version/packages/varnelo.apk'),
    appStoreUrl: 'https://apps.example/varnelo',
  })
})

/**
 * 20 parts of 100,000 bytes make 2,000,000 bytes. With 80 ms after each, a download takes at least
 * 1.6 seconds.
 */
const [parts, partSize] = [20, 100_000]

/** Nothing that a phone could install, but it takes its time to arrive. */
appVersion.get('/packages/:file', (call) => {
  // Announced ahead of the body, so a client can work out its progress. It must equal what the
  // loop writes.
  call.header('Content-Length', String(parts * partSize))
  return stream(call, async (download) => {
    for (let part = 0; part < parts; part++) {
      await download.write(new Uint8Array(partSize))
      await download.sleep(80)
    }
  })
})
