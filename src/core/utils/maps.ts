import { choosePlace, hasApp, hasMapView, openAddress, showPlace, type Place } from '@/platform/device/places'
import { getSystemInfo } from '@/platform/device/system-info'
import { showActionSheet, showModal, showToast } from '@/platform/feedback'
import { openPage } from '@/platform/pages'
import { OsPlatform } from '@/core/enums/platform'

/** A place to show on a map, or to look around from. */
export interface MapPlace {
  location?: { lat: number | string; lon: number | string }
  name?: string
  address?: string
  /** Called once the system's map has opened. */
  success?: () => void
  [field: string]: unknown
}

function toPlace({ location, ...fields }: MapPlace): (Omit<MapPlace, 'location'> & Place) | undefined {
  return location && { ...fields, latitude: Number(location.lat), longitude: Number(location.lon) }
}

/** Android has no map view of its own, nor has a browser: the app's map page stands in. */
export function openLocationOnMap(mapPlace: MapPlace): void {
  const place = toPlace(mapPlace)
  if (!place) return
  if (hasMapView() && getSystemInfo().platform !== OsPlatform.android) {
    showPlace(place).then(mapPlace.success, (error) => console.warn('openLocation failed', error))
  } else openPage('/pages/app/amap/index', { item: JSON.stringify(place) })
}

/** The user chooses a place; rejects when there is none in the end. */
export async function pickMapLocation(near: MapPlace = {}): Promise<Place> {
  try {
    const place = await choosePlace(toPlace(near))
    console.info('chooseLocation:ok')
    return place
  } catch (error) {
    console.warn('chooseLocation failed', error)
    throw error
  }
}

const mapApps = [{ title: '高德地图', key: 'amap', androidPackage: 'com.autonavi.minimap' }]

async function installedMapApps() {
  if (getSystemInfo().platform !== OsPlatform.android) return []
  const installed = await Promise.all(mapApps.map(({ androidPackage }) => hasApp(androidPackage)))
  return mapApps.filter((_, index) => installed[index])
}

/** Plans the way there in a map app of the user's choice. */
export async function navigateWithMapApp({ latitude, longitude, name = '', address }: Place): Promise<void> {
  const apps = await installedMapApps()
  if (!apps.length) return showToast('未找到高德地图软件，请安装地图软件')
  const chosen = apps[await showActionSheet({ title: '选择地图应用', items: apps.map(({ title }) => title) })]
  if (!chosen) return
  // The name goes in as a value of its own, so that "&" or "#" in it can't end the address.
  const destination = encodeURIComponent(address || name)
  const route = `amapuri://route/plan/?sid=&did=&dlat=${latitude}&dlon=${longitude}&dname=${destination}&dev=0&t=0`
  await openAddress(route, chosen.androidPackage).catch((error: Error) => showModal({ content: error.message, showCancel: false }))
}
