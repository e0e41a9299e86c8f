import { getCurrentPages } from '@/platform/pages'

/** The page that the user sees, with its route and query; nothing before the start. */
export const getCurrentPage = () => getCurrentPages().slice(-1)[0]

/** For what a tap still has to ask or load: whether the user has stayed on the page. */
export function watchStay(): () => boolean {
  const page = getCurrentPage()?.query
  return () => page === getCurrentPage()?.query
}
