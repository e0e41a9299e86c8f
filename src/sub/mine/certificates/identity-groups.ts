import type { CertificateRecord, IdentityTypeEntry } from '@/core/apis/certificates'
import { SpecialDocumentType } from '@/core/enums/special-certificate'
import { readRecord } from '@/core/utils/json'

/** A kind of certificate with the group that it is offered in. */
export interface IdentityType extends IdentityTypeEntry {
  groupId: string
  groupName: string
  groupSort: number
  sort: number
  icon: string
}

const { idCard, officer, exServiceman, medicalAndHealthWorkers, sofficers } = SpecialDocumentType

const numberOf = (value: unknown) => Number(value) || 0
const withoutIdCard = (entries: readonly IdentityTypeEntry[]) => entries.filter(({ dictCode }) => dictCode && dictCode !== idCard)

/** In the order of their groups. An entry that doesn't say its group can't be offered. */
function readIdentityTypes(entries: readonly IdentityTypeEntry[]): IdentityType[] {
  return withoutIdCard(entries)
    .map((entry) => {
      const { groupId = '', groupName = '', icon = '', groupSort, sort } = readRecord<IdentityType>(entry.extInfo)
      return { ...entry, groupId, groupName, icon, groupSort: numberOf(groupSort), sort: numberOf(sort) }
    })
    .filter(({ groupId }) => groupId)
    .sort((a, b) => a.groupSort - b.groupSort)
}

/** Each group with its kinds, in the order in which the groups first appear. */
function groupsOf(types: readonly IdentityType[]): IdentityType[][] {
  const groups = new Map<string, IdentityType[]>()
  for (const type of types) groups.set(type.groupId, [...(groups.get(type.groupId) ?? []), type])
  return [...groups.values()]
}

/** A tile of the certificate home. */
export interface CertificateGroup {
  text: string
  img: string
  list: IdentityType[]
}

export const certificateTiles = (entries: readonly IdentityTypeEntry[], left: readonly string[] = []): CertificateGroup[] =>
  groupsOf(readIdentityTypes(entries).filter(({ dictCode }) => !left.includes(dictCode))).map((types) => ({
    text: types[0]!.groupName,
    img: types[0]!.icon,
    list: types.sort((a, b) => a.sort - b.sort),
  }))

/** Lists show some kinds together, under a code of their own. */
function sectionCodeOf(type: string): string {
  if (type.startsWith('3')) return medicalAndHealthWorkers
  return type === officer || type === exServiceman ? sofficers : type
}

const groupCodes = [
  ['医护工作者', medicalAndHealthWorkers],
  ['军人', sofficers],
] as const

export interface CertificateMenuEntry {
  code: string
  name: string
  /** The kinds behind it. */
  types: string[]
}

export const certificateMenu = (entries: readonly IdentityTypeEntry[]): CertificateMenuEntry[] =>
  groupsOf(readIdentityTypes(entries)).map((types) => {
    const { dictCode, groupName: name } = types[0]!
    const code = groupCodes.find(([word]) => name.includes(word))?.[1] ?? dictCode
    return { code, name, types: types.map((type) => type.dictCode) }
  })

export interface CertificateSection {
  code: string
  name: string
  list: CertificateRecord[]
}

/** The certificates by section, also the empty ones, in the order of the dictionary. */
export function certificateSections(
  answer: Readonly<Record<string, CertificateRecord[]>>,
  entries: readonly IdentityTypeEntry[],
): CertificateSection[] {
  const names = new Map(certificateMenu(entries).map(({ code, name }) => [code, name]))
  const sections = new Map<string, CertificateSection>()
  for (const { dictCode, dictName } of withoutIdCard(entries)) {
    const code = sectionCodeOf(dictCode)
    if (!sections.has(code)) sections.set(code, { code, name: names.get(code) ?? dictName, list: [] })
  }
  for (const [type, records] of Object.entries(answer)) sections.get(sectionCodeOf(type))?.list.push(...records)
  for (const [, code] of groupCodes) sections.get(code)?.list.sort((a, b) => numberOf(a.sort) - numberOf(b.sort))
  return [...sections.values()]
}
