import type { Plugin } from 'postcss'

/** Vant is drawn for a screen 375 px wide; in design units it grows with the phone like our own screens. */
export const vantInDesignUnits = (): Plugin => ({
  postcssPlugin: 'vant-in-design-units',
  Declaration(declaration) {
    const file = declaration.source?.input.file ?? ''
    if (!file.includes('/vant/') || declaration.value.includes('--rpx')) return
    declaration.value = declaration.value.replace(/(-?[\d.]+)px\b/g, (text, px: string) =>
      Math.abs(Number(px)) > 1 ? `calc(${Number(px) * 2} * var(--rpx))` : text,
    )
  },
})
