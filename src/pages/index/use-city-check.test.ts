// @vitest-environment happy-dom
import { createPinia, setActivePinia } from 'pinia'
import { expect, test, vi } from 'vitest'
import { createApp } from 'vue'
import { queryCurrentWeatherCity } from '@/core/apis/weather'
import { useHomeStore } from '@/core/stores/home'
import { useLocationStore } from '@/core/stores/location'
import { recordLocationPermission } from '@/core/utils/location-permission'
import { knownPosition } from '@/components/decoration-engine/widgets/rank'
import { chooseCity, useCityCheck } from './use-city-check'

// The mocked module's functions return undefined until a test gives them an answer, so each test
// that reaches the request has to set one first.
vi.mock('@/core/apis/weather')
const anshun = { regionCode: '520400', regionName: '安顺', latitude: 26.2534, longitude: 105.9476 }

/** As the home does when it opens. */
const checkCity = () =>
  new Promise<void>((done) => {
    // useCityCheck may register a mount hook, which needs a current component, so it is called
    // inside setup. setLocation is called here directly because its promise tells when the check
    // is over.
    const setup = () => {
      void useCityCheck().setLocation().then(done)
      return () => null
    }
    createApp({ setup }).mount(document.createElement('div'))
  })

// chooseCity overwrites the position only without the permission: the first row keeps latitude
// 26.5725, the second takes 26.2534 from the city. The region changes in both.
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

test('who plans from elsewhere looks around in the city that he has chosen, also after the next start', async () => {
  setActivePinia(createPinia())
  const location = useLocationStore()
  const capital = { latitude: 39.9, longitude: 116.4 }
  const citys = [{ regionCode: '520000', regionName: '贵州', latitude: 26.6, longitude: 106.7 }, anshun]
  recordLocationPermission(true)
  void location.setLocation(capital)
  location.setCityList(citys)
  chooseCity(1, anshun)
  // Replaces the action on the store itself, which works because setLocation calls it through the
  // store.
  location.getLocation = async () => ({ ...capital, accuracy: 20, altitude: 0, speed: 0 })
  // The answer locates the phone in the first entry although it stands outside the province. So
  // the chosen city, found in the list by its code, has to win over the located one.
  vi.mocked(queryCurrentWeatherCity).mockResolvedValue({ citys, currentIndex: 0, city: citys[0] })
  await checkCity()
  // The two positions differ on purpose: widgets reckon from the chosen city, while the store's
  // own coordinates stay those of the phone.
  expect(knownPosition()).toEqual({ latitude: anshun.latitude, longitude: anshun.longitude })
  expect(location).toMatchObject({ regionName: '安顺', ...capital })
})

test('a city that the user chooses while the phone still looks where it is stays', async () => {
  setActivePinia(createPinia())
  const location = useLocationStore()
  const province = { regionCode: '520000', regionName: '贵州' }
  location.setRegion(province, 0)
  location.getLocation = async () => ({ latitude: 39.9, longitude: 116.4, accuracy: 20, altitude: 0, speed: 0 })
  vi.mocked(queryCurrentWeatherCity).mockImplementation(async () => {
    // Choosing inside the request changes the region code between setLocation's start and its
    // comparison, so it returns early. Without that comparison it would offer a switch or set the
    // province again; the two expectations cover both.
    chooseCity(3, anshun)
    return { citys: [province], currentIndex: 0, city: province }
  })
  await checkCity()
  expect(location.regionName).toBe('安顺')
  expect(useHomeStore().checkTips).toBe(false)
})
