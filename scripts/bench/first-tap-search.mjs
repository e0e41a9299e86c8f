/*
 * Joins the shared first-tap measurement to the limits for the search, where one awaited answer
 * fails however small the work.
 */
import { measureFirstTap } from './first-tap.mjs'
import { writeEffort } from './phone.mjs'

export { runs } from './first-tap.mjs'
export const title = 'first tap on the search'
export const target = '5 times the work of the bare page, no answers'
export const write = writeEffort
export const isReached = (ours, bare) => ours.work <= 5 * bare.work && !ours.waits
export const measure = measureFirstTap
