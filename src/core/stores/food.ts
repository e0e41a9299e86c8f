/*
 * Shares the chosen area, the filters of the food lists and the loaded shop data between the food
 * pages. The area starts from the phone's storage, and `setFoodArea` binds it to a food station
 * before it replaces the state and the stored copy. The other actions write to memory only, so
 * filters and lists start afresh with each run.
 */
import { defineStore } from 'pinia'
import { locateFoodSite, type FoodHomePage } from '@/core/apis/food'
import { FoodStorageKey, GuideSort, GuideType, PackageCategory, PackageSort, StoreSort } from '@/core/enums/food'
import type { ModuleTab } from '@/core/service/module-tab-bar'
import { getStoredFoodArea, type FoodArea } from '@/core/service/sub/food/area'
import { setStorage, StorageDomain } from '@/core/storage'
import { refsOf } from './refs'

type Choice = string | number

/** Where restaurants are looked for: the province, a city or a district. */
export interface FoodRegion {
  name: string
  adCode: string
}

interface FoodState {
  first: boolean
  /** The area is bound to its food station. */
  loaded: boolean
  area: FoodArea | null | undefined
  areaTips: boolean
  tabBar?: ModuleTab[]
  guideSelectInfo: { district?: Choice; guideSort: string; guideType: number }
  packageSelectInfo: { arriveSortList: number; categoryId: Choice; currentFilter: string }
  storeSelectInfo: { categoryInfo?: { id: Choice }; address?: FoodRegion; perCapita?: Choice; storeSort: number }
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

/**
 * A new object each time, so that no two states share a list or page. `pageNo` 0 means that
 * nothing has been loaded yet.
 */
const emptyDiamondList = (config?: DiamondList['config']): DiamondList => ({
  list: [],
  loading: false,
  hasMore: true,
  page: { pageNo: 0, pageSize: 4 },
  config,
})

/**
 * Number of the latest `setFoodArea` call; it lives outside the state because it only orders the
 * answers.
 */
let newestArea = 0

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
    /** The area counts once its food station is known; of several choices the last one. Rejects without an answer. */
    async setFoodArea(area?: FoodArea | null) {
      // Taken before the wait. If call 1 is still waiting when call 2 starts, `newestArea` is 2,
      // and the answer to call 1 is dropped however late it comes.
      const mine = ++newestArea
      // An area without a region code isn't looked up and gets an empty station id. A rejection
      // here leaves area, storage and `loaded` untouched.
      const station = area?.regionCode ? await locateFoodSite(area.regionCode) : undefined
      if (mine !== newestArea) return
      // A null or undefined area is taken over as it is; the return below then keeps the stored
      // area and `loaded` unchanged.
      this.area = area && { ...area, areaManageId: station?.id ?? '' }
      if (!this.area) return
      setStorage(FoodStorageKey.area, this.area, StorageDomain.food)
      this.loaded = true
    },
    setTabBar(entries: ModuleTab[]) {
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
      // Only the given filters change, whereas `setGuideSelectInfo` needs the whole set.
      this.packageSelectInfo = { ...this.packageSelectInfo, ...part }
    },
    setStoreSelectInfo(part: Partial<FoodState['storeSelectInfo']>) {
      this.storeSelectInfo = { ...this.storeSelectInfo, ...part }
    },
    setDiamondStore(part: Partial<DiamondList>) {
      // The merge is one level deep: a new `page` must bring both its number and its size, and a
      // new `list` replaces the old one.
      this.diamondStore = { ...this.diamondStore, ...part }
    },
    setDiamondConfig(config?: DiamondList['config']) {
      this.diamondStore.config = config
    },
    clearDiamondStore(keepConfig = false) {
      // The config must be read before the assignment replaces the object that holds it.
      this.diamondStore = emptyDiamondList(keepConfig ? this.diamondStore.config : undefined)
    },
  },
})

export const useFoodRefs = refsOf(useFoodStore)
