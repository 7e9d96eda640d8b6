import { FileSystem } from './fileSystem';
import { platform } from './platform';

/** Downloads and caches live here, under the data folder. Parents come before their children. */
export const WRITABLE_FOLDERS = [
  'data',
  'data/images',
  'data/slidedecks',
  'downloads',
  'downloads/assets',
  'downloads/engines',
  'downloads/lessons',
  'downloads/courses',
  'downloads/collections',
  'downloads/playlists',
];

export async function prepareWritableFolders(): Promise<void> {
  if (platform.isWeb()) return;
  await FileSystem.findServedData();
  for (const folder of WRITABLE_FOLDERS) await FileSystem.createFolder(FileSystem.dataDirectory + folder);
}
