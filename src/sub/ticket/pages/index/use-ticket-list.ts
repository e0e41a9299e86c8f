import { computed, ref, shallowRef, watch } from 'vue'
import { onLoad } from '@/platform/pages'
import { queryDictAreaTreeNew, searchScenic, type ScenicListItem } from '@/core/apis/ticket/search'
import { useLatest } from '@/core/composables/use-latest'
import { usePagedList } from '@/core/composables/use-paged-list'
import { prefectureOptions } from '@/core/enums/region'
import type { Options } from '@/core/enums/tables'
import type { Region } from '@/components/lists/filter-bar/filters'

/** No code stands for the whole province. */
export const ticketRegionOptions: readonly Region[] = [{ name: '全部地区', code: '' }, ...prefectureOptions.slice(1)]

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

  const counties = useLatest(queryDictAreaTreeNew)
  const countyFromLink = ref('')
  const regionName = computed(() => {
    const { cityCode, countyCode } = form.value
    const region = ticketRegionOptions.find(({ code }) => code === cityCode)
    const county = counties.data.value?.find(({ code }) => code === countyCode)?.name ?? countyFromLink.value
    return (countyCode && county) || region?.name || '选择地区'
  })

  function loadCounties() {
    counties.clear()
    if (form.value.cityCode) void counties.read(form.value.cityCode)
  }

  const choose = (change: Partial<TicketFilterForm>) => (form.value = { ...form.value, ...change })

  /** Answers whether another region was chosen, whose counties are to be seen then. */
  function chooseRegion(cityCode: string): boolean {
    const isOther = cityCode !== form.value.cityCode
    choose({ cityCode, countyCode: '' })
    if (isOther) loadCounties()
    return isOther
  }

  onLoad(({ cityCode = '', countyCode = '', countyName = '', tabType }) => {
    countyFromLink.value = countyName
    choose({ cityCode, countyCode: cityCode && countyCode, ...(tabType ? { tabType: Number(tabType) } : {}) })
    loadCounties()
  })

  return { form, choose, chooseRegion, regionName, counties, loadCounties, located, spots }
}
