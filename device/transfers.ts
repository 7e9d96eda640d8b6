import type { Transfer, TransferReport } from '@/core/device/bridge';
import type { StoredFile } from './files';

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
  private readonly stopped = new AbortController();
  constructor(
    private readonly uri: string,
    private readonly file: StoredFile,
  ) {}

  private async run(report: (progress: TransferReport) => void): Promise<void> {
    const { signal } = this.stopped;
    const reply = await fetch(this.uri, { signal });
    if (!reply.ok || !reply.body) throw new Error(`The server answers ${reply.status}`);
    const totalBytesToReceive = Number(reply.headers.get('Content-Length'));
    const received = reply.body.pipeThrough(
      counting((bytesReceived) => report({ bytesReceived, totalBytesToReceive })),
    );
    await this.file.write((target) => received.pipeTo(target, { signal, preventClose: true, preventAbort: true }));
  }

  startAsync = () => ({
    // biome-ignore lint/suspicious/noThenProperty: so the phones' service answers
    then: (done: () => void, failed: (error: unknown) => void, progressed: (report: TransferReport) => void) =>
      void this.run(progressed).then(done, failed),
  });

  stop = () => this.stopped.abort();
}

export class BackgroundDownloader {
  createDownload(uri: string, file: FileSystemFileEntry): Transfer {
    return new FileTransfer(uri, file as unknown as StoredFile);
  }
}
