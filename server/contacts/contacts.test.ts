/*
 * Exercises the contact routes through a test client, once with an ordinary starting book and once
 * with one that is filled to its limits. `askSealed` makes the encrypted calls, `ask` the plain
 * one that must be refused.
 */
import { expect, it } from 'vitest'
import { clientOf } from '../lib/test-client'
import { idNumber, type Traveller } from './records'

const path = '/gateway/api/contact'
const newcomer = { name: '龙小妹', phone: '13900001111', cardType: '1', cardId: idNumber('522634', '1999-09-09', 46), defaultSelection: 0 }

it('keeps travellers under encryption, by kind of document', async () => {
  const { ask, askSealed } = clientOf('13800000001')
  const list = async (body = {}) => (await askSealed<Traveller[]>(`${path}/listContactV2`, body)).data
  const kinds = (await list()).map(({ cardType }) => Number(cardType))
  // Several identity cards are in the starting book, so the set removes repeated kinds before the
  // comparison.
  expect([...new Set(kinds)].sort()).toEqual([1, 2, 3, 4, 5, 6, 7])
  expect((await list({ category: 2 })).every(({ cardType }) => Number(cardType) !== 1)).toBe(true)

  const { data: id } = await askSealed<string>(`${path}/addContactV2?nowarn_wx=1`, newcomer)
  expect(await askSealed(`${path}/getContactV2`, { id })).toMatchObject({ code: 200, data: { name: '龙小妹' } })
  // The same card under a newly drawn id counts as a duplicate, because kind and number are
  // compared.
  expect(await askSealed(`${path}/addContactV2`, newcomer)).toMatchObject({ msg: '该旅客已存在，请勿重复添加' })
  expect(await ask(`${path}/listContactV2`, {})).toMatchObject({ code: 4001 })
})

it('says when a book is full', async () => {
  // This number starts with 100 travellers and 20 addresses, so a single addition to either list
  // goes over.
  const { askSealed } = clientOf('13800000007')
  const address = { name: '龙小妹', phone: '13900001111', address: '1号', areaCode: '520102', areaName: '贵州省贵阳市南明区' }
  expect(await askSealed(`${path}/addContactV2`, newcomer)).toMatchObject({ code: 8089001 })
  expect(await askSealed(`${path}/addUserAddressV2`, address)).toMatchObject({ code: 8089001 })
})
