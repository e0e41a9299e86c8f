/*
 * Checks that `addOnce` tells a lost answer from a refusal: after the first it looks for the
 * record in the list, after the second it adds again.
 */
import { expect, it, vi } from 'vitest'
import { ServerError } from '@/core/apis/answers'
import { addOnce } from './add-once'

it('looks for a record whose answer was lost before it adds another', async () => {
  const book: string[] = []
  const add = vi.fn<(name: string) => Promise<{ code: number }>>(async (name) => {
    // Stored before the failure, as when the service saved the record but its answer got lost.
    book.push(name)
    throw new Error('no answer')
  })
  const save = addOnce(add, async () => book, (name) => name)
  await expect(save('李明')).rejects.toThrow('no answer')
  // The code 200 comes from `addOnce` itself, as `add` throws each time.
  await expect(save('李明')).resolves.toEqual({ code: 200 })
  expect(add).toHaveBeenCalledTimes(1)
})

it('asks again after a refusal, which has left nothing behind', async () => {
  const add = vi.fn<(name: string) => Promise<{ code: number }>>().mockRejectedValueOnce(new ServerError('该旅客已存在')).mockResolvedValue({ code: 200 })
  // The list already holds the name, so a lookup after the refusal would wrongly pass for success.
  const save = addOnce(add, async () => ['李明'], (name) => name)
  await expect(save('李明')).rejects.toThrow('已存在')
  await save('李明')
  expect(add).toHaveBeenCalledTimes(2)
})
