/*
 * Builds the entries of a destination's tab bar, putting the destination's ids into the links of
 * its own pages. The map's link carries the session token and the user's position as well. Both
 * are read while the entries are built, so a list that is already built keeps the old values.
 */
import { pageUrl } from '@/platform/pages'
import { apiPrefixes, appConfig } from '@/core/config'
import type { TabBarEntry } from '@/core/config/app-constants'
import { destinationInfo, type DestinationInfo } from '@/core/service/destination-info'
import { sessionToken } from '@/core/session-token'
import { useLocationStore } from '@/core/stores/location'

export interface DestinationTabEntry extends TabBarEntry {
  toWebView?: boolean
  toTabBar?: boolean
  /** The mine tab shows this bar, too. */
  setStorage?: boolean
}

const icons = (name: string) => ({
  iconPath: `${apiPrefixes.obs}/destination/${name}.png`,
  selectedIconPath: `${apiPrefixes.obs}/destination/${name}_select.png`,
})

function mapQuery(scenicId?: string) {
  const { longitude, latitude } = useLocationStore().around
  // Half a position counts as none: if either coordinate is missing or 0, both go out as empty
  // strings.
  const position = longitude && latitude ? { longitude, latitude } : { longitude: '', latitude: '' }
  return { scenicId, token: sessionToken() ?? '', ...position }
}

/**
 * Without an argument the info is read at each call; ids that are undefined become empty strings.
 */
export function destinationTabEntries({ scenicId = '', reservationId = '', isOld = '' }: DestinationInfo = destinationInfo()): DestinationTabEntry[] {
  const spot = { isOld, scenicId, reservationId }
  return [
    { text: '名片', pagePath: pageUrl('/sub/destination/pages/card/index', spot), isSpecial: false, ...icons('card') },
    {
      text: '详情',
      pagePath: pageUrl('/sub/ticket/pages/detail/index', { fromDes: 1, ...spot }),
      isSpecial: false,
      ...icons('detail'),
    },
    {
      text: '导航',
      pagePath: pageUrl(appConfig.destinationMapUrl, mapQuery(scenicId)),
      isSpecial: true,
      toWebView: true,
      iconPath: `${apiPrefixes.obs}/destination/guildN.png`,
      selectedIconPath: `${apiPrefixes.obs}/destination/guild_selectN.png`,
    },
    { text: '推荐', pagePath: pageUrl('/sub/destination/pages/recommend/index', spot), isSpecial: false, auth: true, ...icons('recommend') },
    { text: '我的', pagePath: '/pages/mine/index', isSpecial: false, toTabBar: true, setStorage: true, ...icons('mine') },
  ]
}
