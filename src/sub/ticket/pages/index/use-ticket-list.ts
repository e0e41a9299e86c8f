/*
 * Keeps the filter of the ticket home and the paged list that follows it. Changes from the page,
 * the county picker and the opening link go through choose(), which replaces the form; the watcher
 * then reloads the list with it.
 */
import { computed, ref, shallowRef, watch } from 'vue'
import { onLoad } from '@/platform/pages'
import { searchScenic, type ScenicListItem } from '@/core/apis/ticket/search'
import { usePagedList } from '@/core/composables/use-paged-list'
import type { Options } from '@/core/enums/tables'
import { useCountyChoice } from '@/components/lists/filter-bar/use-county-choice'

export const ticketSortOptions: Options = [
  { value: 1, label: '距离排序' },
  { value: 3, label: '智能排序' },
  { value: 0, label: '热度排序' },
]

export interface TicketFilterForm {
  cityCode: string
  countyCode: string
  tabType: number
  labelId: string
}

/** The spots of the ticket home, by place, order and label. Any other choice loads them anew. */
export function useTicketList() {
  // A shallowRef notices only a new object, so a field set in place would not reload anything.
  // Sorting begins with 3, the smart order.
  const form = shallowRef<TicketFilterForm>({ cityCode: '', countyCode: '', tabType: 3, labelId: '' })
  const located = ref(false)

  const spots = usePagedList<ScenicListItem>(
    async ({ page, size }) => {
      const answer = await searchScenic({ pageNo: page, pageSize: size, ...form.value })
      located.value = answer.located
      return answer
    },
    { accumulate: true },
  )
  watch(form, spots.reload)

  const choose = (change: Partial<TicketFilterForm>) => (form.value = { ...form.value, ...change })

  const place = useCountyChoice(() => form.value, choose)
  const countyFromLink = ref('')
  // A county's name counts only while a county is chosen: the looked-up one first, then the
  // link's. After that come the region and the prompt.
  const placeName = computed(
    () => (form.value.countyCode && (place.countyName.value ?? countyFromLink.value)) || place.regionName.value || '选择地区',
  )

  onLoad(({ cityCode = '', countyCode = '', countyName = '', tabType }) => {
    countyFromLink.value = countyName
    // A county without its city is dropped. The link's tabType is text, so '0' is truthy and still
    // selects order 0; without one, 3 stays.
    choose({ cityCode, countyCode: cityCode && countyCode, ...(tabType ? { tabType: Number(tabType) } : {}) })
    place.loadCounties()
  })

  return { form, choose, place, placeName, located, spots }
}
