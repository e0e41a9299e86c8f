import { computed, ref, watch } from 'vue'
import { queryEnjoyCategoryAvailability, searchEnjoyGoods, type EnjoySearchItem } from '@/core/apis/enjoy/search'
import { useLatest } from '@/core/composables/use-latest'
import { usePagedList } from '@/core/composables/use-paged-list'
import { useSearchWords } from '@/core/composables/use-search-words'
import { ShowCategory } from '@/core/enums/enjoy'
import { getCachedLocation } from '@/core/utils/location'
import { useEnjoyCategoryStore } from '../../categories'
import { categoryTabs, sortTypeOf } from './category-tabs'

/** Leisure stores are listed by the way to them, but only where the list is browsed, not searched. */
async function positionFor(type?: number) {
  if (type !== ShowCategory.ENT) return {}
  const { longitude, latitude } = await getCachedLocation()
  return { longitude, latitude }
}

/** What entertains, by category. With `withAll` it is a search over all kinds; else a list, sorted for its kind. */
export function useEnjoySearch({ withAll = false } = {}) {
  const categories = useEnjoyCategoryStore()
  const { data: available, load } = useLatest(queryEnjoyCategoryAvailability)
  /** Both look-ups behind the tabs have ended, well or not. */
  const isSettled = ref(false)
  const loadTabs = () => Promise.allSettled([categories.fetchCategoryList(), load()]).then(() => (isSettled.value = true))
  void loadTabs()

  const showTabs = computed(() => categoryTabs(categories.categoryList, available.value, withAll))
  const currentType = ref<number>()
  const { typed, submitted, search } = useSearchWords(() => list.reload())

  const list = usePagedList<EnjoySearchItem>(
    async ({ page: pageNum, size: pageSize }) => {
      const type = currentType.value
      // Another try of a failed list also loads the tabs that are missing.
      if (pageNum === 1 && isSettled.value && !(available.value && categories.categoryList.length)) void loadTabs()
      const order = withAll ? {} : { sortType: sortTypeOf(type), ...(await positionFor(type)) }
      const { list: records, total } = await searchEnjoyGoods({ pageNum, pageSize, keyword: submitted.value, type, ...order })
      return { records, total }
    },
    { accumulate: true },
  )
  watch(currentType, () => search())

  return { ...list, showTabs, isSettled, currentType, typed, submitted, search }
}
