import { computed, ref } from 'vue'
import { pageQueryLeaderBoards, pageQueryLeaderBoardStores, type RankedGoods, type RankedStore } from '@/core/apis/leader-boards'
import { useLatest } from '@/core/composables/use-latest'
import { FoodRankTabType } from '@/core/enums/food'
import type { DecorationJumpData } from '@/core/service/jump-page/decoration-targets'
import type { TabSettings } from '@/components/decoration-engine/use-widget-tabs'
import { knownPosition } from '@/components/decoration-engine/widgets/rank'

/** An entry as operators left it, with what the service knows of it now. */
export interface RankEntry extends RankedGoods, Omit<RankedStore, 'distance' | 'reason'> {
  /** Fen, without the discount. */
  maxPrice?: number
  sales?: number
  hot?: number
  /** Of something that isn't sold. */
  name?: string
  /** Where it leads when it is neither sold nor a restaurant. */
  jumpTypeData?: DecorationJumpData
}

export interface RankTab {
  id: string | number
  name?: string
  /** A `FoodRankTabType`. */
  tabType?: string
  /** In the order of the board. */
  tabData?: RankEntry[]
}

export interface RankTabSettings extends TabSettings {
  tabNormalBgColor?: TabSettings['tabNormalColor']
  tabSelectBgColor?: TabSettings['tabNormalColor']
  tabItems?: RankTab[]
}

/** The widget as the page with its whole boards is handed it. */
export interface FoodRankData extends RankTabSettings {
  projectId: string
  widgetSchema: { id: string | number }
}

const queries = {
  [FoodRankTabType.package]: pageQueryLeaderBoards,
  [FoodRankTabType.shop]: pageQueryLeaderBoardStores,
}

async function loadBoard({ projectId, widgetSchema }: FoodRankData, { id, tabType, tabData = [] }: RankTab) {
  const ask = tabType === FoodRankTabType.package || tabType === FoodRankTabType.shop ? queries[tabType] : undefined
  const query = { decorationId: projectId, contentId: widgetSchema.id, contentTag: id, pageNo: 1, pageSize: 20, ...knownPosition() }
  const records: Partial<RankEntry>[] = ask ? (await ask(query)).records : tabData
  return {
    entries: records.length ? tabData.map((entry, place): RankEntry => ({ ...entry, ...records[place] })) : [],
    /** Of the service. */
    count: records.length,
  }
}

/** The boards of a widget, one at a time. Operators choose how many entries there are, the service what stands there. */
export function useBoards(data: FoodRankData, first = 0) {
  const tabs = (data.tabItems ?? []).filter(Boolean)
  const chosen = ref(first)
  const { data: board, loading, failed, read, clear } = useLatest(loadBoard)

  function choose(index: number) {
    chosen.value = index
    clear()
    const tab = tabs[index]
    if (tab) void read(data, tab)
  }
  choose(first)

  return { tabs, chosen, choose, board, loading, failed, tabType: computed(() => tabs[chosen.value]?.tabType) }
}
