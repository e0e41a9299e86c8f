// @vitest-environment happy-dom
import { expect, it } from 'vitest'
import type { CertificateRecord } from '@/core/apis/certificates'
import { actionsOf, sealOf, validityOf } from './certificate-item'

/**
 * Both ends are full timestamps, while the expected texts show months only, as 2024.09-2028.06.
 */
const term = { validFrom: '2024-09-01 00:00:00', validTo: '2028-06-30 23:59:59' }

// The actions are expected in the order of the rules, joined by blanks. A row without a seal or
// validity expects undefined there. `type` comes both as a number and as a string, since both must
// count as the same kind. In the row of the campaign only `validTo` differs from the usual term,
// and that alone changes the text.
it.each<[name: string, record: Partial<CertificateRecord>, actions: string, seal?: string, validity?: string]>([
  ['being checked', { type: 1002, auditStatus: 0, ...term }, 'revoke remove', 'ic-audit-in', '2024.09-2028.06'],
  ['passed', { type: '1002', auditStatus: 1 }, 'edit buy remove', 'ic-audit-success', '永久'],
  ['passed by itself', { type: 1010, auditStatus: 10 }, 'edit buy remove', 'ic-audit-success'],
  ['run out', { type: 1002, auditStatus: 1, isExpire: true, ...term }, 'edit remove', 'ic-expire', '2024.09-2028.06'],
  ['refused', { type: 1003, auditStatus: 2 }, 'edit remove', 'ic-audit-return'],
  ['void', { type: 1003, auditStatus: 3 }, 'remove', 'ic-expire'],
  ['taken back', { type: 1003, auditStatus: -1 }, 'edit remove'],
  ["an employee's", { type: 6001, auditStatus: 1 }, 'buy remove', 'ic-audit-success'],
  ['of the campaign', { type: 1002, auditStatus: 1, ...term, validTo: '2025-10-08 23:59:59' }, 'edit buy remove', 'ic-audit-success', '即日起-2025.10.08'],
])('offers for one that is %s what can be done', (_, fields, actions, seal, validity) => {
  // The rows hold only the fields that matter to their case, hence the cast.
  const record = fields as CertificateRecord
  expect([actionsOf(record).join(' '), sealOf(record), validityOf(record)]).toEqual([actions, seal, validity])
})
