/** Names a set of texts, in whatever sequence they come: the people of an order, the tickets of a refund. */
export const setKey = (texts: readonly (string | undefined)[] = []): string =>
  texts
    .map((text = '') => text)
    .sort()
    .join()

/** The same for people, who have no other number in common from one service to the next. */
export const namesKey = (people: readonly { name?: string }[] = []): string => setKey(people.map(({ name }) => name))
