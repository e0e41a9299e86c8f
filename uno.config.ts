import { defineConfig } from 'unocss'
import presetWind3 from '@unocss/preset-wind3'

const rpx = (units: string | number) => `calc(${units} * var(--rpx))`

/** Utilities count in design units: `p-24`, `w-690`, `fs-28`, `lh-40`, `rounded-16`. */
export default defineConfig({
  presets: [presetWind3({ preflight: 'on-demand' })],
  content: { pipeline: { include: [/\.(vue|ts)($|\?)/], exclude: [/node_modules/, /\/server\//] } },
  theme: {
    colors: {
      primary: 'var(--color-primary)',
      danger: 'var(--color-danger)',
      warning: 'var(--color-warning)',
      price: 'var(--color-price)',
      ink: '#1f2329',
      sub: 'var(--color-sub)',
      faint: 'var(--color-faint)',
      line: '#eceef1',
      page: 'var(--page-background)',
    },
    boxShadow: { card: '0 4px 16px rgb(24 60 48 / 6%)', float: '0 8px 28px rgb(24 60 48 / 14%)' },
  },
  rules: [
    [/^fs-(\d+)$/, ([, size]) => ({ 'font-size': rpx(size) })],
    [/^fs-(18|20|22)$/, ([, size]) => ({ 'font-size': `var(--fs-${size})` })],
    [/^lh-(\d+)$/, ([, size]) => ({ 'line-height': rpx(size) })],
    [/^rounded-(\d+)$/, ([, size]) => ({ 'border-radius': rpx(size) })],
    ['safe-bottom', { 'padding-bottom': 'env(safe-area-inset-bottom)' }],
  ],
  shortcuts: {
    center: 'flex items-center justify-center',
    card: 'bg-white rounded-20 shadow-card',
    // For what acts and looks lower than a finger needs.
    'touch-room': 'relative before:absolute before:inset-x-0 before:top-1/2 before:h-[max(40px,calc(88*var(--rpx)))] before:-translate-y-1/2 before:content-empty',
    // A page whose parts scroll, not the page itself; begins below its `u-nav-bar`.
    'page-column': 'absolute inset-0 flex flex-col pt-[calc(var(--status-bar-height)+var(--nav-bar-height))]',
  },
  postprocess(utility) {
    // Utilities win over the styles of components and of the controls, in whatever order files load.
    utility.selector = `#app ${utility.selector}`
    // The preset writes quarters of a rem per unit.
    for (const entry of utility.entries) {
      if (typeof entry[1] !== 'string') continue
      entry[1] = entry[1].replace(/(-?[\d.]+)rem\b/g, (_, rem: string) => rpx(Number(rem) * 4))
    }
  },
})
