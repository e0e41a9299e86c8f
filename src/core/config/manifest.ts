/*
 * Gathers what packaging needs to know of the app in one constant record: identity, version,
 * permissions, icons and the accounts of the hosting platforms. It is put together once, when the
 * module is loaded, from the build's settings and version. Values that several places of the
 * record need are prepared first, so that they can't drift apart.
 */
import { setting } from './settings'

/**
 * Missing parts count as zero: "4.1" gives 4, 1 and 0, hence the code "4010000". The defaults
 * don't catch a part that isn't a number; "6-beta" becomes NaN, and so would the whole version
 * code. For codes to keep growing, minor has to stay below 100 and patch below 10,000: 4.100.0
 * would get 5000000, the same as 5.0.0.
 */
const [major = 0, minor = 0, patch = 0] = __APP_VERSION__.split('.').map(Number)

/**
 * Maps and geolocation are separate modules of the phone but use the same vendor account, so both
 * refer to this object. The browser map has a key of its own under `web`.
 */
const mapAccount = {
  account: setting('MAP_ACCOUNT'),
  iosKey: setting('MAP_IOS_KEY'),
  androidKey: setting('MAP_ANDROID_KEY'),
}

/**
 * Shared by sharing and sign-in. This is the id of the phone app; the mini-program has another
 * one, `WX_APP_ID`, further down, and the two aren't interchangeable.
 */
const wechat = { appId: setting('WX_PHONE_APP_ID'), universalLink: setting('UNIVERSAL_LINK') }

/** What the app is to phones and to the platforms that host it; packaging works from this record. */
export const appManifest = {
  name: 'Varnelo',
  description: 'Varnelo',
  appId: setting('APP_ID'),
  versionName: __APP_VERSION__,
  /** Grows with every version: 3.9.6 is "3090006". */
  versionCode: String(major * 1_000_000 + minor * 10_000 + patch),

  phone: {
    modules: ['share', 'camera', 'video-player', 'maps', 'sign-in'],
    coordinates: 'GCJ-02',
    keyboard: 'adjustPan',
    reportsDeniedPermissions: true,
    splashScreen: { closes: 'first-page-rendered', delay: 0, waitingIndicator: false, nativeMessageBoxes: true },
    bottomSafeAreaOffset: 'none',
    statusBar: { immersive: true, text: 'dark', background: '#ffffff' },
    inlineMediaPlayback: true,
    sdk: {
      maps: { amap: mapAccount },
      geolocation: { amap: mapAccount },
      share: { wechat },
      oauth: { wechat },
    },
  },

  android: {
    permissions: [
      'CHANGE_NETWORK_STATE',
      'MOUNT_UNMOUNT_FILESYSTEMS',
      'VIBRATE',
      'READ_LOGS',
      'ACCESS_WIFI_STATE',
      'ACCESS_NETWORK_STATE',
      'CAMERA',
      'GET_ACCOUNTS',
      'READ_PHONE_STATE',
      'CHANGE_WIFI_STATE',
      'WAKE_LOCK',
      'FLASHLIGHT',
      'WRITE_SETTINGS',
    ].map((name) => `android.permission.${name}`),
    features: ['android.hardware.camera', 'android.hardware.camera.autofocus'],
    minSdkVersion: 30,
    targetSdkVersion: 33,
    processors: ['armeabi-v7a', 'arm64-v8a', 'x86'],
    minWebViewVersion: '49.0',
    recorder: { format: 'mp3', description: 'Android平台录音支持MP3格式文件' },
    iconSizes: { hdpi: 72, xhdpi: 96, xxhdpi: 144, xxxhdpi: 192 },
  },

  ios: {
    devices: ['iphone', 'ipad'],
    debugSymbols: false,
    sideSwipe: 'close',
    iconSizes: {
      appStore: [1024],
      ipad: [20, 29, 40, 58, 76, 80, 152, 167],
      iphone: [40, 58, 60, 80, 87, 120, 180],
    },
  },

  harmony: { bundleName: 'com.qzr.kqpte' },

  web: {
    map: { key: setting('MAP_WEB_KEY'), securityCode: '', servicePath: '/scenic/api/_AMapService/' },
  },

  wechatMiniProgram: {
    appId: setting('WX_APP_ID'),
    urlCheck: false,
    locationPermission: '你的位置信息将用于小程序位置接口的效果展示',
    privateInterfaces: ['getLocation', 'chooseLocation'],
    optimisedSubPackages: true,
    lazyComponents: true,
  },

  alipayMiniProgram: {
    appId: setting('ALIPAY_APP_ID'),
    styleIsolation: 'shared',
    titleBar: { transparent: true, letsTouchesThrough: true },
  },
} as const
