import type { ScenicNotice } from '@/core/apis/destination'

const told = new Set<string | undefined>()

/** A notice opens by itself once a run: a user who comes back for another ticket has read it. */
export function isNews({ id, title }: ScenicNotice): boolean {
  const key = id ?? title
  if (told.has(key)) return false
  told.add(key)
  return true
}
