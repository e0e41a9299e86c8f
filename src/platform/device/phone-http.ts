export interface PhoneRequest {
  url: string
  method: string
  headers: Record<string, string>
  body?: string
  /** Milliseconds. */
  timeout: number
}

export interface PhoneUpload {
  url: string
  headers: Record<string, string>
  /** The other fields of the form. */
  fields: Record<string, string>
  /** The field that carries the file. */
  name: string
  fileName: string
  file: Blob
  /** From 0 to 1; an upload that tells nothing for a minute is ended. */
  onProgress: (sent: number) => void
  signal: AbortSignal
}

export interface PhoneAnswer {
  statusCode: number
  /** All of them, from any service. */
  headers: Record<string, string>
  body: string
}

/** A browser keeps most headers of a service on another origin from the app, the session's token among them; a phone doesn't. */
export interface PhoneHttp {
  /** Rejects when no answer came. */
  sendRequest: (request: PhoneRequest) => Promise<PhoneAnswer>
  /** A form with one file. Rejects when no answer came, or once the signal has ended it. */
  uploadFile: (upload: PhoneUpload) => Promise<PhoneAnswer>
}
