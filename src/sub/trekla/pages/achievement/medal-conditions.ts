import type { MedalRecord } from '@/core/apis/trekla/user'
import { HikingType, hikingTypeText } from '@/core/enums/trekla'
import { phrase } from '@/core/utils/phrase'

/** What a medal asks for, a line each. */
export const medalConditions = (medal: MedalRecord): string[] =>
  [
    medal.dailyCheckInFlag && phrase`连续${medal.dailyCheckInNum}天完成签到`,
    medal.completeDifferentCityWorkFlag && phrase`完成${medal.completeDifferentCityWorkNum}条不同城市的“${hikingTypeText[HikingType.citywalk]}”路线`,
    medal.completeOfficialCertificationFlag && phrase`完成${medal.completeOfficialCertificationNum}条以上官方认定的${hikingTypeText[HikingType.explore]}`,
  ].flatMap((text) => text || [])
