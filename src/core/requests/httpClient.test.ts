/*
 * Checks `httpFetch` and `downloadFile` from the outside: a stub replaces the global `fetch`,
 * gives a chosen answer and, where a test looks at the request, records how it was called.
 * Refusals are followed further through `errors`, from the thrown record to the text that is shown
 * and to the decision to try again. Tests that send a request set their own stub first, so none
 * depends on the answer of another.
 */
import { expect, test, vi } from 'vitest';
import { saveFile } from '@/core/device/saveFile';
import { extractError, getKsErrorResponse, type KsException, retry } from './errors';
import { type AuthToken, downloadFile, httpFetch } from './httpClient';

// Becomes an automatic mock, hoisted above the imports, so nothing is saved and the calls can be
// examined.
vi.mock('@/core/device/saveFile');

const server = (status: number, body: string | null = '{}') => {
  // Makes a new `Response` for each call, as a body can be read only once.
  const fetch = vi.fn(async (_url: string, _options: RequestInit) => new Response(body, { status }));
  vi.stubGlobal('fetch', fetch);
  return fetch;
};

const url = 'http://api/path';
/**
 * Turns a rejection into a value that can be examined. A request that succeeds against expectation
 * still ends as a rejection, and fails the test.
 */
const failureOf = (request: Promise<unknown>): Promise<KsException> => request.then(Promise.reject, (error) => error);

// A body that is no JSON record gets a record made for it, with a code and the status; a JSON
// record keeps its own fields and gains only `type`. With `validationErrors: null` that type is
// `Error`, and an empty message is shown as "Failed!".
test.each([
  [404, '<h1>Gone</h1>', { type: 'Error', message: 'Failed!', code: 'NotSpecified', statusCode: 404 }, 'Failed!'],
  [401, '', { type: 'Error', message: 'Failed!', code: 'AuthenticationFailed', statusCode: 401 }, 'Failed!'],
  [400, '"No"', { type: 'Error', message: '"No"', code: 'NotSpecified', statusCode: 400 }, '"No"'],
  [409, '{"code":"X","message":"Taken"}', { type: 'Error', code: 'X', message: 'Taken' }, 'Taken'],
  [400, '{"message":"","validationErrors":null}', { type: 'Error', message: '', validationErrors: null }, 'Failed!'],
  [
    422,
    '{"validationErrors":{"email":["Not one","Too long"],"name":["Missing"]}}',
    { type: 'ValidationError', validationErrors: { email: ['Not one', 'Too long'], name: ['Missing'] } },
    'Not one',
  ],
])('a refusal with %i and the body %s', async (status, body, errorResponse, text) => {
  server(status, body);
  const failure = await failureOf(httpFetch('PUT', url, null, { a: 1 }));
  const message = `PUT request to ${url} resulted in a ${status} HTTP status code.`;
  expect(failure).toMatchObject({ message, statusCode: status, url, requestBody: '{"a":1}' });
  expect(failure.errorResponse).toEqual(errorResponse);
  expect(getKsErrorResponse(failure)).toBe(text);
});

test('a form shows the messages of all fields, and words for any other failure', () => {
  const validationErrors = { email: ['Not one', 'Too long'], name: ['Missing'] };
  const failed = (errorResponse: object) => extractError({ errorResponse } as KsException);
  // `String` joins the messages of one field with a bare comma, then the fields are joined with a
  // comma and a space; hence the uneven spacing.
  expect(failed({ type: 'ValidationError', validationErrors }).errorMsg).toBe('Not one,Too long, Missing');
  expect(failed({ type: 'Error', message: 'No', errors: [1] })).toMatchObject({ errorMsg: 'No', multipleErrors: [1] });
  expect(extractError(new TypeError('Failed to fetch')).errorMsg).toBe('Something went wrong.');
  expect(extractError().errorMsg).toBe('');
});

test('an empty reply is an empty record, anything but JSON a failure', async () => {
  // A `Response` with the status 204 must have a `null` body, or its constructor throws.
  server(204, null);
  expect(await httpFetch('DELETE', url)).toEqual({});
  server(200, 'OK');
  await expect(httpFetch('GET', url)).rejects.toThrow(`Format of the response of ${url} is invalid. `);
});

