export interface RefundFee {
  /** Per cent. */
  rate?: number
  /** The rule holds, but nothing is kept this time. */
  isFree?: boolean
}

/** Goes before the link to the rules. */
export const feeNote = ({ rate = 0, isFree }: RefundFee) => (isFree ? '不收取手续费，' : `按${rate}%收取，`)
