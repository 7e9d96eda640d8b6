import { bridge, type Transfer, type TransferReport } from '@/core/device/bridge';
import { platform } from '@/core/device/platform';
import { recallList, remember } from '@/core/texts/remembered';

/** Devices stop a transfer a moment after they were told to, and not all say so. */
const STOPPING_TIME = 2000;

export function createDownloader() {
  if (!bridge.BackgroundTransfer) throw new Error('This device has no service that fetches files');
  return new bridge.BackgroundTransfer.BackgroundDownloader();
}

/** One file on its way to the device. */
export class FileTransfer {
  private readonly transfer: Transfer;
  private giveUp: () => void = () => undefined;

  constructor(uri: string, file: FileSystemFileEntry) {
    this.transfer = createDownloader().createDownload(uri, file);
  }

  run(onProgress: (report: TransferReport) => void = () => undefined): Promise<unknown> {
    return new Promise((done, failed) => {
      this.giveUp = () => failed(new Error('The transfer was stopped'));
      this.transfer.startAsync().then(done, failed, onProgress);
    });
  }

  stop(): void {
    this.transfer.stop();
    setTimeout(this.giveUp, STOPPING_TIME);
  }
}

/** The addresses of what is under way. It outlasts the page, and tells a new one nothing. */
const KEY = 'transfers';
const keep = (change: (addresses: string[]) => string[]) => remember(KEY, JSON.stringify(change(recallList(KEY))));

/** Only who has started a transfer can stop it, so what an earlier page has left is started once more. */
function endLeftover(uri: string, file: FileSystemFileEntry): Promise<unknown> {
  const transfer = new FileTransfer(uri, file);
  setTimeout(() => transfer.stop(), STOPPING_TIME);
  return transfer.run().catch(() => undefined);
}

async function endLeftovers(file: FileSystemFileEntry): Promise<void> {
  await Promise.all(recallList<string>(KEY).map((uri) => endLeftover(uri, file)));
  keep(() => []);
}

let leftovers: Promise<void> | undefined;
const lines = new Map<string, Promise<void>>();

/**
 * iPhones have one transfer at a time: a second start joins the first, and brings its content. Other devices fetch side by
 * side, but pass over a second start for an address. `transfer` ends with that of the device.
 */
export function inTurn(uri: string, file: FileSystemFileEntry, transfer: () => Promise<void>): Promise<void> {
  const line = platform.get() === 'iOS' ? '' : uri;
  leftovers ??= endLeftovers(file);
  const begin = async () => {
    keep((addresses) => [...addresses, uri]);
    await transfer().finally(() => keep((addresses) => addresses.filter((other) => other !== uri)));
  };
  const task = (lines.get(line) ?? leftovers).then(begin);
  // The next one begins whatever becomes of this one.
  lines.set(
    line,
    task.catch(() => undefined),
  );
  return task;
}
