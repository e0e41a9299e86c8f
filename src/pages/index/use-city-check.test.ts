// @vitest-environment happy-dom
import { createPinia, setActivePinia } from 'pinia'
import { expect, test, vi } from 'vitest'
import { createApp } from 'vue'
import { queryCurrentWeatherCity } from '@/core/apis/weather'
import { useHomeStore } from '@/core/stores/home'
import { useLocationStore } from '@/core/stores/location'
import { recordLocationPermission } from '@/core/utils/location-permission'
import { chooseCity, useCityCheck } from './use-city-check'

vi.mock('@/core/apis/weather')
const anshun = { regionCode: '520400', regionName: '安顺', latitude: 26.2534, longitude: 105.9476 }

test.each([
  ['where the phone is', true, 26.5725],
  ['in the chosen city while nobody knows that', false, 26.2534],
])('ways begin %s', (_, isKnown, latitude) => {
  setActivePinia(createPinia())
  const location = useLocationStore()
  void location.setLocation({ latitude: 26.5725, longitude: 106.7186 })
  recordLocationPermission(isKnown)
  chooseCity(3, anshun)
  expect(location).toMatchObject({ regionName: '安顺', cityIndex: 3, latitude })
})

test('a city that the user chooses while the phone still looks where it is stays', async () => {
  setActivePinia(createPinia())
  const location = useLocationStore()
  const province = { regionCode: '520000', regionName: '贵州' }
  location.setRegion(province, 0)
  location.getLocation = async () => ({ latitude: 39.9, longitude: 116.4, accuracy: 20, altitude: 0, speed: 0 })
  vi.mocked(queryCurrentWeatherCity).mockImplementation(async () => {
    chooseCity(3, anshun)
    return { citys: [province], currentIndex: 0, city: province }
  })
  await new Promise<void>((done) => {
    const setup = () => {
      void useCityCheck().setLocation().then(done)
      return () => null
    }
    createApp({ setup }).mount(document.createElement('div'))
  })
  expect(location.regionName).toBe('安顺')
  expect(useHomeStore().checkTips).toBe(false)
})
