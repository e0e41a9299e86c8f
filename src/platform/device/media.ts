import { keepFile, type LocalFile } from './files'

export interface PhoneCamera {
  /** `fileName` is a local path when the status is "success". */
  openFrontCamera(): Promise<{ status: string; fileName?: string }>
  /** In place of the view that browsers have of the front camera. */
  openFrontView?(): Promise<MediaStream>
  /** Reads what web views can't, HEIC above all: phones store their photos so. */
  toJpeg(picture: Blob): Promise<Blob>
}

export type MediaSource = 'album' | 'camera'

export interface ChooseImageOptions {
  /** At most so many; 9 unless given. */
  count?: number
  sizeType?: string[]
  /** Both unless given. */
  sourceType?: MediaSource[]
  camera?: 'front' | 'rear'
}

export interface ChooseVideoOptions {
  sourceType?: MediaSource[]
  camera?: 'front' | 'rear'
}

/** Both choosers reject with "...:fail cancel" when the user gives up. */
export async function chooseImages({ count = 9, ...options }: ChooseImageOptions = {}): Promise<LocalFile[]> {
  const files = await chooseFiles('image/*', count > 1, options)
  if (!files.length) throw new Error('chooseImage:fail cancel')
  return files.slice(0, count).map(keepFile)
}

export async function chooseVideo(options: ChooseVideoOptions = {}): Promise<LocalFile> {
  const [file] = await chooseFiles('video/*', false, options)
  if (!file) throw new Error('chooseVideo:fail cancel')
  return keepFile(file)
}

/** Empty when the user gave up. */
function chooseFiles(accept: string, multiple: boolean, { sourceType, camera }: ChooseVideoOptions): Promise<File[]> {
  const input = document.createElement('input')
  Object.assign(input, { type: 'file', accept, multiple, hidden: true })
  const isCameraOnly = sourceType?.length === 1 && sourceType[0] === 'camera'
  if (isCameraOnly) input.setAttribute('capture', camera === 'front' ? 'user' : 'environment')
  // Safari forgets inputs that aren't on the page.
  document.body.append(input)
  return new Promise<File[]>((resolve) => {
    const end = () => {
      window.removeEventListener('pointerdown', end, true)
      input.remove()
      resolve([...(input.files ?? [])])
    }
    input.addEventListener('change', end)
    input.addEventListener('cancel', end)
    input.click()
    // Old web views don't tell of a cancelled choice; the next touch does.
    window.addEventListener('pointerdown', end, true)
  })
}
