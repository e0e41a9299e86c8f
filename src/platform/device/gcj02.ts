import { getDevicePosition, type DevicePosition } from './position'

/** China's maps are drawn in GCJ-02, some hundred metres off the WGS 84 that phones measure. */
const axis = 6378245
const eccentricity = 0.006693421622965943

const radians = (degrees: number) => (degrees * Math.PI) / 180
const wave = (x: number, ...parts: [height: number, length: number][]) =>
  parts.reduce((sum, [height, length]) => sum + height * Math.sin((x * Math.PI) / length), 0)

/** Holds inside China; outside it the two are the same. */
export function toGcj02<P extends { latitude: number; longitude: number }>(position: P): P {
  const { latitude, longitude } = position
  if (longitude < 72.004 || longitude > 137.8347 || latitude < 0.8293 || latitude > 55.8271) return position
  const [x, y] = [longitude - 105, latitude - 35]
  const root = Math.sqrt(Math.abs(x))
  const common = (wave(x, [20, 1 / 6], [20, 1 / 2]) * 2) / 3
  const north =
    -100 + 2 * x + 3 * y + 0.2 * y * y + 0.1 * x * y + 0.2 * root + common + (wave(y, [20, 1], [40, 3], [160, 12], [320, 30]) * 2) / 3
  const east =
    300 + x + 2 * y + 0.1 * x * x + 0.1 * x * y + 0.1 * root + common + (wave(x, [20, 1], [40, 3], [150, 12], [300, 30]) * 2) / 3
  const curve = 1 - eccentricity * Math.sin(radians(latitude)) ** 2
  const metresNorth = radians((axis * (1 - eccentricity)) / curve ** 1.5)
  const metresEast = radians((axis / Math.sqrt(curve)) * Math.cos(radians(latitude)))
  return { ...position, latitude: latitude + north / metresNorth, longitude: longitude + east / metresEast }
}

/** Where the phone is on China's maps; asks for no permission and keeps nothing. */
export const getGcj02Location = async (): Promise<DevicePosition> => toGcj02(await getDevicePosition({ precise: true }))
