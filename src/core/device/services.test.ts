/*
 * Runs the small device services against faked plugins and against a web page that has none. Most
 * tests install a fake that records its calls or answers at once, run the service, and compare
 * what was asked of the device. Several services share the page's document, window and store, so a
 * test that changes one of these leaves its mark for those after it unless it is put back.
 */
import { expect, test, vi } from 'vitest';
import { Monitoring } from '@/core/monitoring/monitoring';
import { __store } from '@/core/store/createAppStore';
import { fakeDevice } from '@/core/testing/fakeDevice';
import type { DeviceBridge } from './bridge';
import { externalLinks } from './externalLinks';
import { FileSystem } from './fileSystem';
import { keyboard } from './keyboard';
import { MediaPicker } from './mediaPicker';
import { copyToClipboard, nativeShare } from './share';
import { SoundPlayer } from './soundPlayer';
import { statusBar } from './statusBar';
import { WakeLock } from './wakeLock';
import { prepareWritableFolders, WRITABLE_FOLDERS } from './writableFolders';

test.each([
  ['example.com:8080/a', 'http://example.com:8080/a'],
  ['https://example.com', 'https://example.com'],
  ['mailto:ada@example.com', 'mailto:ada@example.com'],
  ['javascript://%0aalert(1)', undefined],
  ['javascript:alert(1)', undefined],
  ['file:///etc/passwd', undefined],
  ['data:text/html,<script>', undefined],
])('the link %s opens %s', (url, opened) => {
  const open = vi.spyOn(window, 'open').mockReturnValue(null);
  const report = vi.spyOn(Monitoring, 'captureEvent').mockReturnValue();
  externalLinks.openExternalUrl(url);
  expect(open.mock.calls).toEqual(opened ? [[opened, '_blank', 'noreferrer']] : []);
  // A refused link is not dropped in silence: it is reported once.
  expect(report).toHaveBeenCalledTimes(opened ? 0 : 1);
});

test('on a device links open in the system browser or, with empty caches, in the app', () => {
  const open = vi.fn();
  fakeDevice({ cordova: { InAppBrowser: { open } }, open: window.open } as object);
  externalLinks.initialize();
  externalLinks.openExternalUrl('https://a.example');
  externalLinks.openExternalUrlIAB('https://b.example');
  expect(open.mock.calls).toEqual([
    ['https://a.example', '_system'],
    ['https://b.example', '_blank', 'clearcache=yes,clearsessioncache=yes'],
  ]);
});

// Both platforms get the same power management, so the empty list for iOS shows that the
// platform's name alone keeps the calls away. On Android the order follows the four calls below,
// with `dim` standing for the second lock.
test.each([
  ['Android', ['setReleaseOnPause', 'acquire', 'dim', 'release']],
  ['iOS', []],
])('%s asks its power management: %j', async (name, asked) => {
  const calls: string[] = [];
  // Each fake must call `done`, since the service awaits the answer and the test would hang
  // without it.
  const answer = (call: string) => (done: () => void) => {
    calls.push(call);
    done();
  };
  fakeDevice({
    device: { platform: name, version: '14' },
    powerManagement: {
      acquire: answer('acquire'),
      dim: answer('dim'),
      release: answer('release'),
      // This call takes its flag before the callbacks, so it can't be given `answer` directly as
      // the others are.
      setReleaseOnPause: (_release, done) => answer('setReleaseOnPause')(done),
    },
  });
  await WakeLock.initialize();
  await WakeLock.acquireWakeLock();
  await WakeLock.acquireWakeLock(true);
  await WakeLock.releaseWakeLock();
  expect(calls).toEqual(asked);
});

// Versions are compared as whole text: "12" is on the list of unstyled versions and "12.1" is not.
// Hiding doesn't depend on the version, so it is expected in both rows.
test.each([
  ['12', ['hide']],
  ['12.1', ['styleDefault', '#FFFFFF', 'hide']],
])('Android %s lets the status bar: %j', (version, expected) => {
  const calls: string[] = [];
  fakeDevice({
    device: { platform: 'Android', version },
    StatusBar: {
      styleDefault: () => calls.push('styleDefault'),
      styleLightContent: () => calls.push('styleLightContent'),
      backgroundColorByHexString: (colour) => calls.push(colour),
      show: () => calls.push('show'),
      hide: () => calls.push('hide'),
    },
  });
  statusBar.setDefault();
  statusBar.hide();
  expect(calls).toEqual(expected);
});

test('Enter closes the keyboard, unless the field has lines or the next field takes the focus', () => {
  vi.useFakeTimers();
  const hide = vi.fn();
  fakeDevice({ Keyboard: { hide } });
  keyboard.initialize();
  const pressEnterIn = (name: string) => {
    const field = document.body.appendChild(document.createElement(name));
    // The event has to bubble to reach a listener that stands above the field.
    field.dispatchEvent(new KeyboardEvent('keydown', { keyCode: 13, bubbles: true }));
  };
  pressEnterIn('textarea');
  pressEnterIn('input');
  // The focus moves to an input one millisecond before 300, while a close may still be waiting,
  // and that must be enough to keep the keyboard open.
  vi.advanceTimersByTime(299);
  document.querySelector('input')?.focus();
  vi.runAllTimers();
  expect(hide).not.toHaveBeenCalled();
  // This time no field takes the focus while the timers run, so the keyboard is hidden once.
  pressEnterIn('input');
  vi.runAllTimers();
  expect(hide).toHaveBeenCalledOnce();
  vi.useRealTimers();
});

