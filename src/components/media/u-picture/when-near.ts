type Wake = () => void

/** Fixed bodies of pages aren't in what scrolls around them. */
const scrollAreas = '.decoration-scroll-area, .u__page__scroll, .page-scroll'

/** What waits, by the element that is watched for it. */
const waiting = new WeakMap<Element, Set<Wake>>()
/** One for each area that scrolls. */
const observers = new Map<Element | null, IntersectionObserver>()

function observerOf(area: Element | null): IntersectionObserver {
  const known = observers.get(area)
  if (known) return known
  const observer = new IntersectionObserver(
    (entries) => {
      for (const { isIntersecting, target } of entries) {
        if (!isIntersecting) continue
        observer.unobserve(target)
        waiting.get(target)?.forEach((wake) => wake())
        waiting.delete(target)
      }
    },
    { root: area, rootMargin: '300px 0px' },
  )
  observers.set(area, observer)
  // Pages come and go with their areas.
  for (const old of observers.keys()) if (old && !old.isConnected) observers.delete(old)
  return observer
}

/**
 * Calls once when the element comes near what is seen of its page; the answer stops the wait.
 * The slides of a swiper wake together, so that none is empty when it slides in.
 */
export function whenNear(element: Element, wake: Wake): () => void {
  const target = element.closest('.u-swiper:not(.u-swiper-fit)') ?? element
  const others = waiting.get(target)
  if (others) others.add(wake)
  else {
    waiting.set(target, new Set([wake]))
    observerOf(target.closest(scrollAreas)).observe(target)
  }
  return () => void waiting.get(target)?.delete(wake)
}
