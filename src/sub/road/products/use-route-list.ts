/*
 * Keeps a paged list of routes in step with search words and criteria. Each page request reads
 * both at the moment it is sent.
 */
import { ref, type Ref } from 'vue'
import { listRouteProducts, type RouteProductListItem } from '@/core/apis/road/products'
import { usePagedList } from '@/core/composables/use-paged-list'
import { useSearchWords } from '@/core/composables/use-search-words'
import { routeQuery, withoutFilter, type RouteCriteria } from './criteria'

/** Routes by what the user looks for; each change of it begins a new list. */
export function useRouteList(ask: typeof listRouteProducts = listRouteProducts) {
  // The arrow is needed: `reload` is declared further down and can't be read yet.
  const { typed, submitted, search } = useSearchWords(() => reload())
  const criteria: Ref<RouteCriteria> = ref(withoutFilter())
  const { dataSource: rows, view, reload } = usePagedList<RouteProductListItem>(
    ({ page, size }) => ask({ ...routeQuery({ ...criteria.value, name: submitted.value || undefined }), pageNo: page, pageSize: size }),
    { accumulate: true },
  )

  // The criteria are set before the search, so the reload it causes already asks with them.
  function choose({ name, ...change }: Partial<RouteCriteria>) {
    criteria.value = { ...criteria.value, ...change }
    search(name)
  }

  return { criteria, typed, search, rows, view, choose }
}
