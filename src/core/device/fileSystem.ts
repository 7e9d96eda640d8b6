import { bridge } from './bridge';
import { platform } from './platform';

const folders = () => bridge.cordova?.file;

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

  /** The address under which the web view may load a file: on iOS it has one of its own. */
  normalizeFileUrl: (address: string): string =>
    (platform.get() === 'iOS' && bridge.Ionic?.WebView?.convertFileSrc(address)) || address,

  async resolveLocalFileSystemURL(address: string): Promise<FileSystemEntry | undefined> {
    const { resolveLocalFileSystemURL } = bridge;
    return (
      resolveLocalFileSystemURL && new Promise((found, failed) => resolveLocalFileSystemURL(address, found, failed))
    );
  },

  /** The parent must exist; the folder itself may. */
  async createFolder(address: string): Promise<FileSystemEntry> {
    const end = address.lastIndexOf('/');
    const parent = await FileSystem.resolveLocalFileSystemURL(address.slice(0, end));
    if (!parent?.isDirectory) throw new Error('URL is not a directory');
    return new Promise((created, failed) =>
      (parent as FileSystemDirectoryEntry).getDirectory(
        address.slice(end + 1),
        { create: true, exclusive: false },
        created,
        failed,
      ),
    );
  },
};
