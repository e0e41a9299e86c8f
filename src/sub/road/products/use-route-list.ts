import { ref, type Ref } from 'vue'
import { listRouteProducts, type RouteProductListItem } from '@/core/apis/route/products'
import { usePagedList } from '@/core/composables/use-paged-list'
import { routeQuery, withoutFilter, type RouteCriteria } from './criteria'

/** Routes by what the user looks for; each change of it begins a new list. */
export function useRouteList(ask: typeof listRouteProducts = listRouteProducts) {
  const criteria: Ref<RouteCriteria> = ref(withoutFilter())
  const { dataSource: rows, view, reload } = usePagedList<RouteProductListItem>(
    ({ page, size }) => ask({ ...routeQuery(criteria.value), pageNo: page, pageSize: size }),
    { accumulate: true },
  )

  function choose(change: Partial<RouteCriteria>) {
    criteria.value = { ...criteria.value, ...change }
    void reload()
  }

  return { criteria, rows, view, choose }
}
