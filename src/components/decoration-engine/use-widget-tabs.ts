/*
 * Turns the tab settings of a widget into the properties of its tab strip. `tabStrip` does the
 * mapping as a plain function, and `useWidgetTabs` wraps it in a computed. That one takes the
 * settings as a getter, so reactive values read inside it keep the result up to date. Colours come
 * from the settings where customized, else from the widget's look, else from the defaults.
 */
import { computed } from 'vue'
import { TabMode } from '../lists/u-tabs/tabs'

export const TabTitleLayout = { tile: '1', auto: '2' } as const
export const ColorSettingType = { default: '1', customize: '2' } as const
export const TabHeightType = { default: 1, custom: 2 } as const
export const TabContentType = { text: 1, image: 2 } as const

interface ColorSetting {
  type?: string
  textColor?: string
}

/** How operators set the tabs of a widget. Lengths are px. */
export interface TabSettings {
  tabType?: number
  tabHeight?: { type?: number; height?: number }
  tabTitleProps?: { type?: string; spacing?: number }
  tabNormalColor?: ColorSetting
  tabSelectColor?: ColorSetting
  fontSize?: number
  hideUnderline?: boolean
}

/** What a widget's tabs look like where the operators chose nothing. */
interface TabLook {
  color?: string
  activeColor?: string
}

/**
 * An empty custom colour also gives undefined, so that the `??` fallbacks in `tabStrip` take over.
 */
const colorOf = (setting: ColorSetting | undefined) =>
  setting?.type === ColorSettingType.customize ? setting.textColor || undefined : undefined

/** The settings as properties of `u-tabs`; what a widget wants otherwise it binds after them. */
export function tabStrip(
  { tabType, tabHeight, tabTitleProps, tabNormalColor, tabSelectColor, fontSize, hideUnderline }: TabSettings,
  { color = 'rgba(0,0,0,0.65)', activeColor = 'rgba(0,0,0,0.85)' }: TabLook = {},
) {
  const isPicture = tabType === TabContentType.image
  // Scrolling tabs get half the spacing on either side, so a spacing of 20 gives `0 10px` and
  // neighbours stand 20px apart. Other tabs ignore the spacing.
  const isScrolling = tabTitleProps?.type === TabTitleLayout.auto
  // Kept without a fallback because the underline takes only a chosen colour, while the active
  // text falls back to the look.
  const chosen = colorOf(tabSelectColor)
  const size = `${fontSize || 14}px`
  const height = tabHeight?.type === TabHeightType.custom ? `${tabHeight.height ?? 0}px` : undefined
  return {
    field: 'name',
    mode: isPicture ? TabMode.Image : TabMode.Text,
    scroll: isScrolling,
    paddingItem: isScrolling ? `0 ${(tabTitleProps.spacing ?? 0) / 2}px` : '0',
    padding: isPicture ? '0' : '6px 0',
    height,
    actualHeight: isPicture ? height : undefined,
    color: colorOf(tabNormalColor) ?? color,
    activeColor: chosen ?? activeColor,
    lineColor: chosen,
    lineHeight: '6rpx',
    lineWidth: 20,
    fontSize: size,
    activeFontSize: size,
    bgColor: 'transparent',
    hideUnderline,
  }
}

export const useWidgetTabs = (settings: () => TabSettings, look?: TabLook) => computed(() => tabStrip(settings(), look))
