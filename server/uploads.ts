import { randomUUID } from 'node:crypto'
import { extname } from 'node:path'
import { Refusal } from './lib/answers'
import { storageAddress, type Call } from './lib/service'
import { perWorld } from './lib/world'

const megabyte = 1024 * 1024
/** By the first half of the type. */
const largest: Partial<Record<string, number>> = { image: 30, audio: 30, video: 100 }

/** Uploaded files by their path on storage, which serves them again until the world ends. */
export const uploads = perWorld(() => new Map<string, File>())

/** Keeps the file of a multipart form (field "file") and says where it is served. */
export async function keepUpload(call: Call): Promise<{ url: string; name: string }> {
  const { file } = await call.req.parseBody()
  if (!(file instanceof File) || !file.size) throw new Refusal('请选择要上传的文件')
  const limit = largest[file.type.split('/')[0]!]
  if (!limit) throw new Refusal('不支持的文件格式')
  if (file.size > limit * megabyte) throw new Refusal(`文件不能超过${limit}MB`)
  const path = `/uploads/${randomUUID()}${extname(file.name)}`
  uploads(call.var.world).set(path, file)
  return { url: storageAddress(call, path), name: file.name }
}

/** The same where a review comes first; it refuses a file with `block` in its name. */
export async function keepReviewed(call: Call): Promise<string> {
  const { url, name } = await keepUpload(call)
  if (name.includes('block')) throw new Refusal('内容审核不通过，请更换后重试')
  return url
}
