import { getCurrentPages, navigateBack, parsePageUrl, redirectTo, type PageAddress } from '@/platform/pages'

const isStep = ({ path }: { path: string }) => /\/special-certificate\/(home|auth|my-certificate\/up-certificate)\//.test(path)

/**
 * Ends the filing or changing of a certificate at `url`: back to that page if it is one of the steps or lies right
 * below them, else it takes their place. What lies deeper, as an order, stays.
 */
export async function leaveSteps(url: PageAddress): Promise<void> {
  const pages = getCurrentPages()
  const first = pages.map(isStep).lastIndexOf(false) + 1
  const at = pages.map(({ path }) => path).lastIndexOf(parsePageUrl(url).path)
  const isOpen = at >= Math.max(0, first - 1)
  await navigateBack(pages.length - 1 - (isOpen ? at : first))
  if (!isOpen) await redirectTo(url)
}

/** How many pages below the visible one the order form lies that needs the certificate; -1 without one. */
const stepsToOrder = () =>
  getCurrentPages()
    .reverse()
    .findIndex(({ path }) => path === '/sub/ticket/pages/pay/index')

export const isForOrder = () => stepsToOrder() >= 0
export const backToOrder = () => navigateBack(stepsToOrder())
