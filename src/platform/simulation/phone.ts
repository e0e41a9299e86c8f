import { reactive } from 'vue'
import { download } from '../device/album'
import type { NativePhone, PhoneInfo } from '../device/phone'
import { navigateBack, navigateTo } from '../pages'
import { appUpdates } from './app-updates'
import { camera } from './camera'
import { chosen } from './choices'
import { http } from './http'
import { permissions } from './permissions'
import { placeServices, positioning } from './places'
import { recorder } from './recorder'
import { ask } from './sheets'

/**
 * The phone that the browser plays in development and tests. Which one it plays is kept under
 * "simulated-phone" in session storage: "android" (unless set), "ios", "harmony", or "none"
 * for a plain browser. With "simulated-build" set to "phone" the mini-program's pages open there,
 * with "simulated-http" set to "phone" it asks the services itself.
 */
const models: Record<string, Pick<PhoneInfo, 'platform' | 'brand' | 'model' | 'osName' | 'osVersion'>> = {
  android: { platform: 'android', brand: 'huawei', model: 'P60', osName: 'android', osVersion: '12' },
  ios: { platform: 'ios', brand: 'apple', model: 'iPhone 15', osName: 'ios', osVersion: '17.4' },
  harmony: { platform: 'harmony', brand: 'huawei', model: 'Mate 60', osName: 'harmonyos', osVersion: '5.0' },
}

interface Surface {
  /** `address` is that of the development cashier, which the sheet asks and tells. */
  cashier?: { title: string; address: string; answer: (result: unknown) => void }
}

/** What `SimulatedPhone` draws over the app. */
export const surface = reactive<Surface & { statusBarTheme: 'light' | 'dark'; isBright: boolean }>({
  statusBarTheme: 'dark',
  isBright: false,
})

export function installSimulatedPhone(): void {
  // Tests, measurements and the console open any page without the button that leads there.
  Object.assign(window, { varneloPages: { navigateTo, navigateBack } })
  const model = models[chosen('simulated-phone') ?? 'android']
  if (!model) return
  window.varneloPhone = createPhone(model)
  document.documentElement.style.setProperty('--status-bar-height', `${statusBarHeight}px`)
}

const statusBarHeight = 28

const versionName = (type: number) => (type === 0 ? '正式版' : '体验版')

const createPhone = (model: (typeof models)[string]): NativePhone => ({
  info: {
    ...model,
    appVersion: __APP_VERSION__,
    appName: 'Varnelo',
    packageName: 'com.pexunra.varnelo',
    deviceId: 'simulated-phone',
    statusBarHeight,
  },
  opensAllPages: chosen('simulated-build') !== 'phone',
  ...permissions,
  ...positioning(model.platform),
  ...placeServices,
  ...camera,
  ...appUpdates,
  ...recorder(model.platform),
  ...(chosen('simulated-http') === 'phone' && http),
  openCashier: ({ title, json }) =>
    new Promise((resolve) => {
      surface.cashier = {
        title,
        address: (JSON.parse(json) as { cashdeskUrl: string }).cashdeskUrl,
        answer(result) {
          surface.cashier = undefined
          resolve(result)
        },
      }
    }),
  shareServices: () => Promise.resolve(['weixin']),
  async shareCard({ title, imageUrl, miniProgram: { id, path, type } }) {
    const answer = await ask({
      title: '发送给微信好友',
      text: title,
      picture: imageUrl,
      rows: { '原始 ID': id, 版本: versionName(type), 路径: path },
      buttons: ['发送', '取消'],
    })
    if (answer !== '发送') throw new Error('share:fail cancel')
  },
  async launchMiniProgram({ id, type, path }) {
    await ask({
      title: '将打开微信小程序',
      rows: { '原始 ID': id, 版本: versionName(type), 路径: path || '首页' },
      buttons: ['返回 Varnelo'],
    })
  },
  saveToAlbum: async (picture) => download(picture),
  /** Escape is the key. */
  onBackKey(pressed) {
    window.addEventListener('keydown', ({ key }) => {
      if (key === 'Escape' && !pressed()) appUpdates.quit()
    })
  },
  setStatusBarTheme(theme) {
    surface.statusBarTheme = theme
  },
  setScreenBright(bright) {
    surface.isBright = bright
  },
})
