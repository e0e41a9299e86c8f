import { getSystemInfo } from '@/platform/device/system-info'

/** Layouts count in units of a screen that is 750 of them wide. */
const unitsAcross = 750

let cachedWidth = 0

function screenWidth(): number {
  if (!cachedWidth) {
    const { windowWidth, screenWidth } = getSystemInfo()
    cachedWidth = windowWidth || screenWidth
  }
  return cachedWidth
}

export const rpxToPx = (rpx: number) => (screenWidth() / unitsAcross) * rpx
export const pxToRpx = (px: number) => Math.floor((unitsAcross / screenWidth()) * px)

/** From a design that is 375 px wide. */
export const designPxToRpx = (px: number) => Math.floor(2 * px)
