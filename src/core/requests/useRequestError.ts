import { useMemo } from 'react';
import { extractError, type RequestFailure } from './errors';

/** A failure as a form shows it: the same record until another one comes. */
export const useRequestError = (error?: RequestFailure) => useMemo(() => extractError(error), [error]);
