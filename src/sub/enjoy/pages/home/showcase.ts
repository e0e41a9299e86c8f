import type { WidgetSchema } from '@/components/decoration-engine/model'
import type { TabSettings } from '@/components/decoration-engine/use-widget-tabs'
import type { FilmFacts } from '../../goods/goods-row'

/** Switches of the showcases: 1 shows a part, 2 hides it. */
export const ShowcaseDisplayFlag = { Show: 1, Hide: 2 } as const
export const ShowcaseTabLocation = { default: 1, right: 2 } as const

export interface ShowcaseTab {
  id?: string | number
  name?: string
}

/** How operators set the head of a showcase. */
export interface TabBarProps {
  title?: string
  showTitle?: number
  /** Any value but an empty one means tabs. */
  isShowTab?: string | number
  isShowAllBt?: number
  tabProps?: TabSettings & { tabItems?: ShowcaseTab[]; tabLocation?: number }
}

export const tabsOf = ({ isShowTab, tabProps }: TabBarProps = {}): ShowcaseTab[] => (isShowTab ? (tabProps?.tabItems ?? []) : [])

/** A film that operators picked. */
export interface FilmInfo extends Omit<FilmFacts, 'version'> {
  thirdMovieId?: string | number
  releaseVer?: string
}

/** What the page with all films needs to know of its showcase; it stands in its address. */
export interface ShowcaseHandOver {
  projectId: string
  id: WidgetSchema['id']
  background?: string
  bar: TabBarProps
}
