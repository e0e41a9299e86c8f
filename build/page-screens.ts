import { existsSync } from 'node:fs'
import type { Plugin } from 'vite'
import { routes } from '../src/core/config/routes.ts'

const ids = ['virtual:pages', 'virtual:pages/others']
const resolved = ids.map((id) => `\0${id}`)

const written = () => routes.filter(({ path }) => existsSync(`src${path}.vue`))
const fileOf = (path: string) => JSON.stringify(`/src${path}.vue`)

/** Nearly every start opens the entry page: it comes with the app's own code, not after it. */
const entry = () => written().filter(({ meta }) => meta.isEntry)
const others = () => written().filter(({ meta }) => !meta.isEntry)

/** Where the other screens lie is a long list, so it has a file of its own. */
const start = () => `
const screens = {}
${entry().map(({ path }) => `import * as entry from ${fileOf(path)}\nscreens[${JSON.stringify(path)}] = () => Promise.resolve(entry)`).join('\n')}
export const loadOthers = () => import('${ids[1]}')
for (const path of ${JSON.stringify(others().map(({ path }) => path).join())}.split(','))
  screens[path] = () => loadOthers().then(({ default: others }) => others[path]())
export default screens`

const rest = () => `export default {
${others().map(({ path }) => `${JSON.stringify(path)}: () => import(${fileOf(path)}),`).join('\n')}
}`

/**
 * The screens of the route table: a page is found by its path, without registration.
 * Only files of the table become entries; the parts that stand beside a page stay in its chunk.
 */
export const pageScreens = (): Plugin => ({
  name: 'page-screens',
  resolveId: (source) => resolved[ids.indexOf(source)],
  load: (source) => [start, rest][resolved.indexOf(source)]?.(),
  configureServer(server) {
    const refresh = (file: string) => {
      if (!/\/(pages|sub)\/.*\.vue$/.test(file)) return
      for (const id of resolved) {
        const module = server.moduleGraph.getModuleById(id)
        if (module) server.moduleGraph.invalidateModule(module)
      }
    }
    server.watcher.on('add', refresh).on('unlink', refresh)
  },
})
