// @vitest-environment happy-dom
import { createPinia, setActivePinia } from 'pinia'
import { expect, test } from 'vitest'
import { useLocationStore } from '@/core/stores/location'
import { recordLocationPermission } from '@/core/utils/location-permission'
import { chooseCity } from './use-city-check'

test.each([
  ['where the phone is', true, 26.5725],
  ['in the chosen city while nobody knows that', false, 26.2534],
])('ways begin %s', (_, isKnown, latitude) => {
  setActivePinia(createPinia())
  const location = useLocationStore()
  void location.setLocation({ latitude: 26.5725, longitude: 106.7186 })
  recordLocationPermission(isKnown)
  chooseCity(3, { regionCode: '520400', regionName: '安顺', latitude: 26.2534, longitude: 105.9476 })
  expect(location).toMatchObject({ regionName: '安顺', cityIndex: 3, latitude })
})
