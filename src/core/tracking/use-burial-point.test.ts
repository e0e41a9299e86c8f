// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import type { EventDictionaryEntry } from './records'
import { completeEvent } from './use-burial-point'

const element = { className: 'pop_modal' }

// Without extras or own parameters `$extend_param` stays undefined; extras that held just an
// element leave an empty object. In the last row the event's own title names the page, not the one
// among the extras.
test.each<[string, EventDictionaryEntry, Record<string, unknown> | undefined, EventDictionaryEntry]>([
  ['nothing extra', { $event_id: '1' }, undefined, { $event_id: '1', $extend_param: undefined }],
  ['extra properties win', { $extend_param: { a: 1, b: 1 } }, { b: 2 }, { $extend_param: { a: 1, b: 2 } }],
  ['an element is no property', {}, { $element: element }, { $element: element, $extend_param: {} }],
  ['a title names the page', { $title: 'X' }, { $title: 'Y', id: 1 }, { $page: { title: 'X' }, $extend_param: { id: 1 } }],
])('%s', (_, event, extra, expected) => {
  // Compares only the fields a row names, so most rows can omit `$page`.
  expect(completeEvent(event, extra)).toMatchObject(expected)
})
