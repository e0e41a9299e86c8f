import type { RefundMoney } from './refund-desk'

/** Goes before the link to the rules. */
export const feeNote = ({ rate = 0, isFree }: NonNullable<RefundMoney['fee']>) => (isFree ? '不收取手续费，' : `按${rate}%收取，`)
