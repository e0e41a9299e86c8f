import { defineStore } from 'pinia'
import { refsOf } from './refs'

interface SignState {
  /** A sign-in page is open. */
  atSignIn: boolean
  /** What a closing sign-in page hands back. */
  signBackParam?: unknown
}

export const useSignStore = defineStore('sign', {
  state: (): SignState => ({ atSignIn: false, signBackParam: undefined }),
  actions: {
    setAtSignIn(open: boolean) {
      this.atSignIn = open
    },
    setSignBackParam(value?: unknown) {
      this.signBackParam = value
    },
  },
})

export const useSignRefs = refsOf(useSignStore)
