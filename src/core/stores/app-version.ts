/*
 * Keeps what a version check found in one store that any page can read. Until a check reports, the
 * state says that there is no new version, beside the version text read when the state is created.
 * Each setter replaces one field and leaves the others, so a full result takes several calls.
 */
import { defineStore } from 'pinia'
import { VersionCheckResult } from '@/core/enums/platform'
import { getAppVersionText } from '@/core/utils/version'
import { refsOf } from './refs'

interface AppVersionState {
  version: string
  isUpdate: number
  forceUpdate: number | undefined
  description: string
  downloadUrl: string
  appStoreUrl: string
}

/** What the version check found out. */
export const useAppVersionStore = defineStore('appVersion', {
  state: (): AppVersionState => ({
    version: getAppVersionText(),
    isUpdate: VersionCheckResult.NO_NEW_VERSION,
    forceUpdate: undefined,
    description: '暂无内容',
    downloadUrl: '',
    appStoreUrl: '',
  }),
  actions: {
    setversion(version: string) {
      this.version = version
    },
    setIsUpdate(result: number) {
      this.isUpdate = result
    },
    setForceUpdate(mode?: number) {
      this.forceUpdate = mode
    },
    setDescription(description: string) {
      this.description = description
    },
    setDownloadUrl(url?: string | null) {
      // An absent or null address becomes '', so the field is a string for its readers.
      this.downloadUrl = url ?? ''
    },
    setAppStoreUrl(url?: string | null) {
      this.appStoreUrl = url ?? ''
    },
  },
})

export const useAppVersionRefs = refsOf(useAppVersionStore)
