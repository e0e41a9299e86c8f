import { measureFirstTap } from './first-tap.mjs'

export const title = 'first tap on the search, line with 60 ms, median of 9'
export const target = '200 ms at most'
export const write = (ms) => `${ms.toFixed(0)} ms`
export const isReached = (ms) => ms <= 200
export const measure = measureFirstTap
