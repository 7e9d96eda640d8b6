import { FILES, namesIn } from './addresses';
import { findEntry, StoredFile } from './files';

declare global {
  /** Where each file lies in the package. The server writes it at the head of this script. */
  var packageFiles: Record<string, { start: number; end: number; type?: string }>;
}

type Lasting = Event & { waitUntil: (work: Promise<unknown>) => void };
type Asking = Event & { request: Request; respondWith: (reply: Promise<Response>) => void };

type Worker = {
  addEventListener(name: 'install' | 'activate', listener: (event: Lasting) => void): void;
  addEventListener(name: 'fetch', listener: (event: Asking) => void): void;
  skipWaiting: () => Promise<void>;
  clients: { claim: () => Promise<void> };
};

const PACKAGE = 'package';

async function installPackage(): Promise<void> {
  const content = await (await fetch('/package')).blob();
  const root = await navigator.storage.getDirectory();
  const file = new StoredFile(await root.getFileHandle(PACKAGE, { create: true }));
  await file.write((target) => target.write(content));
}

const findFile = async (names: string[]) => {
  const entry = await findEntry(names).catch(() => undefined);
  return entry instanceof StoredFile ? entry.handle.getFile() : undefined;
};

/** Films and sounds are asked for in parts. */
async function sendStored({ url, headers }: Request): Promise<Response> {
  const file = await findFile(namesIn(url));
  if (!file) return new Response(null, { status: 404 });
  const [, first, last] = /^bytes=(\d+)-(\d*)$/.exec(headers.get('Range') ?? '') ?? [];
  if (!first) return new Response(file);
  const end = Math.min(Number(last || file.size - 1), file.size - 1);
  return new Response(file.slice(Number(first), end + 1), {
    status: 206,
    headers: { 'Content-Type': file.type, 'Content-Range': `bytes ${first}-${end}/${file.size}` },
  });
}

/** From the server while there is a line to it, so that a new build shows at once. */
async function sendPackaged(request: Request): Promise<Response> {
  try {
    return await fetch(request);
  } catch (error) {
    const { pathname } = new URL(request.url);
    // Every address of the app itself is that of its only page.
    const place = packageFiles[pathname] ?? (request.mode === 'navigate' ? packageFiles['/'] : undefined);
    const file = place && (await findFile([PACKAGE]));
    if (!file) throw error;
    return new Response(file.slice(place.start, place.end, place.type));
  }
}

/** As the page's service worker: hands out the files of the package and those that the app has stored. */
export function servePackage(): void {
  const worker = globalThis as unknown as Worker;
  worker.addEventListener('install', (event) => event.waitUntil(installPackage().then(() => worker.skipWaiting())));
  worker.addEventListener('activate', (event) => event.waitUntil(worker.clients.claim()));
  worker.addEventListener('fetch', (event) => {
    const { request } = event;
    const { origin, pathname } = new URL(request.url);
    if (origin === location.origin) {
      event.respondWith(pathname.startsWith(FILES) ? sendStored(request) : sendPackaged(request));
    }
  });
}
