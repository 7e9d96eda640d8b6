/** The file service of phones, over the browser's own file system. */

import type { DeviceBridge } from '@/core/device/bridge';
import { namesIn, toWebAddress } from './addresses';
import { findPicked } from './camera';

type Done<Result> = (result: Result) => void;
type Failed = (error: unknown) => void;
type Entry = StoredFile | StoredFolder;

/** How the service says that an address leads nowhere. */
const NOT_FOUND = { code: 1 };
/** … and that it takes no such name. */
const REFUSED = { code: 5 };

const isNamed = (error: unknown, name: string) => error instanceof DOMException && error.name === name;

/** The service answers by callbacks. */
function answer<Result>(work: Promise<Result>, done: Done<Result>, failed: Failed = () => undefined): void {
  work.then(done, (error) => failed(isNamed(error, 'NotFoundError') ? NOT_FOUND : error));
}

/** Browsers remove no folder while a file in it is being written. */
const writing = new Set<Promise<void>>();

/** What the service has in the place of the browser's `File`: only a reader of its own can read it. */
export class FileRecord {
  readonly lastModifiedDate: number;
  constructor(
    readonly name: string,
    readonly localURL: string,
    readonly type: string | null,
    readonly lastModified: number,
    readonly size: number,
  ) {
    this.lastModifiedDate = lastModified;
  }
}

const contents = new WeakMap<FileRecord, Blob>();

export function recordOf(file: File, name = file.name): FileRecord {
  const record = new FileRecord(name, `cdvfile://localhost/${name}`, file.type || null, file.lastModified, file.size);
  contents.set(record, file);
  return record;
}

/** Reads both kinds of files. */
export const createFileReader = () =>
  class extends FileReader {
    override readAsText(file: Blob | FileRecord): void {
      super.readAsText(file instanceof FileRecord ? (contents.get(file) as Blob) : file);
    }
    override readAsArrayBuffer(file: Blob | FileRecord): void {
      super.readAsArrayBuffer(file instanceof FileRecord ? (contents.get(file) as Blob) : file);
    }
  };

export class StoredFile {
  readonly isFile = true;
  readonly isDirectory = false;
  constructor(
    readonly handle: FileSystemFileHandle,
    readonly nativeURL = '',
  ) {}

  toURL = () => this.nativeURL;

  get name() {
    return this.handle.name;
  }

  file(done: Done<FileRecord>, failed?: Failed): void {
    answer(
      this.handle.getFile().then((file) => recordOf(file)),
      done,
      failed,
    );
  }

  /** What breaks off, or finds no room, leaves the file as it was. */
  write(fill: (target: FileSystemWritableFileStream) => Promise<unknown>): Promise<void> {
    const work = async () => {
      const target = await this.handle.createWritable();
      try {
        await fill(target);
        await target.close();
      } catch (error) {
        await target.abort().catch(() => undefined);
        throw error;
      }
    };
    const task = work().finally(() => writing.delete(task));
    writing.add(task);
    return task;
  }
}

class StoredFolder {
  readonly isFile = false;
  readonly isDirectory = true;
  constructor(
    private readonly handle: FileSystemDirectoryHandle,
    private readonly parent?: FileSystemDirectoryHandle,
    readonly nativeURL = 'file:///',
  ) {}

  /** Where Android serves the app from an origin of its own, folders tell the page where it finds them. */
  readonly toInternalURL = () => toWebAddress(this.nativeURL);

  get name() {
    return this.handle.name;
  }

  private readonly toFile = (file: FileSystemFileHandle) =>
    new StoredFile(file, this.nativeURL + encodeURIComponent(file.name));
  private readonly toFolder = (folder: FileSystemDirectoryHandle) =>
    new StoredFolder(folder, this.handle, `${this.nativeURL}${encodeURIComponent(folder.name)}/`);

  getFile(name: string, options: FileSystemFlags, done: Done<StoredFile>, failed?: Failed): void {
    if (name.includes(':')) {
      failed?.(REFUSED);
      return;
    }
    answer(this.handle.getFileHandle(name, options).then(this.toFile), done, failed);
  }

  getDirectory(name: string, options: FileSystemFlags, done: Done<StoredFolder>, failed?: Failed): void {
    answer(this.handle.getDirectoryHandle(name, options).then(this.toFolder), done, failed);
  }

  find(name: string): Promise<Entry> {
    return this.handle.getDirectoryHandle(name).then(this.toFolder, (error) => {
      if (isNamed(error, 'TypeMismatchError')) return this.handle.getFileHandle(name).then(this.toFile);
      throw error;
    });
  }

  createReader() {
    const list = async () => {
      const entries: Entry[] = [];
      // The types of browsers don't know yet that a folder can be gone through.
      const names = (this.handle as unknown as { keys: () => AsyncIterable<string> }).keys();
      for await (const name of names) entries.push(await this.find(name));
      return entries;
    };
    return { readEntries: (done: Done<Entry[]>, failed?: Failed) => answer(list(), done, failed) };
  }

  removeRecursively(done: () => void, failed?: Failed): void {
    const remove = async (): Promise<void> => {
      try {
        await this.parent?.removeEntry(this.name, { recursive: true });
      } catch (error) {
        if (!isNamed(error, 'NoModificationAllowedError') || !writing.size) throw error;
        await Promise.race(writing).catch(() => undefined);
        await remove();
      }
    };
    answer(remove(), done, failed);
  }
}

export async function findEntry(names: readonly string[]): Promise<Entry> {
  let entry: Entry = new StoredFolder(await navigator.storage.getDirectory());
  for (const name of names) {
    if (!(entry instanceof StoredFolder)) throw NOT_FOUND;
    entry = await entry.find(name);
  }
  return entry;
}

export const resolveAddress: DeviceBridge['resolveLocalFileSystemURL'] = (address, done, failed) =>
  answer(
    findPicked(address).then((picked) => picked ?? findEntry(namesIn(address))),
    (entry) => done(entry as unknown as FileSystemEntry),
    failed,
  );
