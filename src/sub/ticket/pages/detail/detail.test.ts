/*
 * Covers three things the spot's page rests on: which spot it opens, how a record's lists are
 * read, and how busy a session is called.
 */
import { expect, it } from 'vitest'
import { spotOfEntry } from '@/core/service/destination-info'
import { scenicDetailOf } from './scenic-detail'
import { loadLevelOf } from './sessions'

const visited = { scenicId: '1019', reservationId: '91019', isOld: '1' }
const nothing = { scenicId: '', reservationId: '', isOld: 0 }

// A query that repeats the visited scenicId still takes the rest from the stored spot. Another
// spot takes nothing from it, not even isOld, and the stored '1' comes out as the number 1.
it.each([
  ['the visited destination', {}, visited, { ...visited, isOld: 1 }],
  ['what the query leaves out of it', { scenicId: '1019' }, visited, { ...visited, isOld: 1 }],
  ['another spot by itself', { scenicId: '1001', reservationId: '91001' }, visited, { scenicId: '1001', reservationId: '91001', isOld: 0 }],
  ['another spot without its reservation', { scenicId: '1001' }, visited, { ...nothing, scenicId: '1001' }],
  ['nothing', {}, undefined, nothing],
])('opens %s', (_, query, stored, entry) => {
  expect(spotOfEntry(query, stored)).toEqual(entry)
})

// Pictures may come as JSON text or as an array; broken text leaves just the cover.
it('reads the lists of both platforms', () => {
  expect(scenicDetailOf({ coverPath: 'a', detailPath: '["b"]', telephone: '1,2' })).toMatchObject({ pictureUrl: ['a', 'b'], phones: ['1', '2'] })
  expect(scenicDetailOf({ coverPath: 'a', detailPath: ['b'], telephoneList: ['1'] })).toMatchObject({ pictureUrl: ['a', 'b'], phones: ['1'] })
  expect(scenicDetailOf({ coverPath: 'a', detailPath: '{broken' }).pictureUrl).toEqual(['a'])
})

// Both limits belong to the middle level: exactly 80 or 50 of 100 is crowded. With no places, 1/0
// is Infinity and so full, while 0/0 is NaN and ends as crowded.
it.each([
  [80, 100, '拥挤'],
  [81, 100, '爆满'],
  [50, 100, '拥挤'],
  [49, 100, '空闲'],
  [1, 0, '爆满'],
  [0, 0, '拥挤'],
  [undefined, 100, undefined],
])('%o of %o places taken is %s', (useNum, limitNum, text) => {
  expect(loadLevelOf({ useNum, limitNum })?.text).toBe(text)
})
