import { gzipSync } from 'node:zlib'
import type { Plugin, Rolldown } from 'vite'

type Bundle = Rolldown.OutputBundle

export interface PageFiles {
  /** Gzipped bytes of the scripts and styles that the first content waits for. */
  start: number
  /** What each page needs beside the start, by its file. */
  pages: { page: string; files: number; size: number }[]
}

/** What each visitor pays for. The start and the usual page shall stay as they are while pages are added. */
const limits = {
  start: { most: 75_000, remedy: 'Load what the first frame can do without after it (`afterPaint`, `whenIdle`, a dynamic import).' },
  files: { usual: 15, most: 55, remedy: 'See which files they are in `dist/assets`; `build/chunks.ts` says what comes as one file.' },
  size: { usual: 85_000, most: 140_000, remedy: 'Load a library when its part of the page is needed, and name it in `build/chunks.ts`.' },
}

export function readPageFiles(bundle: Bundle): PageFiles {
  const chunks = Object.values(bundle).filter((file) => file.type === 'chunk')
  const sizes = new Map<string, number>()
  const sizeOf = (names: string[]) => names.reduce((sum, name) => sum + (sizes.get(name) ?? measure(name)), 0)
  function measure(name: string) {
    const file = bundle[name]
    const size = gzipSync(file.type === 'chunk' ? file.code : file.source).length
    sizes.set(name, size)
    return size
  }

  const start = filesOf(bundle, chunks.find(({ isEntry }) => isEntry)!.fileName)
  return {
    start: sizeOf([...start]),
    pages: chunks.flatMap(({ fileName, facadeModuleId }) => {
      const page = /\/src(\/(?:pages|sub)\/.*)\.vue$/.exec(facadeModuleId ?? '')?.[1]
      if (!page) return []
      const files = [...filesOf(bundle, fileName)].filter((file) => !start.has(file))
      return { page, files: files.length, size: sizeOf(files) }
    }),
  }
}

/** The file itself, its styles and all that they import. */
function filesOf(bundle: Bundle, name: string, found = new Set<string>()): Set<string> {
  const file = bundle[name]
  if (found.has(name) || file?.type !== 'chunk') return found
  found.add(name)
  file.viteMetadata?.importedCss.forEach((style) => found.add(style))
  file.imports.forEach((other) => filesOf(bundle, other, found))
  return found
}

export const median = (values: number[]) => [...values].sort((a, b) => a - b)[values.length >> 1]

function findExcess({ start, pages }: PageFiles): string[] {
  const excess = start > limits.start.most ? [`The start has ${start} bytes, ${limits.start.most} at most. ${limits.start.remedy}`] : []
  for (const kind of ['files', 'size'] as const) {
    const { usual, most, remedy } = limits[kind]
    const middle = median(pages.map((page) => page[kind]))
    if (middle > usual) excess.push(`${kind} of half the pages: ${middle}, ${usual} at most. ${remedy}`)
    for (const page of pages) if (page[kind] > most) excess.push(`${kind} of ${page.page}: ${page[kind]}, ${most} at most. ${remedy}`)
  }
  return excess
}

/** Refuses a deployment whose start or pages have grown beyond what a weak network carries. */
export const pageFiles = (): Plugin => ({
  name: 'page-files',
  apply: 'build',
  generateBundle: {
    order: 'post',
    handler(_, bundle) {
      const excess = findExcess(readPageFiles(bundle))
      if (excess.length) this.error(excess.join('\n'))
    },
  },
})
