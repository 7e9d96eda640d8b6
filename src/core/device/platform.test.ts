/*
 * Checks how the platform name and the version of an old browser are read from the user agent, and
 * the width at which a window stops being mobile.
 */
import { expect, test, vi } from 'vitest';
import { fakeDevice } from '@/core/testing/fakeDevice';
import { platform } from './platform';

// Internet Explorer 11 is found by "Trident/" but its version stands after "rv:", hence 11 and not
// 7.
test.each([
  ['Mozilla/5.0 (iPad; CPU OS 17_0 like Mac OS X)', 'browser-device', false],
  ['Mozilla/5.0 (X11; Linux x86_64) Chrome/140.0', 'browser-desktop', false],
  ['Mozilla/5.0 (compatible; MSIE 10.0; Windows NT 6.2)', 'browser-desktop', 10],
  ['Mozilla/5.0 (Windows NT 10.0; Trident/7.0; rv:11.0) like Gecko', 'browser-desktop', 11],
  ['Mozilla/5.0 (Windows NT 10.0) Chrome/64.0 Edge/18.17763', 'browser-desktop', 18],
])('%s', (userAgent, name, oldVersion) => {
  vi.stubGlobal('navigator', { userAgent });
  expect([platform.get(), platform.isIE()]).toEqual([name, oldVersion]);
  // A platform named by the device goes before whatever the user agent says.
  fakeDevice({ device: { platform: 'iOS', version: '18' } });
  expect(platform.get()).toBe('iOS');
});

test('a window is wide from 744 pixels on', () => {
  expect([743, 744].map(platform.isMobile)).toEqual([true, false]);
});
