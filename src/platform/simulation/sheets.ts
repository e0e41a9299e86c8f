import { reactive } from 'vue'

export interface Sheet {
  title: string
  text?: string
  picture?: string
  rows?: Record<string, string | number | undefined>
  /** The person types the answer; the hint of the field. */
  field?: string
  /** The last one is the way out. */
  buttons: string[]
  answer: (answer: string) => void
}

/** What the simulated system shows over the app, the first one on top. */
export const sheets = reactive<Sheet[]>([])

/** Settles with the button that the person presses, or with what was typed. */
export const ask = (sheet: Omit<Sheet, 'answer'>): Promise<string> =>
  new Promise((resolve) => {
    sheets.push({
      ...sheet,
      answer(answer) {
        sheets.shift()
        resolve(answer)
      },
    })
  })
