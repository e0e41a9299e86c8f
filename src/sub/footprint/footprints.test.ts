/*
 * Runs the pure footprint functions on one shared tree and compares the codes, lengths and years
 * they yield. The functions build new arrays rather than changing the tree, so the tests can share
 * it in any order.
 */
import { expect, test } from 'vitest'
import { countiesOf, footprintsOf, withoutFootprint, yearsSince } from './footprints'

const area = (code: number, year: number) => ({ code, name: String(code), footprintTime: `${year}-05-01 08:00:00` })
/**
 * Covers the odd shapes: 520600 has only a footprint under its own code, and the code 520100 is a
 * text. The tree is deliberately unsorted.
 */
const tree = [
  { code: 522600, name: '黔东南州', childArea: [area(522601, 2022), area(522634, 2023)] },
  { code: 520600, name: '铜仁市', childArea: [area(520600, 2023)] },
  { code: '520100', name: '贵阳市', childArea: [area(520102, 2022)] },
]
const codes = (places: { code: number | string; countys: { code: number | string }[] }[]) =>
  places.map(({ code, countys }) => [Number(code), ...countys.map((county) => county.code)])

test('a year shows its prefectures with its counties; one known only as a whole has none', () => {
  expect(codes(footprintsOf(tree, '全部'))).toEqual([[520100, 520102], [520600], [522600, 522601, 522634]])
  expect(codes(footprintsOf(tree, '2023'))).toEqual([[520600], [522600, 522634]])
  // Two counties, none and one: the footprint under 520600 itself isn't a county.
  expect(tree.flatMap(countiesOf)).toHaveLength(3)
})

test('a prefecture goes with the last of its footprints', () => {
  expect(withoutFootprint(tree, 522601).map(({ childArea }) => childArea?.length)).toEqual([1, 1, 1])
  // The remaining prefectures keep the order of the tree, as only `footprintsOf` sorts.
  expect(withoutFootprint(tree, 520600).map(({ code }) => Number(code))).toEqual([522600, 520100])
})

// The count is 2026 - first + 1: three for 2024, one when the start is missing, and none for 2027.
test.each([
  ['2024-03-01 10:00:00', ['全部', '2026', '2025', '2024']],
  [undefined, ['全部', '2026']],
  ['2027-01-01 00:00:00', ['全部']],
])('since %s there are the years %s', (earliest, years) => expect(yearsSince(earliest, 2026)).toEqual(years))
