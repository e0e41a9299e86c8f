import { watch, type Ref } from 'vue'
import { useLatest } from '@/core/composables/use-latest'
import type { OrderCodes } from './order-page'

/** The one code of an order, and the number that staff can type in instead. */
export const oneCode = (number?: string, picture?: string): OrderCodes['groups'] => [{ codes: [{ picture, numbers: [{ label: '核销码', value: number }] }] }]

/**
 * The one code of an order that a service draws apart from it. Answers what an `order-page` shows of it: the picture
 * once it is there, and the number that staff can type in instead.
 */
export function useDrawnCode<Order>(
  order: Ref<Order | undefined>,
  numberOf: (order: Order) => string | undefined,
  draw: (number: string) => Promise<string | undefined>,
) {
  const { data, loading, failed, read } = useLatest(async (number: string) => {
    const picture = await draw(number)
    return picture ? { number, picture } : undefined
  })
  watch(order, (now) => {
    const number = now && numberOf(now)
    if (number && number !== data.value?.number) void read(number)
  })

  return (number?: string): Pick<OrderCodes, 'groups' | 'isDrawing' | 'retry'> => {
    const picture = number === data.value?.number ? data.value?.picture : undefined
    return {
      groups: oneCode(number, picture),
      isDrawing: loading.value && !picture,
      retry: failed.value && number ? () => void read(number) : undefined,
    }
  }
}
