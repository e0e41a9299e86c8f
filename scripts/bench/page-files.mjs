/*
 * Counts the files behind each page of a build from its output alone, without a browser, and
 * answers the median and the largest count.
 */
import { runnerImport } from 'vite'

export const title = 'files that a page needs, median / most'
export const target = '15 / 55 at most'
export const write = ({ median, most }) => `${median} / ${most}`
export const isReached = ({ median, most }) => median <= 15 && most <= 55

/** The whole of the bare page is its start. */
export async function measure(_, { output }) {
  const { readPageFiles, median } = (await runnerImport('./build/page-files.ts')).module
  const counts = readPageFiles(Object.fromEntries(output.map((file) => [file.fileName, file]))).pages.map(({ files }) => files)
  // Without pages both become 0; `Math.max()` of nothing would be -Infinity.
  return { median: median(counts) ?? 0, most: Math.max(0, ...counts) }
}
