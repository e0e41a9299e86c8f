/*
 * Asks for the release offered on the current platform and, if the local version may take it, puts
 * it into a store whose refs the dialog reads. The refs are handed out at once and change when an
 * answer has passed the comparison; without one the store stays untouched.
 */
import { getSystemInfo } from '@/platform/device/system-info'
import { queryAndroidVersion, queryIosVersion, type VersionRecord } from '@/core/apis/app-version'
import { OsPlatform, VersionCheckResult } from '@/core/enums/platform'
import { useAppVersionRefs, useAppVersionStore } from '@/core/stores/app-version'
import { compareVersions, getAppVersionText } from '@/core/utils/version'

/**
 * A platform without an entry gives undefined, and the check then ends without asking.
 */
const queries: Readonly<Record<string, ((version: string) => Promise<VersionRecord | undefined>) | undefined>> = {
  [OsPlatform.android]: queryAndroidVersion,
  [OsPlatform.ios]: queryIosVersion,
}

/** What the update dialog shows; with `check` the service is asked first. */
export function useAppVersionCheck(check = false) {
  if (check) void checkAppVersion().catch(() => undefined)
  const { isUpdate, forceUpdate, description, downloadUrl, appStoreUrl } = useAppVersionRefs()
  return { isUpdate, forceUpdate, description, downloadUrl, appStoreUrl }
}

export async function checkAppVersion(): Promise<void> {
  const { platform } = getSystemInfo()
  const localVersion = `${getAppVersionText()}.0`
  const offered = await queries[platform]?.(localVersion)
  if (!offered || !isUpdateFor(localVersion, offered)) return
  const store = useAppVersionStore()
  store.setversion(offered.version.replace(/\.0+$/, ''))
  store.setIsUpdate(VersionCheckResult.NEW_VERSION)
  store.setForceUpdate(offered.forceUpdate)
  store.setDescription(offered.description)
  if (platform === OsPlatform.android) store.setDownloadUrl(offered.downloadUrl)
  else store.setAppStoreUrl(offered.appStoreUrl)
}

/**
 * The lowest version itself still qualifies.
 */
export const isUpdateFor = (local: string, { version, allowLowestVersion }: Pick<VersionRecord, 'version' | 'allowLowestVersion'>) =>
  compareVersions(version, local) > 0 && compareVersions(local, allowLowestVersion) >= 0
