/*
 * Checks how the connection type that a device reports turns into the online, wifi and cellular
 * answers and a name, and what is left of these answers in a plain browser.
 */
import { expect, test, vi } from 'vitest';
import { fakeDevice } from '@/core/testing/fakeDevice';
import { getConnectionName, isCellularConnection, isNetworkOnline, isOnlineOrWeb, isWifiConnection } from './network';

const Connection = {
  WIFI: 'wifi',
  ETHERNET: 'ethernet',
  NONE: 'none',
  UNKNOWN: 'unknown',
};

// Ethernet counts as wifi. The name is that of the wifi type whenever the connection is not
// cellular, so even "none" gives "wifi". "unknown" goes by `onLine`, which is true here, and so
// ends up as cellular.
test.each([
  ['wifi', { online: true, wifi: true, cellular: false, name: 'wifi' }],
  ['ethernet', { online: true, wifi: true, cellular: false, name: 'wifi' }],
  ['4g', { online: true, wifi: false, cellular: true, name: '4g' }],
  ['5g', { online: true, wifi: false, cellular: true, name: '5g' }],
  ['none', { online: false, wifi: false, cellular: false, name: 'wifi' }],
  ['unknown', { online: true, wifi: false, cellular: true, name: 'unknown' }],
])('a device on %s', (type, expected) => {
  fakeDevice({ Connection, navigator: { userAgent: '', onLine: true, connection: { type } } });
  expect({
    online: isNetworkOnline(),
    wifi: isWifiConnection(),
    cellular: isCellularConnection(),
    name: getConnectionName(),
  }).toEqual(expected);
  expect(isOnlineOrWeb()).toBe(expected.online);
});

test('a browser tells only whether it is online', () => {
  // Without the `Connection` constants the reported type is ignored and `onLine` decides alone.
  vi.stubGlobal('navigator', { onLine: false, connection: { type: 'wifi' } });
  expect([isNetworkOnline(), isWifiConnection(), isOnlineOrWeb(), getConnectionName()]).toEqual([
    false,
    false,
    true,
    '',
  ]);
});
