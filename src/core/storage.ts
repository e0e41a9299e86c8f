import { store } from '@/platform/storage'

/** One store entry a domain, holding the JSON text of a record. */
export const StorageDomain = {
  user: 'user',
  permission: 'permission',
  location: 'location',
  systemInfo: 'systemInfo',
  hotel: 'sub-hotel',
  food: 'sub-food',
  destination: 'sub-destination',
  ticket: 'sub-ticket',
  enjoy: 'sub-enjoy',
  message: 'sub-message',
  footprint: 'sub-footprint',
  mine: 'sub-mine',
  orderList: 'orderList',
  homeSearch: 'home-search',
  road: 'road',
  travel: 'sub-travel',
  /** Forms that were left half filled; see `use-draft.ts`. */
  draft: 'draft',
} as const
export type StorageDomain = (typeof StorageDomain)[keyof typeof StorageDomain]

export const StorageKey = {
  token: 'token',
  refreshToken: 'refreshToken',
  memberToken: 'memberToken',
  userInfo: 'userInfo',
  /** Personalised recommendations; absent means on. */
  recommend: 'recommend',
  touristId: 'touristId',
  initCustomerServiceUnread: 'initCustomerServiceUnread',
  alipayOauth: 'alipayOauth',
  /** The user as the partner travel platform knows him. */
  partnerUser: 'partnerUser',
  /** Opens the drafts. */
  draftKey: 'draftKey',
  /** The ticket that was opened last, for gates without a network. */
  shownCodes: 'shownCodes',
  /** The order that the cashier was opened for, until its answer is there. */
  orderAtCashier: 'orderAtCashier',
  /** In domain `orderList`: the order lists have to load again. */
  orderListRefresh: 'orderListRefresh',
  /** In domain `location`. */
  locationWithCache: 'location-with-cache',
  /** Entries of their own, outside the domains. */
  userName: 'userName',
  unionId: 'unionId',
  openId: 'openId',
  sessionKey: 'sessionKey',
  /** The member grade that was seen last, and whose it is. */
  currentGradeSeq: 'currentGradeSeq',
  currentGradeMember: 'currentGradeMember',
  /** The shown codes of a user whose session the services have ended; see `codes-aside.ts`. */
  codesAside: 'codesAside',
} as const

export const LocationKey = {
  latitude: 'latitude',
  longitude: 'longitude',
  regionCode: 'regionCode',
  regionName: 'regionName',
  tmpMin: 'tmpMin',
  tmpMax: 'tmpMax',
  cityIndex: 'cityIndex',
  cityList: 'cityList',
  condCode: 'condCode',
} as const

export const PermissionKey = { location: 'location' } as const

type Fields = Record<string, unknown>

/** Text that isn't a JSON record reads as empty. */
function readDomain(domain: StorageDomain): Fields {
  const text = store.get(domain)
  // Most domains are absent at start, and an error costs a slow phone milliseconds.
  if (!text) return {}
  try {
    const value: unknown = JSON.parse(text)
    return typeof value === 'object' && value !== null ? (value as Fields) : {}
  } catch {
    return {}
  }
}

/** The type is what the writer of the key promises; nothing when domain or key is absent. */
export const getStorage = <T = unknown>(key: string, domain: StorageDomain = StorageDomain.user): T | undefined =>
  readDomain(domain)[key] as T | undefined

/** Whose data the phone holds; nothing for a guest. */
export const signedInUserId = () => getStorage<{ userId?: string }>(StorageKey.userInfo)?.userId

/** Several keys in one write. False when the phone refuses it; a value of nothing removes its key. */
export const setStorageFields = (fields: object, domain: StorageDomain): boolean =>
  store.set(domain, JSON.stringify({ ...readDomain(domain), ...fields }))

export const setStorage = (key: string, value: unknown, domain: StorageDomain = StorageDomain.user): boolean =>
  setStorageFields({ [key]: value }, domain)

/** A key of a domain, a whole domain, or everything there is. */
export function removeStorage(target?: { key?: string; domain?: StorageDomain }): void {
  if (!target) return store.clear()
  const { key, domain = StorageDomain.user } = target
  if (!key) return store.remove(domain)
  const { [key]: _removed, ...rest } = readDomain(domain)
  store.set(domain, JSON.stringify(rest))
}

/** What the phone knows of itself and of the place where it is; it stays when the user changes. */
const ofPhone: StorageDomain[] = [StorageDomain.systemInfo, StorageDomain.permission, StorageDomain.location, StorageDomain.destination]

/** All other domains are somebody's and end with his session, so a new one does too. `codes-aside.ts` keeps his codes before. */
export function forgetSession(): void {
  for (const domain of Object.values(StorageDomain)) if (!ofPhone.includes(domain)) store.remove(domain)
}

/** For an account that is gone: what a sign-out leaves for its user's return. */
export function forgetAccount(): void {
  const { location, destination } = StorageDomain
  const { userName, unionId, openId, sessionKey, currentGradeSeq, currentGradeMember, codesAside } = StorageKey
  for (const entry of [location, destination, userName, unionId, openId, sessionKey, currentGradeSeq, currentGradeMember, codesAside]) store.remove(entry)
}
