/** Development: the app with its services at one address. `--host` opens it to the local network, `--port 3000` chooses the port. */
import { parseArgs } from 'node:util'
import { fail, prepareProject } from './lib/project.mjs'

// Comes before Vite is loaded, for it may install the packages; that is why Vite is imported
// dynamically below and not at the top.
prepareProject()
const { values: options } = parseArgs({ options: { host: { type: 'boolean' }, port: { type: 'string' } }, allowPositionals: true })
const { createServer } = await import('vite')

const server = await createServer({
  mode: 'development',
  logLevel: 'warn',
  clearScreen: false,
  server: { host: options.host, port: options.port && Number(options.port) },
}).catch((error) => fail(error.message))
const wanted = server.config.server.port
await server.listen()

const { port } = server.httpServer.address()
if (port !== wanted) console.info(`Port ${wanted} is taken, so the app uses ${port}.`)
/**
 * Network addresses come first, so with `--host` the one shown also works from other devices;
 * without them the local one is left.
 */
const [address] = server.resolvedUrls.network.concat(server.resolvedUrls.local)
console.info(`\n  Varnelo runs at ${address}\n  Ctrl-C ends it.\n`)

// `finally` ends the process even when closing the server fails.
for (const signal of ['SIGINT', 'SIGTERM']) {
  process.once(signal, () => void server.close().finally(() => process.exit(0)))
}
