import { describeFailure, isRefusal, type KsErrorResponse } from '@/core/requests/errors';
import { ServerErrorCode } from '@/core/requests/serverErrors';

/** Why an item could not be loaded. Where nothing was said against the item itself, it may come another time. */
export function failureCode(error?: KsErrorResponse): string {
  const { code } = describeFailure(error);
  return code !== ServerErrorCode.NotSpecified || isRefusal(error?.statusCode) ? code : ServerErrorCode.NullResponse;
}

/** What covers the screen of an item: only its own failure, and while the line is gone only where there is nothing else. */
export const coveringFailure = (
  code: string | undefined,
  [failedId, id]: [failedId: string | undefined, id: string],
  item: unknown,
): string | undefined => (failedId !== id || (item && code === ServerErrorCode.NullResponse) ? undefined : code);
