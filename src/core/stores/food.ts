import { defineStore } from 'pinia'
import type { FoodHomePage } from '@/core/apis/food'
import type { TabBarEntry } from '@/core/config/app-constants'
import { FoodStorageKey, GuideSort, GuideType, PackageCategory, PackageSort, StoreSort } from '@/core/enums/food'
import { bindFoodArea, getStoredFoodArea, type FoodArea } from '@/core/service/sub/food/area'
import { setStorage, StorageDomain } from '@/core/storage'
import { refsOf } from './refs'

type Choice = string | number

interface FoodState {
  first: boolean
  /** The area is bound to its food station. */
  loaded: boolean
  area?: FoodArea | null
  areaTips: boolean
  tabBar?: TabBarEntry[]
  guideSelectInfo: { district?: Choice; guideSort: string; guideType: number }
  packageSelectInfo: { arriveSortList: number; categoryId: Choice; currentFilter: string }
  storeSelectInfo: { categoryInfo?: unknown; address?: unknown; perCapita?: Choice; storeSort: number }
  homeStore?: FoodHomePage
  diamondStore: DiamondList
}

/** The shops behind the food home's diamond entries, as far as they have been loaded. */
interface DiamondList {
  list: Record<string, unknown>[]
  loading: boolean
  hasMore: boolean
  page: { pageNo: number; pageSize: number }
  config?: Record<string, unknown>
}

const emptyDiamondList = (config?: DiamondList['config']): DiamondList => ({
  list: [],
  loading: false,
  hasMore: true,
  page: { pageNo: 0, pageSize: 4 },
  config,
})

/** What the food pages share. */
export const useFoodStore = defineStore('food', {
  state: (): FoodState => ({
    first: false,
    loaded: false,
    area: getStoredFoodArea(),
    areaTips: false,
    tabBar: undefined,
    guideSelectInfo: { district: undefined, guideSort: GuideSort.defalut, guideType: GuideType.all },
    packageSelectInfo: {
      arriveSortList: PackageSort.default,
      categoryId: PackageCategory.all,
      currentFilter: 'arriveSortList',
    },
    storeSelectInfo: { categoryInfo: undefined, address: undefined, perCapita: undefined, storeSort: StoreSort.default },
    homeStore: undefined,
    diamondStore: emptyDiamondList(),
  }),
  actions: {
    /** The given record learns the id of its food station. */
    async setFoodArea(area?: FoodArea | null) {
      if (area) {
        const { areaManageId } = await bindFoodArea({ regionCode: area.regionCode })
        area.areaManageId = areaManageId
        setStorage(FoodStorageKey.area, area, StorageDomain.food)
        this.loaded = true
      }
      this.area = area
    },
    setTabBar(entries: TabBarEntry[]) {
      this.tabBar = entries
    },
    setGuideSelectInfo(info: FoodState['guideSelectInfo']) {
      this.guideSelectInfo = info
    },
    setAreaTips(shown: boolean) {
      this.areaTips = shown
    },
    setLoaded(loaded: boolean) {
      this.loaded = loaded
    },
    setFirst(first: boolean) {
      this.first = first
    },
    setHomeStore(page?: FoodHomePage) {
      this.homeStore = page
    },
    setPackageSelectInfo(part: Partial<FoodState['packageSelectInfo']>) {
      this.packageSelectInfo = { ...this.packageSelectInfo, ...part }
    },
    setStoreSelectInfo(part: Partial<FoodState['storeSelectInfo']>) {
      this.storeSelectInfo = { ...this.storeSelectInfo, ...part }
    },
    setDiamondStore(part: Partial<DiamondList>) {
      this.diamondStore = { ...this.diamondStore, ...part }
    },
    setDiamondConfig(config?: DiamondList['config']) {
      this.diamondStore.config = config
    },
    clearDiamondStore(keepConfig = false) {
      this.diamondStore = emptyDiamondList(keepConfig ? this.diamondStore.config : undefined)
    },
  },
})

export const useFoodRefs = refsOf(useFoodStore)
