/** The province that the app is about: as people call it, as services write it, and its area code. */
export const province = { name: '贵州', fullName: '贵州省', code: '520000' } as const
