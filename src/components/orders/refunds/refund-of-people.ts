import { setKey } from '@/core/utils/set-key'

type People = readonly { cardNo?: string }[]

const peopleKey = (people: People = []) => setKey(people.map(({ cardNo }) => cardNo))

/** The refund of these people's tickets. The records don't say whose they are about, only the progress of each does. */
export async function refundOfPeople(refunds: readonly { refundId: string }[], people: People, peopleOf: (refundId: string) => Promise<People | undefined>) {
  for (const { refundId } of refunds) {
    if (peopleKey(await peopleOf(refundId)) === peopleKey(people)) return refundId
  }
  return undefined
}
