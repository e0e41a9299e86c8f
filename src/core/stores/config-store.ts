/*
 * Holds settings that operators can change while the app is out: the addresses of special pages
 * and the tab bar. The addresses start with built-in values, so pages can use them before
 * `getCommonConfig` has answered or when it fails. The tab bar has no built-in value and stays
 * undefined until `setTabBar` is called.
 */
import { defineStore } from 'pinia'
import { queryCommonConfig } from '@/core/apis/common-config'
import type { TabBarEntry } from '@/core/config/app-constants'
import { CommonConfigCode } from '@/core/enums/common-config'
import { refsOf } from './refs'

const specialPage = (id: string) => `/pages/index/special?id=${id}`

interface ConfigState {
  /** The special pages that several pages open. */
  decorationAddress: { ticketLinkage: string; couponDecoration: string; discountedTickets: string }
  tabBar?: TabBarEntry[]
}

export const useConfigStore = defineStore('configStore', {
  state: (): ConfigState => ({
    decorationAddress: {
      ticketLinkage: specialPage('2015612196218281986'),
      couponDecoration: specialPage('2020709124090195969'),
      discountedTickets: specialPage('1955196417245425666'),
    },
    tabBar: undefined,
  }),
  actions: {
    setDecorationAddress(addresses: ConfigState['decorationAddress']) {
      this.decorationAddress = addresses
    },
    setTabBar(entries: TabBarEntry[]) {
      this.tabBar = entries
    },
    /** The addresses stay as they are when the operators' cannot be read. */
    async getCommonConfig() {
      try {
        // An answer of undefined becomes the text "undefined", which doesn't parse and ends in the
        // catch; "null" parses, but the check below drops it.
        const addresses: unknown = JSON.parse(String(await queryCommonConfig(CommonConfigCode.decorationAddress)))
        if (addresses && typeof addresses === 'object') {
          // Merged over the present addresses: an answer with `ticketLinkage` alone leaves the
          // other two as they were.
          this.setDecorationAddress({ ...this.decorationAddress, ...addresses })
        }
      } catch {
        return
      }
    },
  },
})

export const useConfigRefs = refsOf(useConfigStore)
