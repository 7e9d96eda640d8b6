import type { Transfer, TransferReport } from '@/core/device/bridge';
import { namesIn } from './addresses';
import { findEntry, type StoredFile } from './files';
import { isAndroid } from './model';

interface Run {
  uri: string;
  /** Where the content goes. */
  address: string;
  done: () => void;
  failed: (error: unknown) => void;
  progressed: (report: TransferReport) => void;
}

/** A phone goes on with them after a reload of the page, which then hears nothing of them. */
const KEY = 'device:transfers';
const readUnderWay = (): string[] => JSON.parse(localStorage.getItem(KEY) ?? '[]');
const keepUnderWay = (addresses: string[]) => localStorage.setItem(KEY, JSON.stringify(addresses));

/** By address. Only these can be stopped. */
const running = new Map<string, { run: Run; stopped: AbortController }>();

/** Android hears of a stop so many milliseconds later. Until then the address counts as under way. */
const STOPPING_TIME = 500;

async function fetchWhole({ run, stopped: { signal } }: { run: Run; stopped: AbortController }): Promise<void> {
  const reply = await fetch(run.uri, { signal });
  if (!reply.ok || !reply.body) throw new Error(`The server answers ${reply.status}`);
  const totalBytesToReceive = Number(reply.headers.get('Content-Length'));
  const parts: Uint8Array<ArrayBuffer>[] = [];
  const reader = reply.body.getReader();
  let bytesReceived = 0;
  for (let next = await reader.read(); !next.done; next = await reader.read()) {
    parts.push(next.value);
    bytesReceived += next.value.length;
    run.progressed({ bytesReceived, totalBytesToReceive });
  }
  const file = (await findEntry(namesIn(run.address))) as StoredFile;
  await file.write((target) => target.write(new Blob(parts)));
}

function begin(run: Run): void {
  const transfer = { run, stopped: new AbortController() };
  running.set(run.uri, transfer);
  keepUnderWay([...new Set([...readUnderWay(), run.uri])]);
  fetchWhole(transfer)
    .finally(() => {
      running.delete(run.uri);
      keepUnderWay(readUnderWay().filter((other) => other !== run.uri));
    })
    .then(
      () => run.done(),
      (error) => run.failed(error),
    );
}

/** iPhones know one transfer. Whoever starts another gets what is under way, in the new file. */
function startOnIPhone(run: Run): void {
  const [current] = running.values();
  const [left] = readUnderWay();
  if (current) Object.assign(current.run, { ...run, uri: current.run.uri });
  else begin({ ...run, uri: left ?? run.uri });
}

/** Android has many, but passes over a second start for an address without an answer. */
function startOnAndroid(run: Run): void {
  if (!running.has(run.uri)) begin(run);
}

/** The transfer service of phones. Here the browser fetches anew what a reload has broken off. */
class FileTransfer implements Transfer {
  constructor(
    private readonly uri: string,
    private readonly address: string,
  ) {}

  startAsync = () => ({
    // biome-ignore lint/suspicious/noThenProperty: so the phones' service answers
    then: (done: () => void, failed: (error: unknown) => void, progressed: (report: TransferReport) => void) => {
      const run = { uri: this.uri, address: this.address, done, failed, progressed };
      if (isAndroid()) startOnAndroid(run);
      else startOnIPhone(run);
    },
  });

  stop = () => {
    if (isAndroid()) setTimeout(() => running.get(this.uri)?.stopped.abort(), STOPPING_TIME);
    else for (const { stopped } of running.values()) stopped.abort();
  };
}

export class BackgroundDownloader {
  createDownload(uri: string, file: FileSystemFileEntry): Transfer {
    if (/\s/.test(uri)) throw new Error('The address holds a blank');
    return new FileTransfer(uri, (file as unknown as StoredFile).toURL());
  }
}
