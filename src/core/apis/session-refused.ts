type Handler = (refusedToken: string) => void

let handler: Handler = () => {}

/** The session listens here, so that the request road needs to know nothing of it. */
export const onSessionRefused = (listener: Handler) => {
  handler = listener
}

export const refuseSession: Handler = (refusedToken) => handler(refusedToken)
