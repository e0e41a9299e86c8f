/** The script that the app begins with: its name ends otherwise in each build. */
const entryOf = (page: Document) => page.querySelector('script[type="module"][src]')?.getAttribute('src') ?? ''
const stemOf = (entry: string) => entry.split('-')[0]

const patience = 5000
const memory = 'left-build'

/** Whether the app's address leads to another build by now; a network's own page is none. */
async function isReplaced(running: string): Promise<boolean> {
  const abort = new AbortController()
  const timer = setTimeout(() => abort.abort(), patience)
  try {
    const answer = await fetch(location.href, { cache: 'no-store', signal: abort.signal })
    const offered = entryOf(new DOMParser().parseFromString(await answer.text(), 'text/html'))
    return offered !== running && stemOf(offered) === stemOf(running)
  } catch {
    return false
  } finally {
    clearTimeout(timer)
  }
}

/**
 * An update takes away the pages that the running build hasn't loaded yet. The new one opens them after a reload: once,
 * for a cache on the way may hand out the old one again. Answers whether it begins; not for who has left meanwhile.
 */
export async function beginNewBuild(stays: () => boolean): Promise<boolean> {
  const running = entryOf(document)
  if (!(await isReplaced(running)) || !stays()) return false
  try {
    if (sessionStorage.getItem(memory) === running) return false
    sessionStorage.setItem(memory, running)
  } catch {
    return false
  }
  location.reload()
  return true
}
