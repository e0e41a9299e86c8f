import { createGenerator } from 'unocss'
import type { Plugin, Rolldown } from 'vite'
import config from '../uno.config.ts'

const source = 'virtual:start.css'
const resolved = '/__start.css'

/**
 * The utilities of the first frame: those of `main.ts` and of all that it imports. The sheet with
 * every utility of the app grows with each page, and the first paint would wait for it.
 * Development has no first sheet: there the one with every utility is always current.
 */
export const startStyles = (): Plugin => ({
  name: 'start-styles',
  resolveId: (id) => (id === source ? resolved : undefined),
  async load(id) {
    if (id !== resolved) return undefined
    if (this.environment.mode === 'dev') return ''
    const generator = await createGenerator(config)
    const { css } = await generator.generate(await codeOfStart(this))
    return css
  },
})

/** Read module by module, as the templates have become code by then and name all their parts. */
async function codeOfStart(context: Rolldown.PluginContext): Promise<string> {
  const seen = new Set<string>([resolved])
  let code = ''
  async function read(id: string): Promise<void> {
    if (seen.has(id) || /node_modules|\.css/.test(id)) return
    seen.add(id)
    const module = await context.load({ id, resolveDependencies: true })
    code += module.code ?? ''
    await Promise.all(module.importedIds.map(read))
  }
  const main = await context.resolve('/src/main.ts')
  if (main) await read(main.id)
  return code
}
