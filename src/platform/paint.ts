/** Settles when the screen shows what has been drawn so far: for work that shall not hold it up. */
export const afterPaint = () =>
  new Promise<void>((resolve) => {
    // The second frame begins when the first one is on its way to the screen.
    requestAnimationFrame(() => requestAnimationFrame(() => setTimeout(resolve)))
  })

const atTheLatest = 2000

/** Later still: when the first page has drawn its content and nothing more urgent is left. */
export const whenIdle = async () => {
  await afterPaint()
  await new Promise<void>((resolve) => {
    // Safari has no such call.
    if (window.requestIdleCallback) window.requestIdleCallback(() => resolve(), { timeout: atTheLatest })
    else setTimeout(resolve, atTheLatest / 4)
  })
}
