import { dataOrReject, ServerError, type Answer } from '@/core/apis/answers'

/**
 * Waits for a request that changes something that is there: a cancellation, a review. When no answer comes
 * `isDone` asks the thing itself. Rejects when the service refuses, and when nobody can say that it was done.
 */
export async function arrived(request: Promise<unknown>, isDone: () => Promise<boolean>): Promise<void> {
  try {
    const answer = await request
    // Some clients hand on the service's whole answer.
    if (answer instanceof Object && ('code' in answer || 'errorCode' in answer)) dataOrReject(answer as Answer<unknown>)
  } catch (error) {
    if (error instanceof ServerError || !(await isDone().catch(() => false))) throw error
  }
}
