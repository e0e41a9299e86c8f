import type { Plugin } from 'vite'
import { routes } from '../src/core/config/routes.ts'

const ids = ['virtual:pages', 'virtual:pages/others']
const resolved = ids.map((id) => `\0${id}`)

const fileOf = (path: string) => JSON.stringify(`/src${path}.vue`)

/**
 * Nearly every start opens the entry page: it comes with the app's own code, not after it.
 * The others are known by the route table alone.
 */
const start = () => `
import { routes } from '/src/core/config/routes.ts'
${routes.filter(({ meta }) => meta.isEntry).map(({ path }) => `import * as entry from ${fileOf(path)}`).join('\n')}
export const loadOthers = () => import('${ids[1]}')
const screens = {}
for (const { path, meta } of routes)
  screens[path] = () => meta.isEntry ? Promise.resolve(entry) : loadOthers().then(({ default: others }) => others[path]())
export default screens`

/** Where the other screens lie is a long list, so it has a file of its own. What nearly all of them use comes with it. */
const rest = () => `
import '/src/static/styles/utilities.ts'
import '/src/components/frames/page-frame.vue'
export default {
${routes.filter(({ meta }) => !meta.isEntry).map(({ path }) => `${JSON.stringify(path)}: () => import(${fileOf(path)}),`).join('\n')}
}`

/**
 * The screens of the route table: a page is found by its path, without registration.
 * Only files of the table become entries; the parts that stand beside a page stay in its chunk.
 */
export const pageScreens = (): Plugin => ({
  name: 'page-screens',
  resolveId: (source) => resolved[ids.indexOf(source)],
  load: (source) => [start, rest][resolved.indexOf(source)]?.(),
})
