/** Names a set of texts, in whatever sequence they come: the people of an order, the tickets of a refund. */
export const setKey = (texts: readonly (string | undefined)[] = []): string =>
  texts
    .map((text = '') => text)
    .sort()
    .join()
