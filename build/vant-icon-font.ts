import { mkdirSync, renameSync, writeFileSync } from 'node:fs'
import { resolve } from 'node:path'
import type { Plugin } from 'postcss'

const file = resolve('node_modules/.cache/vant-icons.woff2')

/**
 * Vant's icons come as a font inside the style sheet, which every first paint would wait for.
 * As a file of its own it loads beside the page; its fallback on a foreign host goes.
 */
export const vantIconFont = (): Plugin => ({
  postcssPlugin: 'vant-icon-font',
  Declaration: {
    src(declaration) {
      const font = /^url\(data:font\/woff2;[^,]*base64,([^)]+)\)/.exec(declaration.value)?.[1]
      if (!font || !declaration.source?.input.file?.includes('/vant/')) return
      mkdirSync('node_modules/.cache', { recursive: true })
      // Another build may be reading it.
      writeFileSync(`${file}.${process.pid}`, Buffer.from(font, 'base64'))
      renameSync(`${file}.${process.pid}`, file)
      declaration.value = `url("${file.replaceAll('\\', '/')}") format("woff2")`
    },
  },
})
