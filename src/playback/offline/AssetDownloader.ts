import type { TransferReport } from '@/core/device/bridge';
import { FileSystem } from '@/core/device/fileSystem';
import { lineWatch } from '@/core/requests/lineWatch';
import { createDownloader, FileTransfer, inTurn } from './transfers';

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
  private readonly downloadOperations: FileTransfer[] = [];
  private isCancelled = false;

  constructor() {
    // Without the service it fails at once, and not with the first file.
    createDownloader();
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
      const file = nativeFile(await createFile(folder, filename));
      // Older iPhones fetch nothing whose address holds a blank.
      const address = new URL(uri).href;
      await inTurn(address, file, async () => {
        if (this.isCancelled) return;
        const transfer = new FileTransfer(address, file);
        this.downloadOperations.push(transfer);
        let received = 0;
        const report = (progress: TransferReport) => {
          // One that has come to a halt goes on reporting.
          if (progress.bytesReceived > received) lineWatch.hear();
          received = progress.bytesReceived;
          onProgress(progress);
        };
        await transfer.run(report).then(onSuccess, onError);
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
