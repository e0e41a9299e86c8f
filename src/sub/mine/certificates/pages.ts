import { type PageName, pageUrl, usePage } from '@/platform/pages'

const certificatePage = (page: PageName<'/sub/mine/pages/special-certificate/'>, query = {}) => pageUrl(`/sub/mine/pages/special-certificate/${page}`, query)

/**
 * A certificate page is for the user himself, or for the guests of the travel agency that its address
 * names. The ways on stay with it.
 */
export function useActor() {
  const { agencyId } = usePage().query
  return {
    agencyId,
    certificatePage: (page: PageName<'/sub/mine/pages/special-certificate/'>, query = {}) => certificatePage(page, { ...query, agencyId }),
    myCertificates: (type?: string) =>
      agencyId
        ? pageUrl('/sub/mine/pages/travel-certificate/my-certificate/index', { isTravel: true, agencyId })
        : certificatePage('my-certificate/index', { id: type }),
  }
}
