import { nativePhone } from './phone'

/** What the user answered, by the system's names of the permissions. */
export interface PermissionAnswer {
  granted: string[]
  /** May be asked for again. */
  refused: string[]
  /** Only the system's settings can change it. */
  refusedForGood: string[]
}

export type Authorization = 'authorized' | 'denied' | 'not determined'
export type AuthorizedDevice = 'camera' | 'album' | 'location' | 'microphone'

export interface PhonePermissions {
  hasPermissions(names: string[]): Promise<boolean>
  /** The system asks the user; settles with the answer. */
  requestPermissions(names: string[]): Promise<PermissionAnswer>
  authorizations(): Promise<Record<AuthorizedDevice, Authorization>>
  /** The app's own page in the system's settings; settles once it is open. */
  openAppSettings(): Promise<void>
}

/** A browser asks by itself when the device is used. */
export const hasPermissions = async (names: string[]) => (await nativePhone()?.hasPermissions(names)) ?? true

export const requestPermissions = async (names: string[]): Promise<PermissionAnswer> =>
  (await nativePhone()?.requestPermissions(names)) ?? { granted: names, refused: [], refusedForGood: [] }

/** What the user has decided so far; empty in a browser. */
export const getAuthorizations = async (): Promise<Partial<Record<AuthorizedDevice, Authorization>>> =>
  (await nativePhone()?.authorizations()) ?? {}

export const openAppSettings = async () => nativePhone()?.openAppSettings()
