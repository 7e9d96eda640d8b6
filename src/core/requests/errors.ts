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

/** The code and the message of any failure, also of one without a reply. Neither is ever empty. */
export function describeFailure(error?: KsErrorResponse): { code: string; message: string } {
  const code = error?.code || ServerErrorCode.NotSpecified;
  return { code, message: error?.message || getServerErrorMessage(code) };
}
