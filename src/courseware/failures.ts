import { describeFailure, type KsErrorResponse } from '@/core/requests/errors';
import { ServerErrorCode } from '@/core/requests/serverErrors';

/** Why an item could not be loaded. Without an answer nothing is said against the item itself. */
export const failureCode = (error?: KsErrorResponse): string =>
  error ? describeFailure(error).code : ServerErrorCode.NullResponse;

/** What covers the screen of an item: only its own failure, and while the line is gone only where there is nothing else. */
export const coveringFailure = (
  code: string | undefined,
  [failedId, id]: [failedId: string | undefined, id: string],
  item: unknown,
): string | undefined => (failedId !== id || (item && code === ServerErrorCode.NullResponse) ? undefined : code);
