/*
 * Offers the tabs of the search page and tracks which one is chosen. The table of tabs is built
 * once and shared, while each call of the composable gets its own indexes. The page sets `index`
 * and `subIndex`; the current tab and its sub-type follow from them.
 */
import { computed, ref } from 'vue'
import { apiPrefixes } from '@/core/config'
import { BusinessType, businessTypeLabels, scenicShortLabels } from '@/core/enums/business-type'

export interface HomeSearchTab {
  label: string
  icon: string
  /** All lines of business without it. */
  businessType?: number | string
  subTabs?: readonly { label: string; subBusinessType: number }[]
}

/**
 * `more` is spread last, so it can replace the default label, as the scenic tab does, or add
 * sub-tabs.
 */
const tab = (businessType: BusinessType, icon: string, more?: Partial<HomeSearchTab>): HomeSearchTab => ({
  label: businessTypeLabels[businessType] ?? '',
  icon: `${apiPrefixes.obs}/search/icon_${icon}.png`,
  businessType,
  ...more,
})

const tabs: readonly HomeSearchTab[] = [
  { label: '综合', icon: `${apiPrefixes.obs}/search/icon_component.png` },
  tab(BusinessType.Scenic, 'scenic', { label: scenicShortLabels[BusinessType.Scenic] }),
  tab(BusinessType.Route, 'route'),
  tab(BusinessType.HotelAndHomestay, 'hotel'),
  tab(BusinessType.Entertainment, 'entertainment'),
  tab(BusinessType.Bazmoqu, 'buy'),
  tab(BusinessType.Foods, 'food', {
    subTabs: [
      { label: '套餐', subBusinessType: 1 },
      { label: '门店', subBusinessType: 2 },
    ],
  }),
  tab(BusinessType.Travel, 'travel'),
  tab(BusinessType.Strategy, 'strategy'),
  tab(BusinessType.Recommend, 'recommend'),
]

/** The results by line of business; the choice of a sub-tab outlives that of its tab. */
export function useHomeSearchTabs() {
  const index = ref(0)
  const subIndex = ref(0)
  // An index outside the table falls back to the first tab, which has no line of business.
  const current = computed(() => tabs[index.value] ?? tabs[0])
  // Undefined for a tab without sub-tabs, whatever `subIndex` holds, so a choice among the food
  // tabs doesn't leak into other tabs.
  const subBusinessType = computed(() => current.value.subTabs?.[subIndex.value]?.subBusinessType)
  return { tabs, index, current, subIndex, subBusinessType }
}
