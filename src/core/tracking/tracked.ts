/*
 * True only outside dev builds, on a platform called android or ios.
 */
import { getSystemInfo } from '@/platform/device/system-info'
import { isDevBuild } from '@/core/config/dev-build'

const trackedPlatforms = ['android', 'ios']

export const isTracked = () => !isDevBuild() && trackedPlatforms.includes(getSystemInfo().platform)
