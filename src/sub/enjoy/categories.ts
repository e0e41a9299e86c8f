import { defineStore } from 'pinia'
import { queryEnjoyCategoryDictionary, type EnjoyCategory } from '@/core/apis/enjoy/search'

/** The kinds of shows as operators name them, the same for lists and pages. */
export const useEnjoyCategoryStore = defineStore('enjoy-category-store', {
  state: (): { categoryList: EnjoyCategory[] } => ({ categoryList: [] }),
  actions: {
    /** What is known stays when the service can't be asked. */
    async fetchCategoryList() {
      this.categoryList = await queryEnjoyCategoryDictionary().catch(() => this.categoryList)
    },
  },
})
