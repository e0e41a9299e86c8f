/*
 * Pins down the wallet's texts for time ranges, the label of the time that counts, and the one
 * status drawn from three counts.
 */
import { expect, test } from 'vitest'
import { BenefitStatus } from '@/core/enums/ticket-wallet'
import { formatTimeRange, ticketRootStatus, ticketTime } from './stub-texts'

test.each([
  ['2025-05-01 18:00:00', '2025-05-01 09:00 - 18:00'],
  ['2025-05-03 18:00:00', '2025-05-01 09:00 - 05-03 18:00'],
  ['2026-01-01 02:00:00', '2025-05-01 09:00 - 2026-01-01 02:00'],
  [undefined, '2025-05-01 09:00'],
])('a time until %s', (end, text) => expect(formatTimeRange('2025-05-01 09:00:00', end)).toBe(text))

// The channel outranks the time rule: the first two rows share rule 1, yet channel '1', given as
// text, makes it an upload.
test.each([
  [{ exchangeTimeRule: 1, ticketRootType: 7 }, '1', '上传时间'],
  [{ exchangeTimeRule: 1, ticketRootType: 7 }, 2, '核销时间'],
  [{ ticketRootType: 7 }, 2, '观影时间'],
  [{ ticketRootType: 70 }, undefined, '行程时间'],
])('%o by channel %s has a %3$s', (stub, channel, label) => expect(ticketTime(stub, channel).label).toBe(label))

// A single pending benefit outweighs three granted and two failed; three zeros still count as
// loading.
test.each([
  [[3, 2, 1], BenefitStatus.loading],
  [[3, 2, 0], BenefitStatus.fail],
  [[3, 0, 0], BenefitStatus.success],
  [[0, 0, 0], BenefitStatus.loading],
])('%o granted, failed and under way', ([issuedRightsCount, failedRightsCount, pendingRightsCount], status) =>
  expect(ticketRootStatus({ issuedRightsCount, failedRightsCount, pendingRightsCount })).toBe(status),
)
