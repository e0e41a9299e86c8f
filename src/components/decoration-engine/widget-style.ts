/*
 * Builds the inline style that widgets share from the `commonProps` of a schema. Names in
 * `lengths` become calc expressions on `--rpx`, names in `texts` are copied as strings, and blank
 * values leave their property out. Line height and layer are derived after that.
 */
import type { StyleValue } from 'vue'
import { designPxToRpx } from '@/core/utils/units'
import type { WidgetSchema } from './model'

const lengths = [
  'fontSize',
  'letterSpacing',
  'textIndent',
  'marginTop',
  'marginRight',
  'marginBottom',
  'marginLeft',
  'paddingTop',
  'paddingRight',
  'paddingBottom',
  'paddingLeft',
  'borderTopLeftRadius',
  'borderTopRightRadius',
  'borderBottomRightRadius',
  'borderBottomLeftRadius',
]
const texts = ['fontWeight', 'color', 'textAlign', 'opacity', 'backgroundColor']

/** Only modal widgets rise above the page's own layers. */
const highestLayer = 999

const units = (px: number) => `calc(${designPxToRpx(px)} * var(--rpx))`
const isBlank = (value: unknown) => value === '' || value === undefined || value === null

/** The style that every widget has in common, whatever it draws. */
export function widgetInlineStyle({ commonProps, configure }: WidgetSchema): StyleValue {
  // The default layer gives way to any `zIndex` key in `commonProps`; a null there leaves the
  // style without a layer.
  const common: Record<string, unknown> = { zIndex: 1, ...commonProps }
  const style: Record<string, string> = { position: 'relative' }
  for (const name of lengths) if (!isBlank(common[name])) style[name] = units(Number(common[name]))
  for (const name of texts) if (!isBlank(common[name])) style[name] = String(common[name])
  // A font size of 28 gets the line height of 42 design units.
  if (style.fontSize) style.lineHeight = units(Number(common.fontSize) * 1.5)
  if (!isBlank(common.zIndex)) {
    const layer = Number(common.zIndex)
    // A layer of 2000 is cut to 999, but stays 2000 for a modal widget.
    style.zIndex = String(layer > highestLayer && !configure?.renderer?.isModal ? highestLayer : layer)
  }
  return style
}
