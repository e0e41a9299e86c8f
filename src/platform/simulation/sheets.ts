import { reactive } from 'vue'

export interface Sheet {
  title: string
  text?: string
  picture?: string
  rows?: Record<string, string | number | undefined>
  /** The last one is the way out. */
  buttons: string[]
  answer: (button: string) => void
}

/** What the simulated system shows over the app, the first one on top. */
export const sheets = reactive<Sheet[]>([])

/** Settles with the button that the person presses. */
export const ask = (sheet: Omit<Sheet, 'answer'>): Promise<string> =>
  new Promise((resolve) => {
    sheets.push({
      ...sheet,
      answer(button) {
        sheets.shift()
        resolve(button)
      },
    })
  })
