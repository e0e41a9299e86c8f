import { existsSync } from 'node:fs'
import type { Plugin } from 'vite'
import { routes } from '../src/core/config/routes.ts'

const id = 'virtual:pages'
const resolved = `\0${id}`

/**
 * The screens of the route table: a page is found by its path, without registration.
 * Only files of the table become entries; the parts that stand beside a page stay in its chunk.
 */
export const pageScreens = (): Plugin => ({
  name: 'page-screens',
  resolveId: (source) => (source === id ? resolved : undefined),
  load(source) {
    if (source !== resolved) return
    const screens = routes
      .filter(({ path }) => existsSync(`src${path}.vue`))
      .map(({ path }) => `  ${JSON.stringify(path)}: () => import(${JSON.stringify(`/src${path}.vue`)}),`)
    return `export default {\n${screens.join('\n')}\n}`
  },
  configureServer(server) {
    const refresh = (file: string) => {
      if (!/\/(pages|sub)\/.*\.vue$/.test(file)) return
      const module = server.moduleGraph.getModuleById(resolved)
      if (module) server.moduleGraph.invalidateModule(module)
    }
    server.watcher.on('add', refresh).on('unlink', refresh)
  },
})
