import { storeToRefs, type StoreGeneric } from 'pinia'

/** The refs accessor of a store: its state and getters as references, without the actions. */
export const refsOf =
  <S extends StoreGeneric>(useStore: () => S) =>
  () =>
    storeToRefs(useStore())
