import { getServerErrorMessage, ServerErrorCode } from './serverErrors';

/** What a refused request says. A failure without a reply has no such record. */
export type KsErrorResponse = {
  type: 'Error' | 'ValidationError';
  /** A `ServerErrorCode`, or one that this version does not know yet. */
  code?: string;
  message?: string;
  statusCode?: number;
  /** Messages for each field that was refused. */
  validationErrors?: Record<string, string[]>;
  errors?: unknown[];
};

/** The error record that a reply holds, if it holds one. */
export function toErrorResponse(body: unknown): KsErrorResponse | undefined {
  if (typeof body !== 'object' || body === null || Array.isArray(body)) return undefined;
  return { ...body, type: 'validationErrors' in body && body.validationErrors ? 'ValidationError' : 'Error' };
}

export const DEFAULT_ERROR_MESSAGE = 'Failed!';
const UNKNOWN_FAILURE = 'Something went wrong.';

/** What the HTTP client throws for a refused request. */
export const KsException = (
  message: string,
  response?: Response,
  statusCode?: number,
  url?: string,
  requestBody?: BodyInit | null,
  errorResponse?: KsErrorResponse,
) => ({ message, response, statusCode, url, requestBody, errorResponse });

export type KsException = ReturnType<typeof KsException>;

/**
 * Whether the back end has judged the request itself. A server that fails or has too much to do says nothing of it, no
 * more than a line that is lost: another time it may well be taken.
 */
export const isRefusal = (status = 0): boolean => status >= 400 && status < 500 && ![401, 408, 429].includes(status);

/** A refused request, or an error of the browser when there was no reply. */
export type RequestFailure = Partial<KsException>;

const allMessages = (error: KsErrorResponse) => Object.values(error.validationErrors ?? {});

/** The code and the message of any failure, also of one without a reply. Neither is ever empty. */
export function describeFailure(error?: KsErrorResponse): { code: string; message: string } {
  const code = error?.code || ServerErrorCode.NotSpecified;
  const said = (error && allMessages(error).flat()[0]) || error?.message;
  // The connection is not to blame for what isn't there.
  const isGone = error?.statusCode === 404 && code === ServerErrorCode.NotSpecified;
  return { code, message: said || (isGone ? __l10n.t('server-error.gone') : getServerErrorMessage(code)) };
}

/** One text for any failure. */
export function getKsErrorResponse(error: RequestFailure): string {
  if (!('errorResponse' in error)) return error.message || String(error);
  const { errorResponse } = error;
  const message =
    errorResponse?.type === 'ValidationError' ? allMessages(errorResponse).flat()[0] : errorResponse?.message;
  return message || DEFAULT_ERROR_MESSAGE;
}

/** A failure as a form shows it. */
export function extractError(error?: RequestFailure) {
  const record = error?.errorResponse;
  if (record?.type === 'ValidationError') {
    const errorMsg = allMessages(record).map(String).join(', ');
    return { errorMsg, validationErrors: record.validationErrors ?? {}, multipleErrors: [] };
  }
  const errorMsg = error ? record?.message || UNKNOWN_FAILURE : '';
  return { errorMsg, validationErrors: {}, multipleErrors: record?.errors ?? [] };
}

const FINAL_STATUSES: unknown[] = [403, 404];

/** For data hooks: whether the request is tried again after so many failures, counted from 1. */
export const retry = (maxRetries: number) => (failureCount: number, error: unknown) =>
  failureCount <= maxRetries && (error instanceof Error || !FINAL_STATUSES.includes((error as KsException).statusCode));
