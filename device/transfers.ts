import type { Transfer, TransferReport } from '@/core/device/bridge';
import { namesIn } from './addresses';
import { findEntry, type StoredFile } from './files';

/** Their addresses. A phone goes on with them after a reload of the page, which then hears nothing of them. */
const KEY = 'device:transfers';
const readUnderWay = (): string[] => JSON.parse(sessionStorage.getItem(KEY) ?? '[]');
const keepUnderWay = (addresses: string[]) => sessionStorage.setItem(KEY, JSON.stringify(addresses));
const forget = (uri: string) => keepUnderWay(readUnderWay().filter((other) => other !== uri));

/** By address: only what is under way can be stopped. */
const running = new Map<string, AbortController>();

/** Counts what passes. */
const counting = (report: (bytes: number) => void) => {
  let bytes = 0;
  return new TransformStream<Uint8Array, Uint8Array>({
    transform(part, passing) {
      bytes += part.length;
      report(bytes);
      passing.enqueue(part);
    },
  });
};

/** The transfer service of phones. Here a transfer ends with the page. */
class FileTransfer implements Transfer {
  constructor(
    private readonly uri: string,
    private readonly address: string,
  ) {}

  private async run(report: (progress: TransferReport) => void): Promise<void> {
    const stopped = new AbortController();
    const { signal } = stopped;
    running.set(this.uri, stopped);
    const file = (await findEntry(namesIn(this.address))) as StoredFile;
    const reply = await fetch(this.uri, { signal });
    if (!reply.ok || !reply.body) throw new Error(`The server answers ${reply.status}`);
    const totalBytesToReceive = Number(reply.headers.get('Content-Length'));
    const received = reply.body.pipeThrough(
      counting((bytesReceived) => report({ bytesReceived, totalBytesToReceive })),
    );
    await file.write((target) => received.pipeTo(target, { signal, preventClose: true, preventAbort: true }));
  }

  startAsync = () => ({
    // biome-ignore lint/suspicious/noThenProperty: so the phones' service answers
    then: (done: () => void, failed: (error: unknown) => void, progressed: (report: TransferReport) => void) => {
      // A second start is passed over without an answer.
      if (readUnderWay().includes(this.uri)) return;
      keepUnderWay([...readUnderWay(), this.uri]);
      this.run(progressed)
        .finally(() => forget(this.uri))
        .then(done, failed);
    },
  });

  stop = () => {
    running.get(this.uri)?.abort();
    running.delete(this.uri);
    forget(this.uri);
  };
}

export class BackgroundDownloader {
  createDownload(uri: string, file: FileSystemFileEntry): Transfer {
    if (/\s/.test(uri)) throw new Error('The address holds a blank');
    return new FileTransfer(uri, (file as unknown as StoredFile).toURL());
  }
}
