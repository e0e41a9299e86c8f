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
    const lines = routes
      .filter(({ path }) => existsSync(`src${path}.vue`))
      .map(({ path, meta }) => {
        const file = JSON.stringify(`/src${path}.vue`)
        // Nearly every start opens the entry page: it comes with the app's own code, not after it.
        return meta.isEntry
          ? `import * as entry from ${file}\nscreens[${JSON.stringify(path)}] = () => Promise.resolve(entry)`
          : `screens[${JSON.stringify(path)}] = () => import(${file})`
      })
    return `const screens = {}\n${lines.join('\n')}\nexport default screens`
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
