import { toGcj02 } from '../device/gcj02'
import type { PhonePlaces, Place } from '../device/places'
import type { DevicePosition, PhonePositioning } from '../device/position'
import { choose, chosen } from './choices'
import { isAllowed, isDecided, requestDevice } from './permissions'
import { ask } from './sheets'

const places: Record<string, Place> = {
  guiyang: { name: '甲秀楼', address: '贵阳市南明区翠微巷8号', latitude: 26.5725, longitude: 106.7186 },
  zunyi: { name: '遵义会议会址', address: '遵义市红花岗区子尹路96号', latitude: 27.6877, longitude: 106.9195 },
  beijing: { name: '天坛公园', address: '北京市东城区天坛东里甲1号', latitude: 39.8822, longitude: 116.4066 },
}

/**
 * Where the phone is stands under "simulated-position" in session storage: a place above ("guiyang" unless
 * set), "latitude,longitude" as a phone measures them, or "failing". Maps that the app opens lead there.
 */
function currentPosition(): DevicePosition {
  const choice = chosen('simulated-position') ?? 'guiyang'
  const [latitude = NaN, longitude = NaN] = choice.split(',').map(Number)
  const place = places[choice] ?? (latitude && longitude ? { latitude, longitude } : undefined)
  if (!place) throw new Error('getLocation:fail 定位服务未开启')
  return { latitude: place.latitude, longitude: place.longitude, accuracy: 20, altitude: 1071, speed: 0 }
}

const walking = '走到那里'

/** Maps count in GCJ-02, which is off by the same distance all around. */
function walkTo(latitude: number, longitude: number): void {
  const shifted = toGcj02({ latitude, longitude })
  choose('simulated-position', `${2 * latitude - shifted.latitude},${2 * longitude - shifted.longitude}`)
}

/** iOS asks with the first positioning, and never again; elsewhere the app has asked before. */
export const positioning = (platform: string): PhonePositioning => ({
  async getPosition() {
    if (platform === 'ios' && !isDecided('location')) await requestDevice('location')
    if (!isAllowed('location')) throw new Error('getLocation:fail 权限验证失败')
    return currentPosition()
  },
})

export const placeServices: PhonePlaces = {
  async showPlace({ name, address, latitude, longitude }) {
    const rows = { 名称: name, 地址: address, 纬度: latitude, 经度: longitude }
    void ask({ title: '系统地图', rows, buttons: [walking, '返回 Varnelo'] }).then((answer) => answer === walking && walkTo(latitude, longitude))
  },
  async choosePlace() {
    const chosen = await ask({ title: '选择位置', buttons: [...Object.values(places).map(({ name = '' }) => name), '取消'] })
    const place = Object.values(places).find(({ name }) => name === chosen)
    if (!place) throw new Error('chooseLocation:fail cancel')
    return place
  },
  hasApp: async () => true,
  async openAddress(address, packageName) {
    const [, latitude, longitude] = /dlat=([\d.]+)&dlon=([\d.]+)/.exec(address) ?? []
    const buttons = [...(latitude ? [walking] : []), '返回 Varnelo']
    void ask({ title: '将打开其他应用', rows: { 应用: packageName ?? '系统默认', 地址: address }, buttons }).then(
      (answer) => answer === walking && walkTo(Number(latitude), Number(longitude)),
    )
  },
}
