import { inject, provide, type InjectionKey } from 'vue'
import { getDecorationPage } from '@/core/apis/decoration'
import { readProject, type DecorationProject } from './model'

/** The ids of the pages that lie around a widget. */
const aroundKey: InjectionKey<() => (string | undefined)[]> = Symbol('pages around')

export interface PageTab {
  name?: string
  page?: { id?: string | number }
}

/** Loads the pages that a widget draws inside its own; one that would hold itself stays empty. */
export function useNestedPages() {
  const around = inject(aroundKey, () => [])
  return async ({ page }: PageTab = {}): Promise<DecorationProject | undefined> => {
    const id = String(page?.id ?? '')
    if (!id || around().includes(id)) return undefined
    const record = await getDecorationPage(id)
    return record && readProject(record, true)
  }
}

/** Called by what draws a page. */
export function providePageAround(id: () => string | undefined) {
  const around = inject(aroundKey, () => [])
  provide(aroundKey, () => [...around(), id()])
}
