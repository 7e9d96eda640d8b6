import { describeFailure, isRefusal, type KsErrorResponse } from '@/core/requests/errors';
import { ServerErrorCode } from '@/core/requests/serverErrors';

const { NullResponse, NotSpecified, UserDoesNotHaveAccessToCourseware, CoursewareIsNotPublished } = ServerErrorCode;

/** What the back end says against an item itself. */
const REASONS: string[] = [UserDoesNotHaveAccessToCourseware, CoursewareIsNotPublished];

/** Why an item could not be loaded. Where nothing was said against the item itself, it may come another time. */
export function failureCode(error?: KsErrorResponse): string {
  const { code } = describeFailure(error);
  return REASONS.includes(code) || isRefusal(error?.statusCode) ? code : NullResponse;
}

/**
 * What covers the screen of an item: its own failure, and while the line is gone only where there is nothing else. An item
 * whose locks nobody knows is not there yet.
 */
export function coveringFailure(code: string | undefined, item: unknown): string | undefined {
  if (!code) return undefined;
  if (item) return code === NullResponse ? undefined : code;
  // Codes without a text of their own become `NotSpecified`, so that the screen never stays empty.
  return code === NullResponse || REASONS.includes(code) ? code : NotSpecified;
}
