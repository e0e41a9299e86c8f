import { usePage } from '@/platform/pages'

/** The tab that an option like "12-2" names for the widget 12; the first for options of other widgets or of no tab. */
export function tabIndexIn(option: string | undefined, widgetId: string | number, tabCount: number): number {
  const mark = `${widgetId}-`
  if (!option?.startsWith(mark)) return 0
  const index = option.slice(mark.length)
  return /^\d+$/.test(index) && Number(index) < tabCount ? Number(index) : 0
}

/** The tab with which a widget begins, as the page's query says under the key. Asked while the widget is set up. */
export const readTabIndexOption = (widgetId: string | number, key: string, tabCount: number) =>
  tabIndexIn(usePage().query[key], widgetId, tabCount)
