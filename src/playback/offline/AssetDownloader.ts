import { bridge, type Transfer, type TransferReport } from '@/core/device/bridge';
import { FileSystem } from '@/core/device/fileSystem';
import { lineWatch } from '@/core/requests/lineWatch';

/** The name may begin with folders of its own. */
async function createFile(folder: string, filename: string): Promise<FileSystemFileEntry> {
  const folders = filename.split('/');
  const name = folders.pop() as string;
  let parent = await FileSystem.createFolder(FileSystem.dataDirectory + folder);
  for (const part of folders) parent = await FileSystem.createFolderIn(parent, part);
  return FileSystem.getFileFromDirectoryEntry(name, parent, { create: true, exclusive: false });
}

/** The device writes to files by their own addresses, not by those that the web view loads them from. */
function nativeFile(file: FileSystemFileEntry): FileSystemFileEntry {
  const { nativeURL } = file as FileSystemFileEntry & { nativeURL?: string };
  return nativeURL ? Object.create(file, { toURL: { value: () => nativeURL } }) : file;
}

/** Has the device fetch files into the app's data folder. */
export class AssetDownloader {
  private readonly downloader;
  private readonly downloadOperations: Transfer[] = [];
  private isCancelled = false;

  constructor() {
    if (!bridge.BackgroundTransfer) throw new Error('This device has no service that fetches files');
    this.downloader = new bridge.BackgroundTransfer.BackgroundDownloader();
  }

  async download(
    filename: string,
    folder: string,
    uri: string,
    onSuccess: () => void,
    onError: (error: unknown) => void,
    onProgress: (report: TransferReport) => void,
  ): Promise<void> {
    try {
      const file = await createFile(folder, filename);
      if (this.isCancelled) return;
      // Older iPhones fetch nothing whose address holds a blank.
      const transfer = this.downloader.createDownload(new URL(uri).href, nativeFile(file));
      this.downloadOperations.push(transfer);
      // What was under way when the app ended still is, and the device passes over a second start.
      transfer.stop();
      let received = 0;
      transfer.startAsync().then(onSuccess, onError, (report) => {
        // One that has come to a halt goes on reporting.
        if (report.bytesReceived > received) lineWatch.hear();
        received = report.bytesReceived;
        onProgress(report);
      });
    } catch (error) {
      onError(error);
    }
  }

  cancel(): void {
    this.isCancelled = true;
    for (const transfer of this.downloadOperations.splice(0)) transfer.stop();
  }
}
