/*
 * Runs `MediaUploader.upload` against a local HTTP server that plays both the signing back end and
 * the media service, then checks the result, the order of requests with their form fields, and the
 * last progress value. The server answers by method alone: a GET gets signed parameters, anything
 * else the stored record.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { expect, onTestFinished, test } from 'vitest';
import { MediaUploader } from './MediaUploader';

/** Signs uploads and takes them, as back end and media service do. */
async function startServices() {
  const requests: string[] = [];
  const server = createServer(async (request, response) => {
    let body = '';
    for await (const part of request) body += part;
    // The lookbehind takes the field names from the multipart text; `; filename=` does not match
    // it.
    requests.push(`${request.method} ${request.url}`, ...(body.match(/(?<=; name=")\w+/g) ?? []));
    // `address` is declared further down, which works because the handler runs only when a request
    // arrives.
    const signed = { url: `${address}/store`, uploadPreset: 'signed', timestamp: 5, signature: 'abc' };
    const stored = { secure_url: 'https://media/1', resource_type: 'video', duration: 3 };
    response.setHeader('Access-Control-Allow-Origin', '*');
    response.end(JSON.stringify(request.method === 'GET' ? signed : stored));
  });
  // Port 0 lets the system choose a free port, which is known only once the server listens.
  await new Promise<void>((ready) => server.listen(0, ready));
  onTestFinished(() => void server.close());
  const address = `http://localhost:${(server.address() as AddressInfo).port}`;
  return { address, requests };
}

test('a file goes straight to the media service, with its progress', async () => {
  const { address, requests } = await startServices();
  const progress: (number | undefined)[] = [];
  const stored = await MediaUploader.upload({
    media: new File(['x'.repeat(1000)], 'a b.mp4'),
    onProgress: (fraction) => progress.push(fraction),
    mediaUploadApiKey: 'key',
    signedUploadUrl: `${address}/sign`,
  });
  expect(stored).toEqual({ url: 'https://media/1', streamUrl: undefined, resourceType: 'video', duration: 3 });
  expect(requests).toEqual([
    'GET /sign?filenameWithExtension=a%20b.mp4',
    // A browser asks first when somebody listens to the progress of an upload.
    'OPTIONS /store',
    'POST /store',
    ...['file', 'api_key', 'upload_preset', 'timestamp', 'signature'],
  ]);
  expect(progress.at(-1)).toBe(1);
});
