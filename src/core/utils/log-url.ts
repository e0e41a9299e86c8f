/** Queries carry tickets and tokens; logs get the address without them. */
export const withoutQuery = (url: string): string => url.split(/[?#]/, 1)[0]
