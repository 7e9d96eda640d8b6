/*
 * Pins down how a failed request becomes a code, and when that code covers an item. The two tables
 * test `failureCode` and `coveringFailure` separately, with the first column as the name of each
 * case.
 */
import { expect, test } from 'vitest';
import type { KsErrorResponse } from '@/core/requests/errors';
import { coveringFailure, failureCode } from './failures';

const failure = (statusCode: number, code = 'NotSpecified'): KsErrorResponse => ({ type: 'Error', code, statusCode });

// The status alone doesn't decide: 429 counts as no answer although 404 is a refusal, and a 500
// keeps its code when that is a known reason.
test.each([
  ['no answer', undefined, 'NullResponse'],
  ['a server that fails', failure(503), 'NullResponse'],
  ['a server with too much to do', failure(429), 'NullResponse'],
  ['a server that fails in its own way', failure(500, 'Unheard'), 'NullResponse'],
  ['an unknown item', failure(404), 'NotSpecified'],
  ['a refusal with its reason', failure(500, 'CoursewareIsNotPublished'), 'CoursewareIsNotPublished'],
])('%s', (_, error, code) => expect(failureCode(error)).toBe(code));

/**
 * Only its being truthy matters, so an empty object will do.
 */
const item = {};
const refused = 'UserDoesNotHaveAccessToCourseware';

test.each<[string, string | undefined, object | undefined, string | undefined]>([
  ['no failure', undefined, undefined, undefined],
  ['a refusal', refused, item, refused],
  ['no answer, with something to show', 'NullResponse', item, undefined],
  ['no answer, with nothing to show', 'NullResponse', undefined, 'NullResponse'],
  ['an unknown reason, with nothing to show', 'Unheard', undefined, 'NotSpecified'],
])('%s', (_, code, shown, covering) => {
  expect(coveringFailure(code, shown)).toBe(covering);
});
