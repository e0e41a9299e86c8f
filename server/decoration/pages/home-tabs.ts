import { waterfall, type Layout } from '../layout'
import { pageIds } from '../page-ids'

const tab = (id: string, title: string, goods: string): Layout => ({
  id,
  title,
  widgets: [waterfall('goods', {}, { id: goods, sides: 12, top: 8 })],
})

/** What the tabs at the foot of the home show. */
export const homeTabs: Layout[] = [
  tab(pageIds.homeScenic, '景区', 'scenic'),
  tab(pageIds.homeRoutes, '线路', 'route'),
  tab(pageIds.homeStays, '住宿', 'stay'),
  tab(pageIds.homeFood, '美食', 'food'),
]
