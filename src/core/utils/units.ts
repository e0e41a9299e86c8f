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

/** A CSS value that counts in "rpx", as data and props carry it ("28rpx", "0 22rpx"); other units stay. */
export const cssLength = (value: string) =>
  value.replace(/(-?[\d.]+)rpx\b/g, (_, units: string) => `calc(${units} * var(--rpx))`)
