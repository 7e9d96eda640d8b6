import type { DeviceBridge } from '@/core/device/bridge';
import { recordOf } from './files';

type Camera = NonNullable<NonNullable<DeviceBridge['navigator']>['camera']>;

const picked = new Map<string, File>();

/** Android calls every file of its library so, without an ending. */
const NAME = 'content';

export function findPicked(address: string): object | undefined {
  const file = picked.get(address);
  return file && { isFile: true, name: NAME, file: (done: (record: object) => void) => done(recordOf(file, NAME)) };
}

/** The camera service of phones, over the browser's file dialog. It answers as the library of Android does. */
export const camera: Camera = {
  getPicture(done, failed) {
    const input = Object.assign(document.createElement('input'), { type: 'file', accept: 'image/*,video/*' });
    input.addEventListener('cancel', () => failed('No Image Selected'));
    input.addEventListener('change', () => {
      const [file] = input.files ?? [];
      if (!file) return;
      const address = `content://media/picked/${picked.size + 1}`;
      picked.set(address, file);
      done(address);
    });
    input.click();
  },
};

export const cameraConstants: DeviceBridge['Camera'] = {
  DestinationType: { FILE_URI: 1 },
  PictureSourceType: { PHOTOLIBRARY: 0, CAMERA: 1, SAVEDPHOTOALBUM: 2 },
  MediaType: { PICTURE: 0, VIDEO: 1, ALLMEDIA: 2 },
};
