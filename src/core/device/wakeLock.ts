import { bridge } from './bridge';
import { platform } from './platform';

type PowerManagement = NonNullable<typeof bridge.powerManagement>;
type Ask = (power: PowerManagement, done: () => void, failed: (error?: unknown) => void) => void;

/** No lock is taken on iOS. */
const hasPowerManagement = () =>
  bridge.powerManagement !== undefined && platform.get() !== 'iOS' && platform.isDevice();

async function askPowerManagement(ask: Ask): Promise<void> {
  const power = bridge.powerManagement;
  if (power && hasPowerManagement()) await new Promise<void>((done, failed) => ask(power, () => done(), failed));
}

export const WakeLock = {
  hasPowerManagement,

  /** Keeps the screen on: dimmed, or as bright as it is. */
  acquireWakeLock: (dim = false) =>
    askPowerManagement((power, done, failed) => (dim ? power.dim(done, failed) : power.acquire(done, failed))),

  releaseWakeLock: () => askPowerManagement((power, done, failed) => power.release(done, failed)),

  /** A lock outlives a pause of the app, so that a lesson goes on with the screen lit. */
  async initialize(): Promise<void> {
    if (platform.get() !== 'Android') return;
    await askPowerManagement((power, done, failed) => power.setReleaseOnPause(false, done, failed));
  },
};
