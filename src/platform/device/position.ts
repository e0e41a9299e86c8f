/** Where the phone is, in degrees of WGS 84. */
export interface DevicePosition {
  latitude: number
  longitude: number
  accuracy: number
  altitude: number | null
  speed: number | null
}

const patience = 10_000

/** Asks the user for the permission where it is needed; rejects with the phone's own words. */
export const getDevicePosition = (options: { precise: boolean }): Promise<DevicePosition> =>
  new Promise((resolve, reject) => {
    const { geolocation } = navigator
    if (!geolocation) return reject(new Error('getLocation:fail not supported'))
    geolocation.getCurrentPosition(
      ({ coords: { latitude, longitude, accuracy, altitude, speed } }) =>
        resolve({ latitude, longitude, accuracy, altitude, speed }),
      ({ message }) => reject(new Error(`getLocation:fail ${message}`)),
      { enableHighAccuracy: options.precise, timeout: patience },
    )
  })
