// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest'
import { store } from '@/platform/storage'
import { createQueue } from './queues'

interface Sent {
  name: string
  key?: string
  uid?: string
}

/** A collector whose answers the test gives. */
function createCollector() {
  // One resolver for each batch sent, in order; a batch stays under way until the test calls its
  // own.
  const answers: ((accepted: boolean) => void)[] = []
  const batches: string[][] = []
  // A second queue opened here shares the stored records but not the memory of what is under way,
  // like an app that starts again.
  const openQueue = () =>
    createQueue<Sent>({ fresh: 'fresh', pending: 'pending' }, (batch) => {
      batches.push(batch.map(({ name }) => name))
      return new Promise((resolve) => answers.push(resolve))
    })
  return { answers, batches, openQueue }
}

// All tests use the same two store names, so records left by one would turn up in the next.
beforeEach(() => localStorage.clear())

test('a failing collector gets everything again, with what came meanwhile, until it accepts', async () => {
  const { answers, batches, openQueue } = createCollector()
  const queue = openQueue()
  queue.add({ name: 'a' })
  const first = queue.flush()
  const single = queue.sendAtOnce({ name: 'now' })
  // Added after the flush took its batch, so it waits as fresh and leads the next batch, before
  // the refused ones.
  queue.add({ name: 'b' })
  answers[0](false)
  answers[1](false)
  await Promise.all([first, single])
  const second = queue.flush()
  answers[2](true)
  await second
  // Nothing is left after the acceptance, so no fourth batch appears.
  await queue.flush()
  expect(batches).toEqual([['a'], ['now'], ['b', 'a', 'now']])
})

test('a collector that refuses for good is asked less and less, and loses nothing by it', async () => {
  const { answers, batches, openQueue } = createCollector()
  const queue = openQueue()
  const flush = (accepted: boolean) => {
    const done = queue.flush()
    // A spared flush sends nothing and leaves no resolver, hence the optional call.
    answers.pop()?.(accepted)
    return done
  }
  for (let count = 0; count < 31; count++) {
    queue.add({ name: String(count) })
    await flush(false)
  }
  // The pauses after refusals are 0, 1, 3, 7 and 15 flushes, so flushes 0, 1, 3, 7 and 15 get
  // through, each with all records so far. The last pause uses up flushes 16 to 30, and the next
  // one sends all 31.
  expect(batches.map(({ length }) => length)).toEqual([1, 2, 4, 8, 16])
  await flush(true)
  expect(batches[5]).toHaveLength(31)
  queue.add({ name: 'next' })
  await flush(true)
  // Acceptance has reset the pause, so this flush isn't spared.
  expect(batches[6]).toEqual(['next'])
})

test('what is under way is not sent a second time, and its acceptance takes away nothing else', async () => {
  const { answers, batches, openQueue } = createCollector()
  const queue = openQueue()
  queue.add({ name: 'a' })
  const slow = queue.flush()
  // Same name, but each record gets its own key when flushed; acceptance removes by key, so the
  // second 'a' stays.
  queue.add({ name: 'a' })
  const next = queue.flush()
  answers[0](true)
  await slow
  answers[1](false)
  await next
  void queue.flush()
  expect(batches).toEqual([['a'], ['a'], ['a']])
})

test('records survive the end of the app, those on their way too', () => {
  const { batches, openQueue } = createCollector()
  const before = openQueue()
  before.add({ name: 'sent' })
  void before.flush()
  before.add({ name: 'waiting' })
  // The first batch never got an answer. The new queue knows of nothing under way and sends it
  // again, after the fresh record.
  void openQueue().flush()
  expect(batches).toEqual([['sent'], ['waiting', 'sent']])
})

test('a page view waits as one record with its latest state; a full store loses nothing that is there', async () => {
  const { batches, openQueue } = createCollector()
  const queue = openQueue()
  queue.add({ name: 'start', uid: '1' })
  queue.add({ name: 'beat', uid: '1' })
  // With the write to pending refused, `flush` must leave the fresh list alone and send nothing;
  // the next flush then finds the record.
  const full = vi.spyOn(store, 'set').mockReturnValue(false)
  await queue.flush()
  full.mockRestore()
  void queue.flush()
  expect(batches).toEqual([['beat']])
})

test('only the newest 500 records are kept', () => {
  const { batches, openQueue } = createCollector()
  const queue = openQueue()
  for (let index = 0; index < 510; index++) queue.add({ name: String(index) })
  void queue.flush()
  // Each write keeps the last 500, so the ten oldest, '0' to '9', are gone.
  expect([batches[0].length, batches[0][0]]).toEqual([500, '10'])
})
