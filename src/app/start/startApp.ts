import { externalLinks } from '@/core/device/externalLinks';
import { keyboard } from '@/core/device/keyboard';
import { statusBar } from '@/core/device/statusBar';
import { WakeLock } from '@/core/device/wakeLock';
import { prepareWritableFolders } from '@/core/device/writableFolders';
import { Monitoring } from '@/core/monitoring/monitoring';

/** Readies the device services one after another. One that fails ends the list, never the start. */
export async function startApp(): Promise<void> {
  try {
    statusBar.setDefault();
    await Promise.all([WakeLock.initialize(), prepareWritableFolders()]);
    keyboard.initialize();
    externalLinks.initialize();
  } catch (err) {
    Monitoring.captureEvent('Failed to start app', 'error', { err });
  }
}
