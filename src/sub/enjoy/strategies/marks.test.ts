// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import { turned, type StrategyCard } from './marks'

test.each([
  ['99', '100'],
  ['9999', '1.0万'],
  ['1.2万', '1.2万'],
  ['1万', '1万'],
])('%s likes and one more read %s, and as before once it is taken back', (before, after) => {
  // From 9999 the count becomes 10000, which is not above the limit and can still go back. Texts
  // with 万 count as endless and stay as they are.
  const card: StrategyCard = { id: 1, thumbsUpNumStr: before }
  const liked = turned(card, 'like')
  expect(liked).toMatchObject({ selfLike: true, thumbsUpNumStr: after })
  expect(turned(liked, 'like')).toMatchObject({ selfLike: false, thumbsUpNumStr: before })
})
