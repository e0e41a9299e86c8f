const longest = 200

/** What the service understood, as a text to search by: without the full stop that it ends sentences with. */
export const heardText = (text: string): string => (text.length > longest ? text.slice(0, longest) : text.replace(/\p{P}$/u, ''))
