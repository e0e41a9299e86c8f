import { ServerError } from '@/core/apis/answers'

/** Waits for a request; after a lost answer `hasArrived` asks the order itself whether it has changed. */
export async function arrived(request: Promise<unknown>, hasArrived: () => Promise<boolean>): Promise<void> {
  try {
    await request
  } catch (error) {
    if (error instanceof ServerError || !(await hasArrived().catch(() => false))) throw error
  }
}
