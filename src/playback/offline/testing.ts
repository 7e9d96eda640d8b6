import { vi } from 'vitest';
import { appConfig } from '@/core/config/appConfig';
import type { Transfer } from '@/core/device/bridge';
import { fakeDevice } from '@/core/testing/fakeDevice';

const DATA = 'file:///data/';

/**
 * Puts the app on a phone with folders, some of which are there from before. `line` says what becomes of its transfers
 * (a slow one brings everything and never ends), `stored` which lessons, courses, collections and playlists have a folder.
 */
export function fakePhone(...before: string[]) {
  const paths = new Set(
    ['lessons', 'courses', 'collections', 'playlists', ...before].map((path) => `downloads/${path}`),
  );
  const below = (path: string) => [...paths].filter((other) => other.startsWith(`${path}/`));
  const entry = (path: string): object => {
    const make = (name: string, _options: object, done: (entry: object) => void) => {
      paths.add(`${path}/${name}`);
      done(entry(`${path}/${name}`));
    };
    const names = () => new Set(below(path).map((other) => other.slice(path.length + 1).split('/')[0] as string));
    return {
      name: path.split('/').at(-1),
      isDirectory: true,
      getDirectory: make,
      getFile: make,
      createReader: () => ({
        readEntries: (done: (entries: object[]) => void) => done([...names()].map((name) => entry(`${path}/${name}`))),
      }),
      removeRecursively: (done: () => void) => {
        for (const gone of [path, ...below(path)]) paths.delete(gone);
        done();
      },
    };
  };
  const line = { isDown: false, isSlow: false };
  const stop = vi.fn();
  const startAsync: Transfer['startAsync'] = () => ({
    // biome-ignore lint/suspicious/noThenProperty: so the device's service answers
    then(done, failed, progressed) {
      if (line.isDown) failed(new Error('The line is down'));
      else if (line.isSlow) progressed({ bytesReceived: 1, totalBytesToReceive: 1 });
      else done();
    },
  });
  Object.assign(appConfig, { CDN: 'https://cdn.example/' });
  fakeDevice({
    cordova: { file: { dataDirectory: DATA, applicationDirectory: '' } },
    resolveLocalFileSystemURL: (address, found, failed) => {
      const path = address.slice(DATA.length);
      if (paths.has(path)) found(entry(path) as FileSystemEntry);
      else failed({ code: 1 });
    },
    BackgroundTransfer: {
      BackgroundDownloader: class {
        createDownload = () => {
          let isStarted = false;
          return {
            startAsync() {
              isStarted = true;
              return startAsync();
            },
            // What is not under way can't be stopped.
            stop: () => isStarted && stop(),
          };
        };
      },
    },
  });
  const stored = () =>
    [...paths].map((path) => path.slice('downloads/'.length)).filter((path) => /^\w+\/[^/]+$/.test(path));
  return { line, stop, stored };
}
