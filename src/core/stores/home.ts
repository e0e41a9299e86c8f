import { defineStore } from 'pinia'
import { queryHomeMessages, type HomeMessage } from '@/core/apis/home'
import { refsOf } from './refs'

export type HomeRecord = Record<string, unknown>

interface HomeState {
  activityList: HomeRecord[]
  /** The servers spell it so. */
  diamondPostionList: HomeRecord[]
  liveStreamVO: { nextInterval: number; [field: string]: unknown }
  myTripTipList: HomeRecord[]
  popularRecommendList: { id?: string | number; name?: string }[]
  redesignGoodsAdList: HomeRecord[]
  advertList: HomeRecord[]
  userMessageList?: HomeMessage[]
  /** The city in which the phone was found, for the banner that offers to switch. */
  regionName: string
  checkTips: boolean
}

const emptyHome = (): HomeState => ({
  activityList: [],
  diamondPostionList: [],
  liveStreamVO: { nextInterval: 4 },
  myTripTipList: [],
  popularRecommendList: [],
  redesignGoodsAdList: [],
  advertList: [],
  userMessageList: undefined,
  regionName: '',
  checkTips: false,
})

export const useHomeStore = defineStore('home', {
  state: emptyHome,
  getters: {
    /** The first look at a list that isn't there yet starts to load it. */
    messageList(): HomeMessage[] {
      if (!this.userMessageList) void useHomeStore().getMessageList()
      return this.userMessageList ?? []
    },
  },
  actions: {
    /**
     * Takes over the content blocks of an answer; what is empty here (the banner, messages before
     * their first load) is none of them. A block that the answer lacks becomes empty.
     */
    setHomeData(data?: { [K in keyof HomeState]?: HomeState[K] | null } | null) {
      if (!data) return
      const empty = emptyHome()
      const blocks = (Object.keys(empty) as (keyof HomeState)[]).filter((key) => key in data && this[key])
      Object.assign(this, Object.fromEntries(blocks.map((key) => [key, data[key] ?? empty[key]])))
    },
    setCheckTips(shown: boolean) {
      this.checkTips = shown
    },
    setRegionName(name: string) {
      this.regionName = name
    },
    /** None where they can't be had: asked for once a run. */
    async getMessageList() {
      this.userMessageList = (await queryHomeMessages().catch(() => undefined)) ?? []
    },
  },
})

export const useHomeRefs = refsOf(useHomeStore)
