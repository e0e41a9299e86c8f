/** A phone this close to the collector's time counts as right. */
const tolerance = 2000
const validity = 3_600_000

/** What the collector's clock is ahead of the phone's, in milliseconds; measured anew each hour. */
export function createClock(askTime: () => Promise<unknown>) {
  let offset = Promise.resolve(0)
  let validUntil = 0

  async function measure() {
    const { code, time } = readAnswer(await askTime())
    const ahead = code === 200 && time ? new Date(time).getTime() - Date.now() : 0
    return Math.abs(ahead) > tolerance ? ahead : 0
  }

  return (): Promise<number> => {
    if (Date.now() >= validUntil) {
      validUntil = Date.now() + validity
      offset = measure().catch(() => 0)
    }
    return offset
  }
}

/** The answer may come with stray characters around its JSON. */
const readAnswer = (answer: unknown): { code?: number; time?: number | string } =>
  typeof answer === 'string' ? JSON.parse(answer.replace(/[^ -~]/g, '')) : (answer ?? {})
