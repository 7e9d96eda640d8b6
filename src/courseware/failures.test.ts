import { expect, test } from 'vitest';
import type { KsErrorResponse } from '@/core/requests/errors';
import { failureCode } from './failures';

const failure = (statusCode: number, code = 'NotSpecified'): KsErrorResponse => ({ type: 'Error', code, statusCode });

test.each([
  ['no answer', undefined, 'NullResponse'],
  ['a server that fails', failure(503), 'NullResponse'],
  ['a server with too much to do', failure(429), 'NullResponse'],
  ['an unknown item', failure(404), 'NotSpecified'],
  ['a refusal with its reason', failure(500, 'CoursewareIsNotPublished'), 'CoursewareIsNotPublished'],
])('%s', (_, error, code) => expect(failureCode(error)).toBe(code));
