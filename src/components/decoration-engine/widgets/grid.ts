/*
 * Holds the settings of a grid widget and lays its items out: `swiperPages` cuts the list into
 * pages, and `gridStyle` gives the columns. Both round `countPerLine` down and never go below 1,
 * so given the same count, a full page fills whole rows.
 */
import type { DecorationJumpData } from '@/core/service/jump-page/decoration-targets'
import { chunkList } from '@/core/utils/records'

export const GridTextModel = { BELOW_IMAGE: 0, INNER_IMAGE: 1, NO_TEXT: 2 } as const
export const GridArrangeModel = { ONE_LINE: 0, MULTIPLE_LINE: 1, TWO_LINE: 2 } as const

export interface GridItem {
  id?: string | number
  iconUrl?: string
  title?: string
  itemLetterSpacing?: number
  jumpData?: DecorationJumpData
}

/** Sizes and gaps in px. */
export interface GridProps {
  showTitleSetting?: boolean
  title?: string
  titleTextAlign?: 'left' | 'center' | 'right'
  titleTextIndent?: number
  titleFontSize?: number
  titleFontWeight?: number
  titleLetterSpacing?: number
  titleTextColor?: string
  textModel: number
  countPerLine: number
  xSpace: number
  ySpace: number
  arrangeModel: number
  list: (GridItem | null)[]
  isShowDot: boolean
  showMoreButton?: boolean
  itemTextAlign: 'left' | 'center' | 'right'
  itemTextIndent?: number
  itemFontSize?: number
  itemFontWeight?: number
  itemTextColor?: string
}

/** The items of each swiper page: one row or two of them; all on one page where there is no swiper. */
export function swiperPages<T>(list: readonly (T | null | undefined)[], countPerLine: number, arrangeModel: number): T[][] {
  // Empty entries are dropped before the cut, so they take up no place on a page.
  const items = list.filter((item): item is T => item !== null && item !== undefined)
  // An empty list gives no page at all, not one empty page.
  if (arrangeModel === GridArrangeModel.MULTIPLE_LINE) return items.length ? [items] : []
  // Every model that gets here other than `ONE_LINE` has two rows.
  const rows = arrangeModel === GridArrangeModel.ONE_LINE ? 1 : 2
  // With 5 per line and two rows a page takes 10 items, so 12 items make pages of 10 and 2. A
  // count of 0 or NaN becomes 1.
  return chunkList(items, Math.max(1, Math.floor(countPerLine) || 1) * rows)
}

/** Equal columns with gaps in px. */
export const gridStyle = (countPerLine: number, xSpace = 0, ySpace = 0) => ({
  display: 'grid',
  gridTemplateColumns: `repeat(${Math.max(1, Math.floor(countPerLine) || 1)}, minmax(0, 1fr))`,
  gap: `${ySpace}px ${xSpace}px`,
})
