import { fileURLToPath } from 'node:url'
import { build, preview } from 'vite'
import vue from '@vitejs/plugin-vue'

const home = '/pages/index/index'
const nextPage = '/sub/home/pages/search/index'
const contentOf = (path) => `[data-page="${path}"] .page-scroll`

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
      url: await serve({ mode: 'trial' }),
      first: contentOf(home),
      services: { home: '' },
      next: contentOf(nextPage),
      async openBy(page) {
        await page.evaluate((path) => {
          const button = document.createElement('button')
          button.id = 'open-next'
          button.style = 'position: fixed; inset: 50% 0 auto; z-index: 9999; height: 60px'
          button.onclick = () => window.varneloPages.navigateTo(path)
          document.body.append(button)
        }, nextPage)
        return '#open-next'
      },
      close: (page) => page.evaluate(() => window.varneloPages.navigateBack()),
    },
    bare: {
      url: await serve(bareConfig),
      first: '.list',
      next: '.detail',
      openBy: async () => 'li',
      close: (page) => page.click('button'),
    },
  }
}

async function serve(config) {
  await build({ ...config, logLevel: 'warn' })
  const server = await preview({ ...config, logLevel: 'warn', preview: { host: '127.0.0.1', port: 0 } })
  return `http://127.0.0.1:${server.httpServer.address().port}/`
}
