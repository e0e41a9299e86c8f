import { getCurrentPages, navigateBack, openPage, quietly, type PagePath } from '@/platform/pages'

/** Goes back to a page that is open below this one; else it takes this one's place. */
export function backOrRedirect(page: PagePath): void {
  const pages = getCurrentPages()
  const at = pages.findIndex(({ path }) => path === page)
  const above = pages.length - 1 - at
  if (at < 0) openPage(page, {}, { replace: true })
  else if (above) quietly(navigateBack(above))
}
