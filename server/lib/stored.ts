import { storageAddress, type Call } from './service'

const scheme = 'storage:/'

/** A picture in sample data, which can't know its host; `withAddresses` puts it in. */
export const stored = (path: `/${string}`) => `${scheme}/quillor-travel/miniprogram${path}`

export const withAddresses = <Data>(call: Call, data: Data): Data =>
  JSON.parse(JSON.stringify(data).replaceAll(scheme, storageAddress(call, '')))
