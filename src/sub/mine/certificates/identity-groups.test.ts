// @vitest-environment happy-dom
import { expect, it } from 'vitest'
import type { CertificateRecord } from '@/core/apis/certificates'
import { certificateMenu, certificateSections, certificateTiles } from './identity-groups'

/**
 * Without a group, `extInfo` is text that can't be parsed, which must cost the entry its group but
 * not throw.
 */
const entry = (dictCode: string, dictName: string, groupId?: string, groupName?: string, groupSort = '1', sort = '1') => ({
  dictCode,
  dictName,
  extInfo: groupId ? JSON.stringify({ groupId, groupName, groupSort, sort }) : '{broken',
})

/**
 * Shuffled on purpose, within the groups and between them; the sort values are strings, as in the
 * dictionary.
 */
const entries = [
  entry('1001', '身份证', '9', '身份证'),
  entry('3006', '医师证', 'm', '医护工作者', '2', '2'),
  entry('1014', '退役军人证', 's', '军人', '1', '2'),
  entry('1010', '导游证'),
  entry('3008', '药师证', 'm', '医护工作者', '2', '1'),
  entry('1004', '军人证', 's', '军人', '1', '1'),
]

it('offers the kinds in their groups, whatever the order of the dictionary', () => {
  expect(certificateTiles(entries).map(({ text, list }) => [text, ...list.map(({ dictName }) => dictName)])).toEqual([
    ['军人', '军人证', '退役军人证'],
    ['医护工作者', '药师证', '医师证'],
  ])
  // Both codes come from the words in the group names, not from the kinds in the groups.
  expect(certificateMenu(entries).map(({ code }) => code)).toEqual(['5555', '1013'])
})

it('shows certificates of one group together, and loses none whose kind has no group', () => {
  const record = (id: string, sort: number) => ({ id, sort }) as CertificateRecord
  const answer = { 3008: [record('a', 3)], 3006: [record('b', 1)], 1010: [record('c', 1)], 1004: [record('d', 2)] }
  // Sections follow the dictionary, not `groupSort`: 3006 stands before 1014, so the medical
  // section leads here while the soldiers lead the tiles. Within it, `sort` puts b (1) before a
  // (3).
  expect(certificateSections(answer, entries).map(({ name, list }) => [name, ...list.map(({ id }) => id)])).toEqual([
    ['医护工作者', 'b', 'a'],
    ['军人', 'd'],
    ['导游证', 'c'],
  ])
})
