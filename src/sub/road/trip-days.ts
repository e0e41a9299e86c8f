import dayjs from 'dayjs'

/** When a trip leaves and comes back; the first of its days is one of them. */
export function tripDays(start: string, travelDays = 1) {
  const from = dayjs(start)
  return { leave: from.format('YYYY-MM-DD'), back: from.add(Math.max(1, travelDays) - 1, 'day').format('YYYY-MM-DD') }
}
