import type { DeviceBridge } from '@/core/device/bridge';
import { toWebAddress } from './addresses';
import { bringResult, camera, cameraConstants } from './camera';
import { createFileReader, FileRecord, resolveAddress } from './files';
import { createLinks, openLink } from './links';
import { isAndroid } from './model';
import { publishNetwork } from './network';
import { createReminders } from './reminders';
import { BackgroundDownloader } from './transfers';

const CONNECTIONS = {
  UNKNOWN: 'unknown',
  NONE: 'none',
  WIFI: 'wifi',
  ETHERNET: 'ethernet',
};

/** From here on the page can load files of the device, and itself without a connection. */
async function install(): Promise<void> {
  const { serviceWorker, storage } = navigator;
  const isServed = new Promise((done) => serviceWorker.addEventListener('controllerchange', done, { once: true }));
  await serviceWorker.register('/cordova.js');
  if (!serviceWorker.controller) await isServed;
  await (await storage.getDirectory()).getDirectoryHandle('data', { create: true });
}

/** What a phone's services would be. Those that are missing here are so on some phones too. */
export function publishServices(): void {
  const reminders = createReminders();
  const services: DeviceBridge = {
    device: isAndroid() ? { platform: 'Android', version: '15' } : { platform: 'iOS', version: '18' },
    LocalFileSystem: { TEMPORARY: 0, PERSISTENT: 1 },
    cordova: {
      file: { dataDirectory: 'file:///data/', applicationDirectory: 'file:///app/' },
      plugins: { notification: { local: reminders } },
    },
    // Web views load files by addresses of their own, and so does this page.
    Ionic: isAndroid() ? undefined : { WebView: { convertFileSrc: toWebAddress } },
    resolveLocalFileSystemURL: resolveAddress,
    BackgroundTransfer: { BackgroundDownloader },
    Connection: CONNECTIONS,
    Camera: cameraConstants,
    Branch: createLinks(),
  };
  publishNetwork();
  Object.assign(navigator, { camera });
  Object.assign(globalThis, services, { File: FileRecord, FileReader: createFileReader(), openLink });
  install()
    .catch((error) => console.error('The device has no files', error))
    .then(() => {
      // By then nobody listens yet, unless the app has said that it will ask.
      if (!(globalThis as DeviceBridge).skipLocalNotificationReady) reminders.fireQueuedEvents?.();
      document.dispatchEvent(new Event('deviceready'));
      bringResult();
    });
}
