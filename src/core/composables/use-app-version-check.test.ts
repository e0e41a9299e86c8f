// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import { isUpdateFor } from './use-app-version-check'

// The second row needs parts compared as numbers, since as text 1.2.10 would sort before 1.2.3. In
// the last, the local version lies below the lowest allowed.
test.each([
  ['v1.2.3.0', '1.2.4.0', '1.0.0.0', true],
  ['v1.2.3.0', '1.2.10', '1.0.0', true],
  ['v3.9.6.0', '3.10.0', '3.0', true],
  ['v1.2.3.0', '1.2.3', '1.0.0', false],
  ['v1.10.0.0', '1.9.9', '1.0.0', false],
  ['v1.2.3.0', '1.2.4.0', '1.3.0.0', false],
])('%s is offered %s (from %s on): %s', (local, version, allowLowestVersion, expected) => {
  expect(isUpdateFor(local, { version, allowLowestVersion })).toBe(expected)
})
