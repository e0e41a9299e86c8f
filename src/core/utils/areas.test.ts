/*
 * Checks against the server's area tree that a code leads to its chain of areas, and that the
 * chain sets the three wheels.
 */
import { expect, it } from 'vitest'
import { areaTree } from '~server/lib/areas'
import { findNodeById, wheelsAt } from './areas'

it.each([
  ['the county of an address', '520115', ['520000', '520100', '520115']],
  ['a city, at its first county', '520300', ['520000', '520300', '520302']],
  ['the code of a former county', '520112x', undefined],
])('finds %s', (_, code, places) => {
  const chain = findNodeById(areaTree, code)
  // An unknown code gives no chain, and `&&` passes that undefined on.
  expect(chain && wheelsAt(areaTree, chain.map((area) => area.code)).areaValue).toEqual(places)
})

it('begins the lower wheels anew below a turned one, also where there is nothing below', () => {
  const { rangeData, areaValue } = wheelsAt(areaTree, ['510000'])
  expect(areaValue).toEqual(['510000', '510100', '510104'])
  expect(rangeData[2].map(({ name }) => name)).toEqual(['锦江区', '青羊区', '武侯区'])
  // The code isn't in this tree, so its first area is taken; without children the lower wheels are
  // ''.
  expect(wheelsAt([{ code: '810000', name: '香港' }], ['520000']).areaValue).toEqual(['810000', '', ''])
})
