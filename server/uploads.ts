import { randomUUID } from 'node:crypto'
import { Refusal } from './lib/answers'
import { storageAddress, type Call } from './lib/service'
import { perWorld } from './lib/world'

const largest = 30 * 1024 * 1024

/** Uploaded files by their path on storage, which serves them again until the world ends. */
export const uploads = perWorld(() => new Map<string, File>())

/** Keeps the file of a multipart form (field "file") and says where it is served. */
export async function keepUpload(call: Call): Promise<{ url: string; name: string }> {
  const { file } = await call.req.parseBody()
  if (!(file instanceof File) || !file.size) throw new Refusal('请选择要上传的文件')
  if (!/^(image|video|audio)\//.test(file.type)) throw new Refusal('不支持的文件格式')
  if (file.size > largest) throw new Refusal('文件不能超过30MB')
  const path = `/uploads/${randomUUID()}`
  uploads(call.var.world).set(path, file)
  return { url: storageAddress(call, path), name: file.name }
}
