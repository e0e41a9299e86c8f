/** Settles when the screen shows what has been drawn so far: for work that shall not hold it up. */
export const afterPaint = () => new Promise<void>((resolve) => requestAnimationFrame(() => setTimeout(resolve)))
