import { effectScope, ref } from 'vue'
import { beforeEach, expect, it, vi } from 'vitest'
import { feedback } from '@/platform/feedback'
import { HttpFailure } from '@/platform/http'
import type { MediaUpload, UploadedMedia } from '@/core/apis/uploads'
import { PickedMediaType } from '@/core/utils/media-checks'
import { pickImages } from '@/core/utils/media-picking'
import { useMediaUploads } from './use-media-uploads'

vi.mock('@/core/utils/media-picking', () => ({ pickImages: vi.fn() }))
vi.mock('@/core/utils/picture-compression', () => ({ compressPicture: async (file: File) => file }))
vi.mock('@/core/utils/media-checks', async (original) => ({
  ...(await original<typeof import('@/core/utils/media-checks')>()),
  validateMediaFiles: async (successFiles: unknown[]) => ({ successFiles, errors: [] }),
}))

const choose = (...names: string[]) =>
  vi.mocked(pickImages).mockResolvedValue({
    success: true,
    errMsg: '',
    tempFiles: names.map((name) => ({ name, path: name, tempFilePath: name, size: 1, mediaType: PickedMediaType.image, file: new File([], name) })),
  })

let offline: string[]
let sending: number
let line: Promise<void>
const upload: MediaUpload = async ({ name }) => {
  expect(++sending).toBe(1)
  await line
  sending--
  if (offline.includes(name)) throw new HttpFailure('uploadFile:fail network')
  return { url: name }
}

function open(images: number) {
  const uploaded = ref<UploadedMedia[]>([])
  const scope = effectScope()
  const uploads = scope.run(() => useMediaUploads(uploaded, () => ({ upload, images })))!
  return { ...uploads, scope, names: () => uploaded.value.map(({ url }) => url) }
}

/** Nothing gets through until the answer is called. */
function holdLine(): () => void {
  let release = () => {}
  line = new Promise((resolve) => (release = resolve))
  return release
}

beforeEach(() => {
  offline = []
  sending = 0
  line = Promise.resolve()
})

it('sends one after the other, and again the one that failed', async () => {
  const { pick, retry, pending, uploading, names } = open(9)
  offline = ['b']
  choose('a', 'b', 'c')
  await pick()
  expect(names()).toEqual(['a', 'c'])
  expect(uploading.value).toBe(false)
  offline = []
  retry(pending.value[0]!)
  await vi.waitFor(() => expect(names()).toEqual(['a', 'c', 'b']))
  expect(pending.value).toEqual([])
})

it('counts what is still on its way, and drops a choice that is too many', async () => {
  const { pick, names } = open(3)
  const release = holdLine()
  choose('a', 'b')
  const first = pick()
  await vi.waitFor(() => expect(sending).toBe(1))
  choose('c', 'd')
  await pick()
  release()
  await first
  expect(names()).toEqual(['a', 'b'])
  expect(feedback.notice?.title).toBe('图片不超过3张')
})

it('sends nothing more once its page has closed', async () => {
  const { pick, scope, names } = open(9)
  const release = holdLine()
  choose('a', 'b')
  const picked = pick()
  await vi.waitFor(() => expect(sending).toBe(1))
  scope.stop()
  release()
  await picked
  expect(names()).toEqual([])
})
