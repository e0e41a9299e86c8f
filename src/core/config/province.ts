/** The province that the app is about: as people call it, as services write it, and its area code. */
export const province = { name: '贵州', fullName: '贵州省', code: '520000' } as const

/** By the rectangle around it, in degrees: who is just across the border looks around there like those inside. */
export const isInProvince = ({ latitude, longitude }: { latitude: number; longitude: number }) =>
  latitude > 24.6 && latitude < 29.3 && longitude > 103.5 && longitude < 109.7
