/*
 * Lays out the kinds of certificate as flat dictionary entries, with group and order packed into
 * extInfo as JSON. Positions give the numbers: 1014 is second in the third group, so it gets
 * groupSort "3" and sort "2". Moving a row therefore changes the order shown.
 */
import { stored } from '../lib/stored'

/** Kinds by group, in the order of the home's tiles. */
const groups: [name: string, icon: string, kinds: Record<string, string>][] = [
  ['学生', 'ic-student-id', { 1002: '学生证' }],
  ['教师', 'ic-teacher-id', { 1003: '教师资格证' }],
  ['军人', 'ic-soldier-id', { 1004: '军人证', 1014: '退役军人证' }],
  ['医护工作者', 'ic-medicalAndHealthWorkers-id', { 3006: '医师证', 3007: '护士证', 3008: '药师证', 3009: '医技证' }],
  ['警官', 'ic-police-id', { 1005: '警官证' }],
  ['导游', 'ic-guide-id', { 1010: '导游证' }],
  ['记者', 'ic-reporter-id', { 1011: '记者证' }],
  ['消防员', 'ic-firefighter-id', { 1012: '消防员证' }],
  ['残疾人', 'ic-disabledPerson-id', { 2001: '残疾人证' }],
  ['优抚对象', 'ic-threeCertificates-id', { 2005: '三属证' }],
  ['合作企业职工', 'ic-id', { 6001: '合作企业职工' }],
]

/** The dictionary "identity_type", as operators keep it. */
export const identityTypes = [
  { dictCode: '1001', dictName: '身份证', dictType: 'identity_type', extInfo: '' },
  ...groups.flatMap(([groupName, icon, kinds], group) =>
    Object.entries(kinds).map(([dictCode, dictName], place) => ({
      dictCode,
      dictName,
      dictType: 'identity_type',
      extInfo: JSON.stringify({
        groupId: String(group + 1),
        groupName,
        groupSort: String(group + 1),
        sort: String(place + 1),
        icon: stored(`/mine/special-certificate/${icon}.png`),
      }),
    })),
  ),
]

/**
 * Compares as text, so 1002 and "1002" both fit. An unknown kind gives undefined, which filing
 * takes as a wrong type.
 */
export const nameOfKind = (type: unknown) => identityTypes.find(({ dictCode }) => dictCode === String(type))?.dictName
