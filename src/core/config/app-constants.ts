import { store } from '@/platform/storage'
import { apiPrefixes, buildEnv } from '.'
import { setting } from './settings'

/** One entry of a custom tab bar. */
export interface TabBarEntry {
  /** May carry a query. */
  pagePath: string
  iconPath: string
  selectedIconPath: string
  text: string
  /** Shows its icon as a large picture in the middle. */
  isSpecial: boolean
  /** Opens on top of the current page; the other entries are tab pages. */
  newPage?: boolean
  /** A larger icon without a label. */
  iconMode?: boolean
  /** Needs a signed-in user. */
  auth?: boolean
}

const tabIcon = (file: string) => `${apiPrefixes.obs}/tabbar/${file}`

const specialPage = (id: string) => `/pages/index/special?id=${id}`

/** Shown until the operators configure another one; also tells which paths are tab pages. */
const tabBar: readonly TabBarEntry[] = [
  {
    pagePath: '/pages/index/index',
    iconPath: tabIcon('home.png'),
    selectedIconPath: tabIcon('home_select.png'),
    text: '首页',
    isSpecial: false,
  },
  {
    pagePath: '/sub/destination/pages/home/index',
    iconPath: tabIcon('destination-new.png'),
    selectedIconPath: tabIcon('destination-new.png'),
    text: '目的地',
    isSpecial: false,
    newPage: true,
  },
  {
    pagePath: specialPage(setting('DISCOUNT_TICKETS_PAGE')),
    iconPath: tabIcon('reservation.gif'),
    selectedIconPath: tabIcon('reservation.gif'),
    text: '优惠门票',
    isSpecial: true,
    newPage: true,
  },
  {
    pagePath: specialPage(setting('TICKET_LINKAGE_PAGE')),
    iconPath: tabIcon('wallet.png'),
    selectedIconPath: tabIcon('wallet_select.png'),
    text: '票根联动',
    isSpecial: false,
    newPage: true,
  },
  {
    pagePath: '/pages/mine/index',
    iconPath: tabIcon('mine.png'),
    selectedIconPath: tabIcon('mine_select.png'),
    text: '我的',
    isSpecial: false,
  },
]

export const appConstants = Object.freeze({
  env: buildEnv.env,
  packageName: 'com.pexunra.varnelo',
  defaultPage: store.get('defaultPage'),
  /** Stands in wherever a position is needed and none is known. */
  location: { latitude: 26.598194, longitude: 106.70741 },
  /** The day from which the agreements hold. */
  releaseDate: '2024-8-28',
  /** The app's own WeChat mini-program. */
  wx: { originalId: setting('WX_ORIGINAL_ID') },
  A_APP_AMAP_WEB_SERVICE_URL: `${setting('MAP_SERVICE_HOST')}/v3/geocode/regeo`,
  storageKey: {
    homeLocation: 'homeLocation',
    currentLocation: 'currentLocation',
    city: 'city',
    cityList: 'cityList',
    historySearchRecord: 'historySearchRecord',
    userInfo: 'userInfo',
    UUID: 'uuid',
    interactItem: 'interactItem',
    detailStorage: 'detailStorage',
  },
  AI: { name: 'Tilo' },
  /** What the sibling shopping site knows the app by. */
  bazmoqu: { appKey: setting('SIBLING_SHOP_KEY'), endpointCode: setting('SIBLING_SHOP_ENDPOINT') },
  tabBar,
})
