export interface PhoneRequest {
  url: string
  method: string
  headers: Record<string, string>
  body?: string
  /** Milliseconds. */
  timeout: number
}

export interface PhoneAnswer {
  statusCode: number
  /** All of them, whoever the service is. */
  headers: Record<string, string>
  body: string
}

/** A browser keeps most headers of a service on another origin from the app, the session's token among them; a phone doesn't. */
export interface PhoneHttp {
  /** Rejects when no answer came. */
  sendRequest: (request: PhoneRequest) => Promise<PhoneAnswer>
}
