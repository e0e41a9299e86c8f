/*
 * Builds the tab bars as plain data: an entry holds a title, two icon addresses and the address of
 * the page it leads to. The personal bar and the bar for filing are lists made once, when the
 * module loads. The agency bar is worked out at the call from the overview and the agency handed
 * in, so a caller has to call again when either changes.
 */
import { type PageAddress, type PageName, pageUrl } from '@/platform/pages'
import type { TravelAgencyOverview } from '@/core/apis/travel-agency'
import { apiPrefixes } from '@/core/config'

/** The bars that lead between the main pages of certificates and travel agencies. */
export interface CertificateTabItem {
  title: string
  icon: string
  iconSelected: string
  url: PageAddress
}

export const certificateIcon = (name: string) => `${apiPrefixes.obs}/mine/special-certificate/${name}.png`

/**
 * `page` is the middle of the address alone: 'special-certificate/home' leads to
 * '/sub/mine/pages/special-certificate/home/index'.
 */
const tab = (title: string, [icon, iconSelected]: [string, string], page: PageName<'/sub/mine/pages/', '/index'>, query = {}): CertificateTabItem => ({
  title,
  icon: certificateIcon(icon),
  iconSelected: certificateIcon(iconSelected),
  url: pageUrl(`/sub/mine/pages/${page}/index`, query),
})

const icons = {
  home: ['tabs-icon-home', 'tabs-icon-home-selected'],
  filing: ['tabs-icon-home2', 'tabs-icon-home2-selected'],
  certificates: ['tabs-icon-certificate', 'tabs-icon-certificate-selected'],
  audits: ['tabs-icon-certificate2', 'tabs-icon-certificate2-selected'],
  subManagers: ['tab_icon_sub_manager', 'tab_icon_sub_manager_sel'],
  agency: ['tab_icon_my_travel_agency', 'tab_icon_my_travel_agency_sel'],
} satisfies Record<string, [string, string]>

export const travelFilingPage = '/sub/mine/pages/travel-certificate/travel-home/index'

export const personalCertificateTabs = [
  tab('去认证', icons.home, 'special-certificate/home'),
  tab('我的证件', icons.certificates, 'special-certificate/my-certificate'),
]

/** Before an agency has a qualification. */
export const travelFilingTabs = [
  tab('旅行社资质填报', icons.filing, 'travel-certificate/travel-home'),
  tab('审核列表', icons.audits, 'travel-certificate/audit-list'),
]

/** What an agency's people may open, each page for the same agency; a sub-manager sees his agency alone, whatever else he is. */
export function travelAgencyTabs({ adminFlag, subAdminFlag, hasSubAdminList, travelAgencyIds = [] }: TravelAgencyOverview = {}, agencyId?: string) {
  const forAgency = { isTravel: true, agencyId }
  const baseTabs = [
    tab('去认证', icons.home, 'special-certificate/home', forAgency),
    tab('我的证件', icons.certificates, 'travel-certificate/my-certificate', forAgency),
  ]
  // This has to be asked before `adminFlag`: a user with both flags gets three tabs, without the
  // audit list or the list of sub-managers.
  if (subAdminFlag) {
    // The caller's agency goes before the first one of the overview; with neither, `id` is
    // undefined.
    const id = agencyId ?? travelAgencyIds[0]
    return [...baseTabs, tab('我的旅行社', icons.agency, 'travel-certificate/my-travel-agency', { id, agencyId })]
  }
  const auditTab = tab('审核列表', icons.audits, 'travel-certificate/audit-list', forAgency)
  if (adminFlag && hasSubAdminList) {
    return [...baseTabs, auditTab, tab('子管理员列表', icons.subManagers, 'travel-certificate/sub-manager-list', { agencyId })]
  }
  // An administrator gets the audit list here only with at least one agency id, whereas the branch
  // above doesn't look at the ids. An empty overview ends here too, with the two base tabs.
  return adminFlag && travelAgencyIds.length ? [...baseTabs, auditTab] : baseTabs
}
