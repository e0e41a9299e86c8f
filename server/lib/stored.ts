import { storageAddress, type Call } from './service'

const scheme = 'storage:/'

/** A file on storage, in data that can't know its host; `withAddresses` puts it in. */
export const storedFile = (path: string) => scheme + path

/** One of the app's own pictures. */
export const stored = (path: `/${string}`) => storedFile(`/quillor-travel/miniprogram${path}`)

export const withAddresses = <Data>(call: Call, data: Data): Data =>
  JSON.parse(JSON.stringify(data).replaceAll(scheme, storageAddress(call, '')))
