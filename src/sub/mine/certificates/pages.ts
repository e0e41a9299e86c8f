import { navigateTo, type PageName, pageUrl } from '@/platform/pages'

/** The ways between the certificate pages. */
export const certificatePage = (page: PageName<'/sub/mine/pages/special-certificate/'>, query = {}) => pageUrl(`/sub/mine/pages/special-certificate/${page}`, query)

export const openAuthStepThree = (contactId: string, type: string) => navigateTo(certificatePage('auth/third', { id: type, contactId }))

export const openUpdateStepThree = (contactId: string, certificateId: string) =>
  navigateTo(certificatePage('my-certificate/up-certificate/third', { id: certificateId, contactId }))

export const openMyCertificates = (type: string) => navigateTo(certificatePage('my-certificate/index', { id: type }))

/** Where the certificates of whoever the user acts for are listed. */
export const myCertificatesUrl = (isForAgency: boolean) =>
  isForAgency
    ? pageUrl('/sub/mine/pages/travel-certificate/my-certificate/index', { isTravel: true })
    : certificatePage('my-certificate/index')
