import { computed, shallowRef } from 'vue'
import type { AreaTreeNode } from '@/core/apis/contacts'
import { RegionCode } from '@/core/enums/region'
import { wheelsAt } from '@/core/utils/areas'

/** The wheels of a `popup-picker` for province, city and county: what is turned decides what is offered below it. */
export function useAreaWheels(tree: () => AreaTreeNode[]) {
  const places = shallowRef<string[]>([])
  const wheels = computed(() => wheelsAt(tree(), places.value))

  return {
    wheels,
    /** Turns them to the chosen areas, province first; the home province where none is known. */
    turnTo: (codes: string[] = []) => (places.value = codes.length ? codes : [RegionCode.guizhou]),
    onColumnChange({ column, value }: { column: number; value: number }) {
      const { rangeData, areaValue } = wheels.value
      places.value = [...areaValue.slice(0, column), String(rangeData[column][value].code)]
    },
  }
}
