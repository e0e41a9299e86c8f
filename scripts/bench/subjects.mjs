import { fileURLToPath } from 'node:url'
import { build, preview } from 'vite'
import vue from '@vitejs/plugin-vue'

const home = '/pages/index/index'
const nextPage = '/sub/home/pages/search/index'
export const contentOf = (path) => `[data-page="${path}"] .page-scroll`

/** Builds both and serves them alike, uncompressed. */
export async function serveSubjects() {
  const bareConfig = {
    configFile: false,
    root: fileURLToPath(new URL('bare', import.meta.url)),
    plugins: [vue()],
    build: { outDir: fileURLToPath(new URL('../../dist-bare', import.meta.url)), emptyOutDir: true },
  }
  return {
    /** `first` and `next` are what must show text on the first and on the opened page. */
    app: {
      ...(await serve({ mode: 'bench' })),
      first: contentOf(home),
      services: { home: '' },
      next: contentOf(nextPage),
      opener: '.nav-search-input',
      close: (page) => page.evaluate(() => history.back()),
    },
    bare: {
      ...(await serve(bareConfig)),
      first: '.list',
      next: '.detail',
      opener: 'li',
      close: (page) => page.click('button'),
    },
  }
}

/** Where the built subject stands, and its files. */
async function serve(config) {
  const { output } = await build({ ...config, logLevel: 'warn' })
  const server = await preview({ ...config, logLevel: 'warn', preview: { host: '127.0.0.1', port: 0 } })
  return { url: `http://127.0.0.1:${server.httpServer.address().port}/`, output }
}
