/** Waits before a picture that did not come is asked for again, in ms. */
const waits = [2000, 6000, 20_000]
const mark = 'data-broken'

const attempts = new WeakMap<HTMLImageElement, { src: string; count: number }>()

/** The address stays as it is; the browser loads it anew. */
function askAgain(picture: HTMLImageElement) {
  if (picture.isConnected && picture.hasAttribute(mark)) picture.setAttribute('src', picture.getAttribute('src') ?? '')
}

function onError({ target }: Event) {
  if (!(target instanceof HTMLImageElement)) return
  target.setAttribute(mark, '')
  const { src } = target
  const known = attempts.get(target)
  const count = known?.src === src ? known.count : 0
  attempts.set(target, { src, count: count + 1 })
  const wait = waits[count]
  if (wait) setTimeout(() => askAgain(target), wait)
}

/** Pictures that a weak network has dropped leave no torn sign behind, and come when they can. */
export function mendPictures() {
  document.addEventListener('error', onError, true)
  document.addEventListener('load', ({ target }) => target instanceof HTMLImageElement && target.removeAttribute(mark), true)
  window.addEventListener('online', () => {
    for (const picture of document.querySelectorAll<HTMLImageElement>(`img[${mark}]`)) askAgain(picture)
  })
}
