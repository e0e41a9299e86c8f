/** Old web views keep the moment to themselves. */
const atTheLatest = 5000

/** Settles once the user sees something: the time for work that may wait. */
export const firstContentPainted = () =>
  new Promise<void>((resolve) => {
    setTimeout(resolve, atTheLatest)
    const observer = new PerformanceObserver((paints) => {
      if (!paints.getEntriesByName('first-contentful-paint').length) return
      observer.disconnect()
      resolve()
    })
    observer.observe({ type: 'paint', buffered: true })
  })
