import { get } from './road/call'

/** A code that a seller reads, drawn by the service: the Base64 text of a JPEG. */
export const generateWriteOffQr = (writeOffCode: string) =>
  get<string | undefined>('/fundamental/common/qr/writeOffCode/generate', { writeOffCode })
