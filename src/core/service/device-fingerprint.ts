import { deviceHeaders } from '@/core/apis/device-headers'
import { digest } from '@/core/utils/digest'

/** Tells the sign-in service which phone asks for a code: the digests of the device headers in a row. */
export async function deviceFingerprint(): Promise<string> {
  const { device, brand, osName, osVersion, platform } = deviceHeaders()
  return (await Promise.all([device, brand, osName, osVersion, platform].map(digest))).join('')
}
