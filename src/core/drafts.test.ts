// @vitest-environment happy-dom
import { beforeEach, expect, it } from 'vitest'
import { forgetDraft, keepDraft, readDraft } from './drafts'
import { keepTokens, removeSession } from './session-token'

// Clearing comes first, so that it can't take away anything that `keepTokens` stores for the
// session the drafts need.
beforeEach(() => {
  localStorage.clear()
  keepTokens('token')
})

const holder = { name: '龙小妹', cardId: '522634199909090463' }

it('keeps what was typed last, unreadable on the phone', async () => {
  // Not awaited on purpose of the check: the second call starts while the first may still be at
  // work, and the later text has to win.
  void keepDraft('holder', { ...holder, name: '龙' })
  void keepDraft('holder', holder)
  expect(await readDraft('holder')).toEqual(holder)
  // The spread copies the stored entries into a plain object, so the search covers all of them,
  // whatever their keys.
  expect(JSON.stringify({ ...localStorage })).not.toContain(holder.cardId)
  void keepDraft('holder', holder)
  // Follows an unfinished `keepDraft`, which must not bring the draft back after it was forgotten.
  void forgetDraft('holder')
  expect(await readDraft('holder')).toBeUndefined()
})

it('ends with the session', async () => {
  // Awaited, so the draft is stored before the session ends, and its absence afterwards is due to
  // `removeSession`.
  await keepDraft('holder', holder)
  removeSession()
  expect(await readDraft('holder')).toBeUndefined()
})
