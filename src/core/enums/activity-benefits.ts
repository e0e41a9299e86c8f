import { makeEnum, type EnumValue } from './make-enum'

/** What a traveller's right to an activity's discounts is worth now. */
export const ActivityPermissionStatus = makeEnum({ NO_QUALIFICATION: 0, PENDING: 1, ACTIVE: 2, EXPIRED: 3 })
export type ActivityPermissionStatus = EnumValue<typeof ActivityPermissionStatus>

const { NO_QUALIFICATION, PENDING, ACTIVE, EXPIRED } = ActivityPermissionStatus

export const activityPermissionStatusTexts: Readonly<Record<ActivityPermissionStatus, { label: string; color: string }>> = {
  [NO_QUALIFICATION]: { label: '无资格', color: '#fa4f52' },
  [PENDING]: { label: '待生效', color: '#55d091' },
  [ACTIVE]: { label: '生效中', color: '#55d091' },
  [EXPIRED]: { label: '已过期', color: 'rgba(0,0,0,0.45)' },
}

/** Whether the traveller has bought the discounted goods; once is all. */
export const ActivityBuyStatus = makeEnum({ UnUsed: 0, Used: 1 })
export type ActivityBuyStatus = EnumValue<typeof ActivityBuyStatus>
