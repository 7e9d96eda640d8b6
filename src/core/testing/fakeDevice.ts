import { onTestFinished, vi } from 'vitest';
import type { DeviceBridge } from '@/core/device/bridge';

/** Puts the app on a phone until the test ends: publishes services as the device bridge does. */
export function fakeDevice(services: DeviceBridge = {}): void {
  const published: DeviceBridge = {
    device: { platform: 'Android', version: '14' },
    LocalFileSystem: { TEMPORARY: 0, PERSISTENT: 1 },
    ...services,
  };
  for (const [name, service] of Object.entries(published)) vi.stubGlobal(name, service);
  onTestFinished(() => {
    vi.unstubAllGlobals();
  });
}
