import type { DeviceBridge } from '@/core/device/bridge';
import { findEntry, recordOf, StoredFile } from './files';

type Camera = NonNullable<NonNullable<DeviceBridge['navigator']>['camera']>;

/** "yes": the phone ends the app while its camera is open. */
const ENDS_APP = 'device:ends-app';
/** What the next start hears of. */
const RESULT = 'device:camera-result';

/** Android calls every file of its library so, without an ending. */
const NAME = 'content';
const LIBRARY = 'picked';

/** The library outlasts the app. */
async function keep(file: File): Promise<string> {
  const root = await navigator.storage.getDirectory();
  const library = await root.getDirectoryHandle(LIBRARY, { create: true });
  const name = `${Date.now()}-${file.name}`;
  await new StoredFile(await library.getFileHandle(name, { create: true })).write((target) => target.write(file));
  return `content://media/${encodeURIComponent(name)}`;
}

export async function findPicked(address: string): Promise<object | undefined> {
  const [, name] = /^content:\/\/media\/(.+)$/.exec(address) ?? [];
  if (!name) return undefined;
  const { handle } = (await findEntry([LIBRARY, decodeURIComponent(name)])) as StoredFile;
  const file = await handle.getFile();
  return { isFile: true, name: NAME, file: (done: (record: object) => void) => done(recordOf(file, NAME)) };
}

/** The camera service of phones, over the browser's file dialog. It answers as the library of Android does. */
export const camera: Camera = {
  getPicture(done, failed) {
    const input = Object.assign(document.createElement('input'), { type: 'file', accept: 'image/*,video/*' });
    input.addEventListener('cancel', () => failed('No Image Selected'));
    input.addEventListener('change', async () => {
      const [file] = input.files ?? [];
      if (!file) return;
      const address = await keep(file);
      if (!localStorage.getItem(ENDS_APP)) return done(address);
      localStorage.setItem(RESULT, address);
      location.assign('/');
    });
    input.click();
  },
};

/** Once the app has begun anew, it hears of the picture for which it was ended. */
export function bringResult(): void {
  const result = localStorage.getItem(RESULT);
  localStorage.removeItem(RESULT);
  const pendingResult = { pluginServiceName: 'Camera', pluginStatus: 'OK', result };
  if (result) document.dispatchEvent(Object.assign(new Event('resume'), { pendingResult }));
}

export const cameraConstants: DeviceBridge['Camera'] = {
  DestinationType: { FILE_URI: 1 },
  PictureSourceType: { PHOTOLIBRARY: 0, CAMERA: 1, SAVEDPHOTOALBUM: 2 },
  MediaType: { PICTURE: 0, VIDEO: 1, ALLMEDIA: 2 },
};
