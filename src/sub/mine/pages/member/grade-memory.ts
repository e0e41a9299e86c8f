import { store } from '@/platform/storage'
import type { MemberInfo } from '@/core/apis/member'
import { StorageKey } from '@/core/storage'

/** Whether this member's grade has risen since he was last seen on this phone; remembers it. The first visit is no rise. */
export function handleMemberGrade({ id, grade = 0 }: MemberInfo): boolean {
  const owner = store.get(StorageKey.currentGradeMember)
  const isKnown = !owner || owner === String(id)
  const last = (isKnown && Number(store.get(StorageKey.currentGradeSeq))) || grade
  store.set(StorageKey.currentGradeSeq, String(grade))
  store.set(StorageKey.currentGradeMember, String(id))
  return grade > last
}
