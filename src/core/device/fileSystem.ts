import { bridge } from './bridge';
import { platform } from './platform';

const folders = () => bridge.cordova?.file;

const isFolder = (entry?: FileSystemEntry): entry is FileSystemDirectoryEntry => Boolean(entry?.isDirectory);
const isFile = (entry?: FileSystemEntry): entry is FileSystemFileEntry => Boolean(entry?.isFile);

/** What the device's service can do beyond what browsers know of it. */
type FileWriter = { write: (data: Blob) => void; onwriteend?: () => void; onerror?: (error: unknown) => void };
type WritableEntry = FileSystemFileEntry & {
  createWriter: (done: (writer: FileWriter) => void, failed: (error: unknown) => void) => void;
};
/** Some versions of the service hand files to the web view by addresses of their own. */
type ServedEntry = FileSystemEntry & { toInternalURL?: () => string };
type RemovableFolder = FileSystemDirectoryEntry & {
  removeRecursively: (done: () => void, failed: (error: unknown) => void) => void;
};

const openFile = (entry: FileSystemFileEntry) => new Promise<File>((done, failed) => entry.file(done, failed));

/** The device's own reader: on phones a `File` of its service is none of the browser's. */
function read<Result>(file: File, how: 'readAsText' | 'readAsArrayBuffer'): Promise<Result> {
  return new Promise((done, failed) => {
    const reader = new FileReader();
    reader.onloadend = () => (reader.error ? failed(reader.error) : done(reader.result as Result));
    reader[how](file);
  });
}

/** A picture or video as it can be shown and sent. On phones, the file service has put a record of its own in the place of `File`. */
export type MediaFile = Blob & { readonly name: string; readonly lastModified: number };

const ENDINGS: Record<string, string> = { jpeg: 'jpg', quicktime: 'mov', 'svg+xml': 'svg', 'x-msvideo': 'avi' };

/** What comes from a library on Android has no ending. */
function nameWithEnding(name: string, type: string): string {
  const kind = type.split('/')[1];
  return !kind || /\.\w+$/.test(name) ? name : `${name}.${ENDINGS[kind] ?? kind}`;
}

/** Where the web view finds the data folder, if it may not load "file:". */
let servedData: string | undefined;

/** The files of the device. The web has none: there the folders are "" and an address leads to nothing. */
export const FileSystem = {
  /** Where the app may write. */
  get dataDirectory(): string {
    return folders()?.dataDirectory ?? '';
  },
  get applicationDirectory(): string {
    return folders()?.applicationDirectory ?? '';
  },
  /** The packaged web root. */
  get wwwDirectory(): string {
    return folders() ? `${FileSystem.applicationDirectory}www/` : '';
  },

  /** The address under which the web view may load a file: only a page that is a file itself may load others as such. */
  normalizeFileUrl(address: string): string {
    if (location.protocol === 'file:') return address;
    const { dataDirectory } = FileSystem;
    return (
      bridge.Ionic?.WebView?.convertFileSrc(address) ||
      (servedData && address.startsWith(dataDirectory) ? servedData + address.slice(dataDirectory.length) : address)
    );
  },

  /** Without a service that converts addresses, the folder itself knows its own. */
  async findServedData(): Promise<void> {
    const folder = await FileSystem.resolveLocalFileSystemURL(FileSystem.dataDirectory).catch(() => undefined);
    const address = (folder as ServedEntry | undefined)?.toInternalURL?.();
    servedData = address?.replace(/\/?$/, '/');
  },

  async resolveLocalFileSystemURL(address: string): Promise<FileSystemEntry | undefined> {
    const { resolveLocalFileSystemURL } = bridge;
    return (
      resolveLocalFileSystemURL && new Promise((found, failed) => resolveLocalFileSystemURL(address, found, failed))
    );
  },

  /** The parent must exist; the folder itself may. */
  async createFolder(address: string): Promise<FileSystemDirectoryEntry> {
    const end = address.lastIndexOf('/');
    const parent = await FileSystem.resolveLocalFileSystemURL(address.slice(0, end));
    if (!isFolder(parent)) throw new Error('URL is not a directory');
    return FileSystem.createFolderIn(parent, address.slice(end + 1));
  },

  createFolderIn: (parent: FileSystemDirectoryEntry, name: string) =>
    new Promise<FileSystemDirectoryEntry>((created, failed) =>
      parent.getDirectory(
        name,
        { create: true, exclusive: false },
        (entry) => created(entry as FileSystemDirectoryEntry),
        failed,
      ),
    ),

  fileExists: (address: string): Promise<boolean> =>
    FileSystem.resolveLocalFileSystemURL(address).then(
      (entry) => entry !== undefined,
      () => false,
    ),

  getFileFromDirectoryEntry: (name: string, folder: FileSystemDirectoryEntry, options: FileSystemFlags) =>
    new Promise<FileSystemFileEntry>((found, failed) =>
      folder.getFile(name, options, (entry) => found(entry as FileSystemFileEntry), failed),
    ),

  createWriter: (entry: FileSystemFileEntry) =>
    new Promise<FileWriter>((done, failed) => (entry as WritableEntry).createWriter(done, failed)),

  async listDirectory(address: string): Promise<FileSystemEntry[]> {
    const folder = await FileSystem.resolveLocalFileSystemURL(address);
    if (!isFolder(folder)) return [];
    return new Promise((done, failed) => folder.createReader().readEntries(done, failed));
  },

  /** The path is one below the data folder, here and in `writeFile`. */
  async readFileAsString(path: string): Promise<string | null> {
    const address = FileSystem.dataDirectory + path;
    const entry = await FileSystem.resolveLocalFileSystemURL(address);
    if (!isFile(entry)) return null;
    const file = await openFile(entry).catch((error) => console.error(`Failed to read file, '${address}`, error));
    return file ? read(file, 'readAsText') : null;
  },

  async writeFile(path: string, data: string | Blob): Promise<void> {
    const folder = await FileSystem.resolveLocalFileSystemURL(FileSystem.dataDirectory);
    if (!isFolder(folder)) return;
    const entry = await FileSystem.getFileFromDirectoryEntry(path, folder, { create: true, exclusive: false });
    const writer = await FileSystem.createWriter(entry);
    await new Promise<void>((done, failed) => {
      let error: unknown;
      writer.onerror = (reason) => {
        error = reason;
      };
      // It also ends after an error.
      writer.onwriteend = () => (error ? failed(error) : done());
      writer.write(typeof data === 'string' ? new Blob([data], { type: 'text/plain' }) : data);
    });
  },

  async deleteFolder(address: string): Promise<void> {
    const folder = await FileSystem.resolveLocalFileSystemURL(address);
    if (!isFolder(folder)) throw new Error('URL is not a directory');
    await new Promise<void>((done, failed) => (folder as RemovableFolder).removeRecursively(done, failed));
  },

  /** A picked or downloaded file as one that can be sent. */
  async getFileWithURL(address: string): Promise<MediaFile> {
    const entry = await FileSystem.resolveLocalFileSystemURL(address);
    if (!isFile(entry)) throw new Error('URL is not a file');
    if (!['iOS', 'Android'].includes(platform.get())) {
      throw new Error("Method 'getFileWithURL' is not supported on this platform.");
    }
    const file = await openFile(entry);
    // The device doesn't know every type.
    const type = file.type ?? '';
    const content = new Blob([await read<ArrayBuffer>(file, 'readAsArrayBuffer')], { type });
    return Object.assign(content, { name: nameWithEnding(file.name, type), lastModified: file.lastModified });
  },
};
