/** Fixed when the app is built. */
declare const __APP_ENV__: 'local' | 'dev' | 'test' | 'prod'
declare const __APP_VERSION__: string
/** Whether simulated phones and development pages are part of this build. */
declare const __SIMULATION__: boolean
/** The deployment's hosts, keys and codes by setting name. */
declare const __SETTINGS__: Readonly<Record<string, string>>

declare module 'virtual:pages' {
  import type { Component } from 'vue'

  /** Page path to the import of its screen, for the rows of the route table that have one. */
  const screens: Record<string, () => Promise<{ default: Component }>>
  export default screens
  /** Where the screens behind the first one lie; a tap needs it. */
  export const loadOthers: () => Promise<unknown>
}

/** The parts of the library that load without the rest of it. */
declare module 'node-forge/lib/md.all' {
  export { md as default } from 'node-forge'
}
declare module 'node-forge/lib/hmac' {
  export { hmac as default } from 'node-forge'
}
declare module 'node-forge/lib/util' {
  export { util as default } from 'node-forge'
}
