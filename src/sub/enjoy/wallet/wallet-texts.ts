/*
 * Turns a wallet row into the title, the lines and the count of its ticket, with one function for
 * each kind of row. Appointments and venues share theirs, and the small helpers above the table
 * work out dates, hours and tickets left.
 */
import type { EnjoyWalletRow } from '@/core/apis/enjoy/wallet'
import { readRecord } from '@/core/utils/json'
import { clockText, dayText } from '../goods/texts'
import type { WalletKind } from './seals'

interface WalletText {
  title?: string
  lines: (string | undefined)[]
  count?: number
}

/**
 * Three tickets with one refunded leave 2. A missing number stays missing instead of becoming NaN.
 */
const left = ({ num, extension }: EnjoyWalletRow) => num && num - (extension.refundNum ?? 0)

/**
 * Needs both ends, else it adds nothing. The leading blank parts it from the date before it.
 */
const hours = ({ startTime, endTime }: EnjoyWalletRow) => (startTime && endTime ? ` ${clockText(startTime)}~${clockText(endTime)}` : '')

const visit = (row: EnjoyWalletRow): WalletText => ({
  title: row.name,
  lines: [`${row.checkinTime?.slice(0, 10) ?? ''}${hours(row)}`],
  count: row.visitorCount,
})

function showTime(row: EnjoyWalletRow): string {
  // Without an end the start counts as the end, so the row reads as a single day.
  const { checkinTime, checkinEndTime = checkinTime } = row
  const [first, last] = [dayText(checkinTime, 'YYYY-MM-DD'), dayText(checkinEndTime, 'YYYY-MM-DD')]
  // Days are compared without their time: within one day the date stands once, followed by the
  // hours; otherwise both moments are written out.
  return first === last ? first + hours(row) : [checkinTime, checkinEndTime].map((time) => dayText(time, 'YYYY-MM-DD HH:mm')).join(' ~ ')
}

/** What stands on a paper ticket. */
export const walletTexts: Readonly<Record<WalletKind, (row: EnjoyWalletRow) => WalletText>> = {
  appointment: visit,
  venue: visit,
  ticket: (row) => ({ title: row.name, lines: [row.productName, row.playTime?.slice(0, 10)], count: left(row) }),
  show: (row) => ({ title: row.extension.productName4Order, lines: [row.productName, showTime(row)], count: left(row) }),
  film(row) {
    // The empty default lets seats be split even when the record has none.
    const { movieSession, seats = '', hallName } = readRecord<{ movieSession: string; seats: string; hallName: string }>(row.orderInfo)
    return { title: row.name, lines: [movieSession?.slice(0, 16), seats.split(',').join('  '), hallName] }
  },
}
