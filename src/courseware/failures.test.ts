import { expect, test } from 'vitest';
import type { KsErrorResponse } from '@/core/requests/errors';
import { coveringFailure, failureCode } from './failures';

const failure = (statusCode: number, code = 'NotSpecified'): KsErrorResponse => ({ type: 'Error', code, statusCode });

test.each([
  ['no answer', undefined, 'NullResponse'],
  ['a server that fails', failure(503), 'NullResponse'],
  ['a server with too much to do', failure(429), 'NullResponse'],
  ['a server that fails in its own way', failure(500, 'Unheard'), 'NullResponse'],
  ['an unknown item', failure(404), 'NotSpecified'],
  ['a refusal with its reason', failure(500, 'CoursewareIsNotPublished'), 'CoursewareIsNotPublished'],
])('%s', (_, error, code) => expect(failureCode(error)).toBe(code));

const item = {};
const refused = 'UserDoesNotHaveAccessToCourseware';

test.each<[string, string | undefined, string, object | undefined, string | undefined]>([
  ['no failure', undefined, 'a', undefined, undefined],
  ['another item', refused, 'b', undefined, undefined],
  ['a refusal', refused, 'a', item, refused],
  ['no answer, with something to show', 'NullResponse', 'a', item, undefined],
  ['no answer, with nothing to show', 'NullResponse', 'a', undefined, 'NullResponse'],
  ['an unknown reason, with nothing to show', 'Unheard', 'a', undefined, 'NotSpecified'],
])('%s', (_, code, failedId, shown, covering) => {
  expect(coveringFailure(code, [failedId, 'a'], shown)).toBe(covering);
});
