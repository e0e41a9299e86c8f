/** A file that the user picked or the app made. */
export interface LocalFile {
  /** Shows the file wherever an address goes, until the app is closed. */
  path: string
  size: number
  name: string
  file: File
}

const files = new Map<string, File>()

export function keepFile(file: File): LocalFile {
  const path = URL.createObjectURL(file)
  files.set(path, file)
  return { path, size: file.size, name: file.name, file }
}

/** Ends the path of a file that nobody shows any more. */
export function forgetFile(path: string): void {
  files.delete(path)
  URL.revokeObjectURL(path)
}

/** The file behind a local path, for uploads. */
export async function readLocalFile(path: string): Promise<File> {
  const known = files.get(path)
  if (known) return known
  const content = await (await fetch(path)).blob()
  return new File([content], path.split('/').pop() ?? '', { type: content.type })
}

/** A picture from the network as a text that can be stored and shown. */
export async function readPicture(address: string): Promise<string> {
  const answer = await fetch(address)
  if (!answer.ok) throw new Error(`readPicture:fail ${answer.status}`)
  return dataAddressOf(await answer.blob())
}

/** The content itself, as an address. */
export const dataAddressOf = (content: Blob): Promise<string> =>
  new Promise((resolve, reject) => {
    const reader = new FileReader()
    reader.onload = () => resolve(String(reader.result))
    reader.onerror = () => reject(reader.error)
    reader.readAsDataURL(content)
  })
