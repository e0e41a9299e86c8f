import { getRequestListener } from '@hono/node-server'
import { createServer, type Connect, type Plugin, type ViteDevServer } from 'vite'
import { localKeys } from './local-keys.ts'

const isOurs = (url = '') => url.startsWith('/-/')

/** Mounts the development services under "/-/" of the development and preview servers. */
export const developmentServices = (): Plugin => ({
  name: 'development-services',
  configureServer(server) {
    server.middlewares.use(answerWith(() => loadFresh(server)))
  },
  /** The built app has no module server; the services bring their own, so that both load alike. */
  async configurePreviewServer({ config, middlewares, httpServer }) {
    const server = await createServer({
      mode: config.mode,
      // In the common folder it would replace the libraries that a running `npm start` serves.
      cacheDir: `${config.cacheDir}/services`,
      logLevel: 'warn',
      appType: 'custom',
      optimizeDeps: { noDiscovery: true, include: [] },
      server: { middlewareMode: true, hmr: false, ws: false, watch: null },
    })
    httpServer.on('close', () => void server.close())
    await loadFresh(server)
    middlewares.use(answerWith(() => loadFresh(server)))
  },
})

interface Services {
  fetch: (request: Request) => Response | Promise<Response>
}

function answerWith(services: () => Promise<Services>): Connect.NextHandleFunction {
  const listener = getRequestListener(async (request) => (await services()).fetch(request))
  return (request, response, next) => {
    if (isOurs(request.url)) void listener(request, response)
    else next()
  }
}

/** An edited service answers at once; what the services remember starts anew with it. */
async function loadFresh(server: ViteDevServer): Promise<Services> {
  const { createServices } = (await server.ssrLoadModule('/server/app.ts')) as typeof import('../server/app')
  if (createServices !== loaded.from) {
    loaded.from = createServices
    loaded.services = createServices(localKeys())
  }
  return loaded.services!
}

const loaded: { from?: unknown; services?: Services } = {}
