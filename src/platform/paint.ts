/** Settles when the screen shows what has been drawn so far: for work that shall not hold it up. */
export const afterPaint = () =>
  new Promise<void>((resolve) => {
    // The second frame begins when the first one is on its way to the screen.
    requestAnimationFrame(() => requestAnimationFrame(() => setTimeout(resolve)))
  })
