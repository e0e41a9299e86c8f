import { computed } from 'vue'
import { queryDictAreaTreeNew } from '@/core/apis/ticket/search'
import { useLatest } from '@/core/composables/use-latest'
import { prefectureOptions } from '@/core/enums/region'
import type { Region } from './filters'

/** A region of the province and one of its counties; no code stands for all of them. */
export interface CountyChoice {
  cityCode: string
  countyCode: string
}

const regions: readonly Region[] = [{ name: '全部地区', code: '' }, ...prefectureOptions.slice(1)]

/** The state and the taps of a `<county-panel>`. The page keeps the choice, with the other filters of its list. */
export function useCountyChoice(chosen: () => CountyChoice, choose: (choice: CountyChoice) => void) {
  const counties = useLatest(queryDictAreaTreeNew)

  function loadCounties() {
    counties.clear()
    if (chosen().cityCode) void counties.read(chosen().cityCode)
  }

  /** Answers whether another region was chosen, whose counties are to be seen then. */
  function chooseRegion(cityCode: string): boolean {
    const isOther = cityCode !== chosen().cityCode
    if (isOther || chosen().countyCode) choose({ cityCode, countyCode: '' })
    if (isOther) loadCounties()
    return isOther
  }

  function chooseCounty(countyCode: string) {
    if (countyCode !== chosen().countyCode) choose({ ...chosen(), countyCode })
  }

  const regionName = computed(() => regions.find(({ code }) => code === chosen().cityCode)?.name ?? '')
  const countyName = computed(() => {
    const { countyCode } = chosen()
    return countyCode ? counties.data.value?.find(({ code }) => code === countyCode)?.name : undefined
  })
  const panel = computed(() => ({
    regions,
    ...chosen(),
    counties: counties.data.value ?? [],
    loading: counties.loading.value,
    failed: counties.failed.value,
    onRetry: loadCounties,
  }))

  return { panel, regionName, countyName, chooseRegion, chooseCounty, loadCounties }
}
