/*
 * Checks that the refusal names a variable that is empty and leaves out one that is set.
 */
import { expect, test, vi } from 'vitest'
import { readSettings } from './settings'

test('a deployment without its settings is refused by their names', () => {
  vi.stubEnv('VARNELO_GATEWAY', 'https://gateway.example')
  vi.stubEnv('VARNELO_CASHIER_HOST', '')
  expect(() => readSettings('prod')).toThrow(/^ {2}VARNELO_CASHIER_HOST$/m)
  expect(() => readSettings('prod')).not.toThrow(/VARNELO_GATEWAY/)
})
