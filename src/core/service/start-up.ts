import { loadFont } from '@/platform/device/fonts'
import { getSystemInfo } from '@/platform/device/system-info'
import { openPage } from '@/platform/pages'
import { afterPaint, whenIdle } from '@/platform/paint'
import { request } from '@/core/apis/request'
import { useAppVersionCheck } from '@/core/composables/use-app-version-check'
import { apiPrefixes, buildEnv } from '@/core/config'
import { getStorage, setStorageFields, StorageDomain, StorageKey } from '@/core/storage'
import { useConfigStore } from '@/core/stores/config-store'
import { startTracking } from '@/core/tracking'
import { checkSession, guardSession } from './auth/session'

/**
 * What runs beside the first page, which is seen sooner without it. Each step stands alone:
 * one that fails leaves the app running.
 */
export async function startServices(): Promise<void> {
  guardSession()
  void startTracking()
  await afterPaint()

  const system = getSystemInfo()
  setStorageFields(system, StorageDomain.systemInfo)
  console.info(buildEnv.env, system.platform, `v${system.appVersion}`)

  void checkSession()
  if (getStorage(StorageKey.orderAtCashier)) void import('@/core/orders/waiting-order').then(({ openOrderLeftAtCashier }) => openOrderLeftAtCashier())

  await whenIdle()
  useAppVersionCheck(true)
  void checkNotice()
  void useConfigStore().getCommonConfig()
  loadFont('varnelo-icon', `${apiPrefixes.obs}/common/fonts/varnelo-icon.ttf`).catch((error) =>
    console.warn('icon font failed to load', error),
  )
}

interface NoticeConfig {
  startTime?: string
  endTime?: string
  noticeUrl?: string
}

/** During an announced outage the app opens on the operator's notice. */
export async function checkNotice(now = Date.now()): Promise<void> {
  const notice = await request<NoticeConfig>(`${apiPrefixes.obsUrl}/quillor-travel/frontEnd/notice/config.json`).catch(() => undefined)
  if (!notice?.noticeUrl) return
  const isDue = timeOf(notice.startTime) < now && now < timeOf(notice.endTime)
  if (isDue) openPage('/pages/index/notice', { url: notice.noticeUrl }, { replace: true })
}

/** Operators write the province's time. Safari reads dates with slashes only. */
const timeOf = (text?: string) => (text ? Date.parse(`${text.replace(/-/g, '/')} GMT+0800`) : NaN)
