import { isSuccess } from '@/core/apis/answers'
import { apiRequest, type CodeEnvelope } from '@/core/apis/request'
import { apiPrefixes } from '@/core/config'
import { makeEnum } from '@/core/enums/make-enum'

export const FoodTabType = makeEnum({ home: 0, customize: 1, foodGuide: 2, coupon: 3, order: 4 })

export const TabJumpMethod = makeEnum({ currentPage: 1, newPage: 2 })

/** The page of each kind of tab; customised ones name their own. */
export const foodTabPages: Readonly<Record<number, string | undefined>> = {
  [FoodTabType.home]: '/sub/food/pages/index/index',
  [FoodTabType.coupon]: '/sub/food/pages/coupon/index',
  [FoodTabType.foodGuide]: '/sub/food/pages/guide/index',
  [FoodTabType.order]: '/sub/food/pages/order/index',
}

interface ConfiguredTab {
  type: number
  bizType: number
  jumpUrl?: string
  selectIconPath: string
  iconPath: string
  name: string
  jumpMethod: number
}

export interface ModuleTab {
  pagePath: string
  selectedIconPath: string
  iconPath: string
  text: string
  /** Opens on top of the current page. */
  isNavigateTo: boolean
}

const toModuleTab = (tab: ConfiguredTab): ModuleTab => ({
  pagePath: foodTabPages[tab.type] ?? `/${(tab.jumpUrl ?? '').replace(/^\//, '')}`,
  selectedIconPath: tab.selectIconPath,
  iconPath: tab.iconPath,
  text: tab.name,
  isNavigateTo: tab.jumpMethod === TabJumpMethod.newPage,
})

/** The tab bar that operators arranged for a module; nothing when the service can't say. */
export const queryModuleTabBar = (bizType: number): Promise<ModuleTab[] | undefined> =>
  apiRequest<CodeEnvelope<ConfiguredTab[]>>({
    url: `${apiPrefixes.httpServer}/mall/setting/queryHomePageConfig`,
    data: { bizType },
  }).then((answer) => (isSuccess(answer) ? (answer.data ?? []).map(toModuleTab) : undefined))
