/** The script that the app begins with is called otherwise in each build. */
const entryOf = (page: Document) => page.querySelector('script[type="module"][src]')?.getAttribute('src') ?? ''

const patience = 5000
const memory = 'left-build'

/**
 * Whether the app's address leads to another build by now. An update takes away the pages that the running one hasn't
 * loaded yet; the new one opens them after a reload. True once for each build: a cache on the way may hand out the old one again.
 */
export async function isReplaced(): Promise<boolean> {
  const abort = new AbortController()
  const timer = setTimeout(() => abort.abort(), patience)
  try {
    const answer = await fetch(location.href, { cache: 'no-store', signal: abort.signal })
    const offered = entryOf(new DOMParser().parseFromString(await answer.text(), 'text/html'))
    const running = entryOf(document)
    if (!offered || offered === running || sessionStorage.getItem(memory) === running) return false
    sessionStorage.setItem(memory, running)
    return true
  } catch {
    return false
  } finally {
    clearTimeout(timer)
  }
}
