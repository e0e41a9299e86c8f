/** The province that the app is about: its name in texts and in answers of the area service, and its area code. */
export const province = { name: 'vov', code: '520000' } as const
