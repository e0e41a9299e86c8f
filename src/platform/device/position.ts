/*
 * Gets one reading of the position, from the phone's shell where there is one and else from the
 * browser, both within the same time limit and in the same shape.
 */
import { nativePhone } from './phone'

/** Where the phone is, in degrees of WGS 84. */
export interface DevicePosition {
  latitude: number
  longitude: number
  accuracy: number
  /**
   * Null when the device can't tell it, as with `speed`.
   */
  altitude: number | null
  speed: number | null
}

export interface PhonePositioning {
  getPosition(options: { precise: boolean; timeout: number }): Promise<DevicePosition>
}

/** Milliseconds. */
const timeout = 10_000

/** Rejects with the phone's own words. */
export const getDevicePosition = ({ precise }: { precise: boolean }): Promise<DevicePosition> =>
  nativePhone()?.getPosition({ precise, timeout }) ?? positionOfBrowser(precise)

const positionOfBrowser = (precise: boolean): Promise<DevicePosition> =>
  new Promise((resolve, reject) => {
    const { geolocation } = navigator
    if (!geolocation) return reject(new Error('getLocation:fail not supported'))
    // The browser's coordinates are inherited getters, which a spread like the one in `toGcj02`
    // would lose, so they are copied by name.
    geolocation.getCurrentPosition(
      ({ coords: { latitude, longitude, accuracy, altitude, speed } }) =>
        resolve({ latitude, longitude, accuracy, altitude, speed }),
      ({ message }) => reject(new Error(`getLocation:fail ${message}`)),
      { enableHighAccuracy: precise, timeout },
    )
  })
