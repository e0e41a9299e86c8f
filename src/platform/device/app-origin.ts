/** Where the app itself came from. */
export const appOrigin = (): string => window.location.origin