test('only a refused credential is told to the whole app', async () => {
  const dispatchEvent = vi.fn();
  vi.stubGlobal('dispatchEvent', dispatchEvent);
  server(403);
  await failureOf(httpFetch('GET', url));
  expect(dispatchEvent).not.toHaveBeenCalled();
  server(401);
  await failureOf(httpFetch('GET', url));
  expect(dispatchEvent.mock.calls[0]?.[0]).toMatchObject({ type: 'api-unauthorized', detail: { url } });
});

test('a query leaves out what is not given, repeats the names of lists and escapes what is typed', async () => {
  const fetch = server(200);
  await httpFetch('GET', url, null, { page: 0, search: 'salt & pepper', ids: ['a', 'b'], tag: null, more: undefined });
  // `page` stays although it is 0, since only `null` and `undefined` are left out.
  expect(fetch.mock.calls[0]?.[0]).toBe(`${url}?page=0&search=salt%20%26%20pepper&ids=a&ids=b`);
});

test.each([
  ['attachment; filename=report.zip; size=5', 'report.zip'],
  ['attachment; filename="my report.zip"', 'my report.zip'],
  ['attachment', 'scorm-export.zip'],
])('a file that comes as %s is saved as %s', async (disposition, name) => {
  vi.stubGlobal('fetch', async () => new Response('x', { headers: { 'Content-Disposition': disposition } }));
  await downloadFile(url);
  // The rows share one mock, so the last call is the one to check.
  expect(saveFile).toHaveBeenLastCalledWith(expect.anything(), name);
});

/**
 * Input and expectation of one row, because `toBe` checks that the very same object is sent. Its
 * content type stays unset so that the browser can add the multipart boundary.
 */
const form = new FormData();

// JSON loses only the gaps at the top level, so `c` inside `b` stays `null`; a form is encoded
// recursively and drops `c` as well as the empty list.
test.each([
  ['a list as it is', [1, null], false, false, '[1,null]', 'application/json; charset=utf-8'],
  [
    'a record without its gaps',
    { a: null, b: { c: null } },
    false,
    false,
    '{"b":{"c":null}}',
    'application/json; charset=utf-8',
  ],
  [
    'a form',
    { a: { b: 'x y', c: null }, list: [1, { d: 2 }], none: [] },
    true,
    false,
    'a.b=x%20y&list[]=1&list[].d=2',
    'application/x-www-form-urlencoded; charset=UTF-8',
  ],
  ['a form with files', form, false, true, form, null],
])('a body: %s', async (_, data, isForm, rawBody, body, contentType) => {
  const fetch = server(200);
  await httpFetch('POST', url, null, data, undefined, undefined, isForm, undefined, undefined, rawBody);
  const { body: sent, headers } = fetch.mock.calls[0]?.[1] ?? {};
  expect(sent).toBe(body);
  expect((headers as Headers).get('Content-Type')).toBe(contentType);
});

const token = (type: string): AuthToken => ({ type, value: 'secret', expiresAt: '' });

test.each([
  [token('AccessToken'), { authorization: 'Bearer secret' }],
  [token('CampusToken'), { token: 'secret' }],
  ['secret', { token: 'secret' }],
  [null, {}],
])('the credential %o', async (credential, expected) => {
  const fetch = server(200);
  // The locale argument wins over the header of the same name, hence `de` and not `xx`.
  await httpFetch('GET', url, credential, null, undefined, { accept: 'text/plain', locale: 'xx' }, false, 'de');
  const headers = Object.fromEntries(fetch.mock.calls[0]?.[1].headers as Headers);
  const others = { accept: 'text/plain', 'content-type': 'application/json; charset=utf-8', locale: 'de' };
  expect(headers).toEqual({ ...others, ...expected });
});

test('an unknown kind of credential is never sent', async () => {
  const fetch = server(200);
  await expect(httpFetch('GET', url, token('Cookie'))).rejects.toThrow("(token type 'Cookie')");
  expect(fetch).not.toHaveBeenCalled();
});

// With `retry(3)` the third failure still leads to another try, the fourth does not. An `Error` is
// judged by the count alone; a record with the status 404 is final at once.
test.each([
  [3, new Error('offline'), true],
  [4, new Error('offline'), false],
  [1, { statusCode: 404 }, false],
  [1, { statusCode: 500 }, true],
])('after %i failures with %o a data hook tries again: %s', (count, error, again) => {
  expect(retry(3)(count, error)).toBe(again);
});
