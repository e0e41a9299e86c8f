import type { MemberBenefit, MemberGrade, MemberInfo } from '@/core/apis/member'
import { formatThousands } from '@/core/utils/format'

export interface GradeBenefit extends MemberBenefit {
  /** The member hasn't reached it yet. */
  isLocked: boolean
}

export interface GradeView extends MemberGrade {
  /** Everything that the grade holds, what the member has first. */
  benefits: GradeBenefit[]
  isCurrent: boolean
  /** Where the member stands towards it; nothing for a user without a grade. */
  line: string
}

const nobody: Partial<MemberInfo> = {}

/** The grades as this member sees them: each holds what those below it hold, too. */
export function gradesFor(list: readonly MemberGrade[], member: Partial<MemberInfo> = nobody): GradeView[] {
  const own = list.findIndex(({ gradeName }) => gradeName === member.currentGrade)
  const totals = list.map((_, at) => list.slice(0, at + 1).flatMap(({ benefitList = [] }) => benefitList))
  // A user without a grade may still have been given something.
  const held = own < 0 ? (member.benefitList ?? []) : totals[own]
  const heldIds = new Set(held.map(({ id }) => id))

  return list.map((grade, at) => {
    const more = totals[at].filter(({ id }) => !heldIds.has(id)).map((benefit) => ({ ...benefit, isLocked: true }))
    const reached = (at < own ? totals[at] : held).map((benefit) => ({ ...benefit, isLocked: false }))
    return { ...grade, benefits: [...reached, ...more], isCurrent: at === own, line: lineOf(list, at, own, member) }
  })
}

function lineOf(list: readonly MemberGrade[], at: number, own: number, { growValue }: Partial<MemberInfo>): string {
  if (own < 0 || growValue === undefined) return ''
  const now = `当前${formatThousands(growValue, 0)}; `
  if (at < own) return `${now}所需成长值${formatThousands(list[at].growValue, 0)}`
  const aim = list[Math.max(at, own + 1)]
  return aim?.growValue ? `${now}距${aim.gradeName ?? ''}等级还需${formatThousands(aim.growValue - growValue, 0)}` : now
}
