/** Answers once the user sees where to sign in again. */
type Handler = (refusedToken: string) => Promise<void>

let handler: Handler = async () => {}

/** The session listens here, so that the request road needs to know nothing of it. */
export const onSessionRefused = (listener: Handler) => {
  handler = listener
}

export const refuseSession: Handler = (refusedToken) => handler(refusedToken)
