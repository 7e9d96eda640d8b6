/*
 * Checks how addresses are put together from the deployment's settings. The module copies those
 * settings once, while it loads, so they are stubbed first and the import waits until then.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { fakeDevice } from '@/core/testing/fakeDevice';

/**
 * A type alone, which does not load the module.
 */
let appConfig: typeof import('./appConfig').appConfig;

beforeAll(async () => {
  vi.stubGlobal('__ENV__', {
    CDN: 'https://cdn.example/',
    OSTRA_API: 'https://api.example',
    PELLUM: 'https://player.example',
    PELLUM_PLAYER: '/builds/{{VERSION}}/player.html',
  });
  ({ appConfig } = await import('./appConfig'));
});

test.each([
  ['', ''],
  [undefined, ''],
  ['/images/a.png', 'https://api.example/images/a.png'],
  ['https://other.example/a.png', 'https://other.example/a.png'],
  ['file:///data/a.png', 'file:///data/a.png'],
  ['http://other.example/a.png', 'https://cdn.example/images/http://other.example/a.png'],
  ['a.png', 'https://cdn.example/images/a.png'],
])('the picture %j is at %j', (path, address) => {
  expect(appConfig.imageUrl(path)).toBe(address);
});

test('documents, players and sign-in pages have their addresses', () => {
  expect(appConfig.documentUrl('a.pdf')).toBe('https://cdn.example/documents/a.pdf');
  expect(appConfig.documentUrl('http://other.example/a.pdf')).toBe('http://other.example/a.pdf');
  expect(appConfig.pellumWeb('abc')).toBe('https://player.example/builds/abc/player.html');
  expect(appConfig.ssoRedirectUrl('../a?b')).toBe('https://api.example/sso/..%2Fa%3Fb');
  expect(appConfig.pellumApp()).toBe('/pellum/player.html');
  fakeDevice({ cordova: { file: { dataDirectory: 'file:///data/', applicationDirectory: 'file:///app/' } } });
  // A device alone changes nothing: the protocol of the page decides whether the app's own
  // directory is used.
  expect(appConfig.pellumApp()).toBe('/pellum/player.html');
  vi.stubGlobal('location', { protocol: 'file:' });
  expect(appConfig.pellumApp()).toBe('file:///app/www/pellum/player.html');
});
