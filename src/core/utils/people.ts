import { setKey } from './set-key'

/** Somebody in an order; services call the number of his document either way. */
interface Person {
  name?: string
  cardNo?: string
  cardId?: string
}

const numberOf = ({ cardNo, cardId }: Person) => (cardNo || cardId || '').toUpperCase()

/** Names the people of a request, in whatever sequence they were chosen: namesakes are two. */
export const peopleKey = (people: readonly Person[] = []): string => setKey(people.map((one) => `${one.name ?? ''} ${numberOf(one)}`))

/** Services may hide the middle of a number, or tell none. */
function mayBe(told: string, number: string): boolean {
  const [start = '', ...hidden] = told.split(/\*+/)
  const end = hidden.pop()
  if (end === undefined) return !told || !number || told === number
  return number.startsWith(start) && number.endsWith(end)
}

/** Whether an order is for the very people of a request, as far as it tells who they are. */
export function isForPeople(order: readonly Person[] = [], request: readonly Person[] = []): boolean {
  const left = [...order]
  const isThere = (one: Person) => {
    const at = left.findIndex((other) => other.name === one.name && mayBe(numberOf(other), numberOf(one)))
    return at >= 0 && left.splice(at, 1).length > 0
  }
  return order.length === request.length && request.every(isThere)
}
