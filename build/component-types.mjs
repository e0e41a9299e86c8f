/*
 * Finds every `.vue` file below src/components and writes src/components.d.ts, which declares them
 * as global components of Vue. It runs as a script, or through the Vite plugin, which writes the
 * list when the server starts and again when a component comes or goes. The paths are relative, so
 * both must run in the project's root.
 */
import { readdirSync, writeFileSync } from 'node:fs'
import { basename } from 'node:path'
import { fileURLToPath } from 'node:url'

const folder = 'src/components'
/**
 * `page-frame` becomes `PageFrame`. Folders don't enter the name, so file names must differ across
 * them.
 */
const pascal = (name) => name.replace(/(?:^|-)(\w)/g, (_, letter) => letter.toUpperCase())

/** Tells the type checker of the tags in src/components that need no import. */
export function writeComponentTypes() {
  const files = readdirSync(folder, { recursive: true }).map((file) => file.replaceAll('\\', '/'))
  const lines = files
    .filter((file) => file.endsWith('.vue'))
    .sort()
    .map((file) => `    ${pascal(basename(file, '.vue'))}: typeof import('./components/${file}')['default']`)
  writeFileSync(
    'src/components.d.ts',
    `/* Written by build/component-types.mjs. */\nexport {}\n\ndeclare module 'vue' {\n  interface GlobalComponents {\n${lines.join('\n')}\n  }\n}\n`,
  )
}

/** Keeps them true while the development server runs. */
export const componentTypes = () => ({
  name: 'component-types',
  configureServer({ watcher }) {
    const refresh = (file) => {
      if (/\/src\/components\/.*\.vue$/.test(file)) writeComponentTypes()
    }
    writeComponentTypes()
    watcher.on('add', refresh).on('unlink', refresh)
  },
})

if (process.argv[1] === fileURLToPath(import.meta.url)) writeComponentTypes()
