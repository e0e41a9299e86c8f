interface Listener {
  /** A service refuses the token. Answers once the user sees where to sign in again. */
  refused: (token: string) => Promise<void>
  /** A gateway or a network on the way refuses the token: the session may still be good. */
  doubted: (token: string) => void
}

let listener: Listener = { refused: async () => {}, doubted: () => {} }

/** The session listens here, so that requests need to know nothing of it. */
export const onSessionRefused = (session: Listener) => {
  listener = session
}

export const refuseSession: Listener['refused'] = (token) => listener.refused(token)
export const doubtSession: Listener['doubted'] = (token) => listener.doubted(token)