test('sounds come from the web root, also while a lesson plays', () => {
  const play = vi.spyOn(HTMLMediaElement.prototype, 'play').mockResolvedValue();
  // From this route a bare "correct.mp3" would resolve to "/lesson/5/correct.mp3", so the test
  // fails if the sound's address is relative.
  window.history.replaceState(null, '', '/lesson/5/play');
  SoundPlayer.playLibrarySound('correct.mp3', false);
  // The player creates its audio element itself and doesn't return it. The mock's contexts hold
  // the element on which `play` was called.
  const [sound] = play.mock.contexts as HTMLAudioElement[];
  expect(new URL(sound?.src ?? '').pathname).toBe('/correct.mp3');
});

/** A device's folders, of which only the data folder exists at first. */
function fakeFolders() {
  // Addresses are kept without a slash at the end, so a parent must be asked for in just this
  // form. The set ignores a folder that is made twice and keeps the order of creation.
  const existing = new Set(['file:///data']);
  const entry = (address: string) => ({
    isDirectory: true,
    getDirectory: (name: string, _options: object, done: (entry: object) => void) => {
      existing.add(`${address}/${name}`);
      done(entry(`${address}/${name}`));
    },
  });
  fakeDevice({
    cordova: { file: { dataDirectory: 'file:///data/', applicationDirectory: 'file:///app/' } },
    resolveLocalFileSystemURL: (address, done, failed) =>
      existing.has(address) ? done(entry(address) as unknown as FileSystemEntry) : failed({ code: 1 }),
  });
  return existing;
}

test('every writable folder exists after the start, also after the second', async () => {
  const existing = fakeFolders();
  await prepareWritableFolders();
  await prepareWritableFolders();
  // The comparison includes the order, so it also shows that the folders are made in the order of
  // the list and that the second run adds nothing.
  expect([...existing]).toEqual(['file:///data', ...WRITABLE_FOLDERS.map((folder) => `file:///data/${folder}`)]);
  await expect(FileSystem.createFolder('file:///data/missing/child')).rejects.toEqual({ code: 1 });
});

test('the web has no device services, which is no failure', async () => {
  await prepareWritableFolders();
  await WakeLock.acquireWakeLock();
  statusBar.setDefault();
  keyboard.initialize();
  keyboard.close();
  expect(FileSystem.wwwDirectory).toBe('');
  expect(await nativeShare({ message: 'm', description: 'd', url: 'u' })).toEqual({ completed: false });
});

test('a text is copied from inside the open dialog, which keeps the focus', () => {
  document.body.innerHTML = '<div role="dialog"><button>Copy</button></div>';
  const button = document.querySelector('button');
  // The focus must be in the dialog before the copy, because the field is placed in the dialog
  // around the focused element.
  button?.focus();
  let copied: string | undefined;
  document.queryCommandSupported = () => true;
  // The text is read at the moment of the command: right afterwards the field is removed and the
  // focus goes back to the button.
  document.execCommand = () => {
    copied = (document.activeElement as HTMLTextAreaElement).value;
    return true;
  };
  copyToClipboard()?.('https://a.example');
  expect(copied).toBe('https://a.example');
  expect(document.activeElement).toBe(button);
});

test('a picture from the library can be sent, though the file service has put a record in the place of `File`', async () => {
  const record = { name: 'content', type: 'image/jpeg', lastModified: 5, localURL: 'cdvfile://localhost/content' };
  // This reader answers within the call itself, so `onloadend` must be set before the reading
  // starts. Its three bytes are the size expected below.
  const readers = class {
    result = new ArrayBuffer(3);
    readAsArrayBuffer = () => this.onloadend();
    onloadend = () => {};
  };
  fakeDevice({
    File: class {},
    FileReader: readers,
    navigator: { userAgent: '', onLine: true, camera: { getPicture: (done) => done('content://media/1') } },
    resolveLocalFileSystemURL: (_address, done) =>
      done({ isFile: true, file: (give: (file: object) => void) => give(record) } as unknown as FileSystemEntry),
  } as DeviceBridge);
  const picture = await MediaPicker.pickFile({ source: 'library', type: 'image', place: 'avatar' });
  expect(picture).toBeInstanceOf(Blob);
  // The record's name has no extension, so "content" becomes "content.jpg" to suit its type.
  expect([picture?.name, picture?.type, picture?.size]).toEqual(['content.jpg', 'image/jpeg', 3]);
});

// The reason decides whether the learner is told: a choice that was called off stays silent, the
// other two open a dialog. In each case the pick resolves with undefined instead of rejecting.
test.each([
  ['No Image Selected', 0],
  ['has no access to camera', 1],
  [20, 1],
])('a camera that answers "%s" opens %i dialogs, and is no failure', async (reason, dialogs) => {
  const dispatch = vi.fn();
  Object.assign(__store, { dispatch });
  const getPicture = (_done: unknown, failed: (reason: unknown) => void) => failed(reason);
  fakeDevice({ navigator: { userAgent: '', onLine: true, camera: { getPicture } } });
  expect(await MediaPicker.pickFile({ source: 'camera', type: 'image', place: 'avatar' })).toBeUndefined();
  expect(dispatch).toHaveBeenCalledTimes(dialogs);
});
