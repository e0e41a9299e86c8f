import { ServerError, type Answer } from '@/core/apis/answers'
import { ResponseCode } from '@/core/enums/response-code'

/**
 * Adds a record to a list of the user's own. One whose answer was lost may be there already: the next tap looks for it
 * by `keyOf`, so that it is neither added twice nor refused.
 */
export function addOnce<T, Listed, Result extends Answer<unknown> | undefined>(
  add: (record: T) => Promise<Result>,
  list: () => Promise<readonly Listed[]>,
  keyOf: (record: NoInfer<T | Listed>) => string,
) {
  let isInDoubt = false

  return async (record: T): Promise<Result | Answer<unknown>> => {
    if (isInDoubt && (await list()).some((one) => keyOf(one) === keyOf(record))) return { code: ResponseCode.success }
    return add(record).catch((error: unknown) => {
      isInDoubt ||= !(error instanceof ServerError)
      throw error
    })
  }
}
