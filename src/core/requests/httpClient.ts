import { saveFile } from '@/core/device/saveFile';
import { decodeReply, encodeForm, encodeJson, encodeQuery, type RequestData } from './encoding';
import { DEFAULT_ERROR_MESSAGE, type KsErrorResponse, KsException, toErrorResponse } from './errors';
import { fetchWithProgress } from './fetchWithProgress';
import { lineWatch } from './lineWatch';
import { forgetReads } from './reads';
import { requestSession, sessionSignal } from './requestSession';
import { ServerErrorCode } from './serverErrors';

/** One credential of a session. "AccessToken" is short-lived, "CampusToken" lives long. */
export type AuthToken = { type: string; value: string; expiresAt: string };

export type Credential = AuthToken | string | null;

export type HttpMethod = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';

declare global {
  interface WindowEventMap {
    /** The back end has refused every credential that the learner has. */
    'api-unauthorized': CustomEvent<{ url: string; response: Response; options: RequestInit }>;
  }
}

/** How a body is written, and what its header calls it. */
const contents = {
  json: { type: 'application/json; charset=utf-8', encode: encodeJson },
  form: { type: 'application/x-www-form-urlencoded; charset=UTF-8', encode: encodeForm },
  raw: { type: undefined, encode: (data: RequestData) => data as unknown as FormData },
};

type Sending = {
  content: keyof typeof contents;
  token?: Credential;
  data?: RequestData | FormData | null;
  credentials?: RequestCredentials;
  headers?: Record<string, string>;
  locale?: string;
  signal?: AbortSignal;
  onProgress?: (event: ProgressEvent) => void;
};

export function applyTokenHeader(token: Credential | undefined, headers: Headers): void {
  if (!token) return;
  if (typeof token === 'string') headers.set('token', token);
  else if (token.type === 'AccessToken') headers.set('Authorization', `Bearer ${token.value}`);
  else if (token.type === 'CampusToken') headers.set('token', token.value);
  else {
    const kind = typeof token === 'object' ? `object (token type '${token.type}')` : typeof token;
    throw new Error(`Token cannot be incorporated into the request: ${kind}`);
  }
}

const deviceLanguage = () => globalThis.navigator?.languages?.[0] || globalThis.navigator?.language || 'en';

/** What is set later replaces what was set before, however its name is written. */
function buildHeaders({ content, headers: given = {}, locale, token }: Sending): Headers {
  const headers = new Headers({ Accept: 'application/json' });
  const contentType = contents[content].type;
  if (contentType) headers.set('Content-Type', contentType);
  for (const [name, value] of Object.entries(given)) headers.set(name, value);
  headers.set('locale', locale ?? deviceLanguage());
  applyTokenHeader(token, headers);
  return headers;
}

/** The error record of a refused request. A server that fails may answer with a page instead. */
async function readErrorResponse(response: Response): Promise<KsErrorResponse> {
  const { status: statusCode } = response;
  const code = statusCode === 401 ? ServerErrorCode.AuthenticationFailed : ServerErrorCode.NotSpecified;
  const unexplained: KsErrorResponse = { type: 'Error', message: DEFAULT_ERROR_MESSAGE, code, statusCode };
  try {
    const text = await response.text();
    return toErrorResponse(JSON.parse(text)) ?? { ...unexplained, message: text };
  } catch {
    return unexplained;
  }
}

/** Passes on successful replies only. Without any reply, the caller gets the browser's own error. */
async function send(method: HttpMethod, address: string, sending: Sending): Promise<Response> {
  const { data, credentials, signal, content, onProgress } = sending;
  const options: RequestInit = { method, credentials, signal, headers: buildHeaders(sending) };
  // The browser's cache would hold a reply for the next learner, and let them wait for the answer to the one before.
  if (sending.token) options.cache = 'no-store';
  if (sending.token && method === 'GET') options.signal ??= sessionSignal();
  let url = address;
  if (data && method === 'GET') url += `?${encodeQuery(data as RequestData)}`;
  else if (data) options.body = contents[content].encode(data as RequestData);

  const reply = onProgress
    ? fetchWithProgress(url, options, onProgress)
    : lineWatch.awaitReply(() => fetch(url, options));
  // Without a reply, too, it may have arrived.
  if (method !== 'GET') reply.then(forgetReads, forgetReads);
  const response = await reply;
  if (response.ok) return response;
  const { status } = response;
  if (status === 401) {
    const refused = sending.token;
    const token = refused && typeof refused === 'object' ? requestSession.replaceToken(refused, url) : undefined;
    if (token) return send(method, address, { ...sending, token });
    globalThis.dispatchEvent?.(new CustomEvent('api-unauthorized', { detail: { url, response, options } }));
  }
  throw KsException(
    `${method} request to ${url} resulted in a ${status} HTTP status code.`,
    response,
    status,
    url,
    options.body,
    await readErrorResponse(response),
  );
}

/** Sends one request and gives the reply's JSON value. An empty reply gives an empty record. */
export async function httpFetch<Reply = unknown>(
  method: HttpMethod,
  url: string,
  token?: Credential,
  data?: RequestData | FormData | null,
  credentials?: RequestCredentials,
  headers?: Record<string, string>,
  isForm = false,
  locale?: string,
  signal?: AbortSignal,
  rawBody = false,
  onProgress?: (event: ProgressEvent) => void,
): Promise<Reply> {
  const content = rawBody ? 'raw' : isForm ? 'form' : 'json';
  const response = await send(method, url, { content, token, data, credentials, headers, locale, signal, onProgress });
  const text = await response.text();
  try {
    return decodeReply(text || '{}') as Reply;
  } catch (error) {
    throw new Error(`Format of the response of ${url} is invalid. ${JSON.stringify(error)}`, { cause: error });
  }
}

/** Hands the reply's body over while it still arrives. */
export async function streamFetch(
  method: HttpMethod,
  url: string,
  token: Credential | undefined,
  onBody: (body: ReadableStream<Uint8Array>) => unknown,
  data?: RequestData | null,
  credentials?: RequestCredentials,
  headers?: Record<string, string>,
  locale?: string,
  signal?: AbortSignal,
): Promise<void> {
  const response = await send(method, url, { content: 'json', token, data, credentials, headers, locale, signal });
  const { body, status } = response;
  if (!body) throw KsException(`${method} request to ${url} returned no response body.`, response, status, url);
  await onBody(body);
}

/** Fetches a file and saves it on the device, under the name that the server gives it. */
export async function downloadFile(
  url: string,
  token?: Credential,
  credentials?: RequestCredentials,
  headers?: Record<string, string>,
  locale?: string,
  signal?: AbortSignal,
): Promise<void> {
  const response = await send('GET', url, { content: 'raw', token, credentials, headers, locale, signal });
  const [, name] = /filename=([^;]+)/.exec(response.headers.get('Content-Disposition') ?? '') ?? [];
  saveFile(await response.blob(), name?.trim().replace(/^"(.*)"$/, '$1') || 'scorm-export.zip');
}

export function joinApiUrl(base: string, uri: string): string {
  if (!uri) throw new Error(`Invalid uri '${uri}'...`);
  return `${base}/${uri.replace(/^\//, '')}`;
}
