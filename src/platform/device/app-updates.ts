import { nativePhone } from './phone'

export interface DownloadedFile {
  statusCode: number
  /** Where the phone keeps the file for now. */
  path: string
}

export interface AppUpdates {
  /** Rejects only when no answer came. `onProgress` hears whole per cents. */
  download(request: { url: string; timeout: number; onProgress: (percent: number) => void }): Promise<DownloadedFile>
  /** Answers where the file lies for good. */
  saveFile(path: string): Promise<string>
  /** The system's installer takes over. */
  installPackage(path: string): Promise<void>
  quit(): void
}

/** Milliseconds. */
const timeout = 60_000

export const downloadPackage = (url: string, onProgress: (percent: number) => void): Promise<DownloadedFile> =>
  nativePhone()?.download({ url, timeout, onProgress }) ?? Promise.reject(new Error('downloadFile:fail not supported'))

export const savePackage = async (path: string) => (await nativePhone()?.saveFile(path)) ?? path
export const installPackage = async (path: string) => nativePhone()?.installPackage(path)
export const quitApp = () => nativePhone()?.quit()
