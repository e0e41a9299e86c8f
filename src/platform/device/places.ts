import { nativePhone } from './phone'

export interface Place {
  latitude: number
  longitude: number
  name?: string
  address?: string
}

export interface PhonePlaces {
  /** The system's map view; settles when it has opened. */
  showPlace(place: Place): Promise<void>
  /** The system's place chooser; rejects when the user gives up. */
  choosePlace(near?: Partial<Place>): Promise<Place>
  hasApp(packageName: string): Promise<boolean>
  /** Hands an address to another app, or to the one that the system has for it. */
  openAddress(address: string, packageName?: string): Promise<void>
}

const unsupported = (what: string) => Promise.reject(new Error(`${what}:fail not supported`))

/** Whether the system has a map view of its own. */
export const hasMapView = () => Boolean(nativePhone())

export const showPlace = (place: Place): Promise<void> => nativePhone()?.showPlace(place) ?? unsupported('openLocation')

export const choosePlace = (near?: Partial<Place>): Promise<Place> =>
  nativePhone()?.choosePlace(near) ?? unsupported('chooseLocation')

export const hasApp = async (packageName: string) => (await nativePhone()?.hasApp(packageName)) ?? false

export async function openAddress(address: string, packageName?: string): Promise<void> {
  const phone = nativePhone()
  if (phone) await phone.openAddress(address, packageName)
  else window.open(address, '_blank', 'noopener')
}
