import { timeLimit } from '@slides/utilities';
import { configActions } from '@/core/config/actions';
import { appConfig } from '@/core/config/appConfig';
import { configSelectors } from '@/core/config/selectors';
import { isNetworkOnline } from '@/core/device/network';
import { platform } from '@/core/device/platform';
import { __store } from '@/core/store/createAppStore';
import { pathTo } from './paths';

/** Replies on a slow line take a while. After so many milliseconds without one, the line itself is asked. */
const PATIENCE = 10_000;
/** A phone that changes from one network to another is silent for a moment. */
const PAUSE = 3000;

let lastSign = 0;
let isSilent = false;
let isAsking = false;
/** What ends the requests that wait for a reply. */
const waiting = new Set<() => void>();

/** Any answer will do, and so does whatever else arrives meanwhile. */
async function hasData(): Promise<boolean> {
  const start = Date.now();
  const hasHeard = () => lastSign > start - PAUSE;
  if (hasHeard()) return true;
  const address = `${appConfig.QUOBB_API}/${pathTo('api/feature-flags')}`;
  const isAnswered = await fetch(address, { cache: 'no-store', signal: timeLimit(PATIENCE) }).then(
    () => true,
    () => false,
  );
  return isAnswered || hasHeard();
}

const tell = (online: boolean) => __store.dispatch(configActions.setOnline(online, !online));

async function findOut(): Promise<void> {
  if (isAsking) return;
  isAsking = true;
  while (isNetworkOnline() && !(await hasData())) {
    isSilent = true;
    // The device itself may have said otherwise meanwhile.
    if (configSelectors.isOnline(__store.getState())) tell(false);
    for (const giveUp of waiting) giveUp();
    await new Promise((done) => setTimeout(done, PAUSE));
  }
  const wasSilent = isSilent;
  isAsking = false;
  isSilent = false;
  // Screens load again at once.
  if (wasSilent && isNetworkOnline()) tell(true);
}

/**
 * Phones often show a signal where no data comes, and browsers then wait for minutes. Here the app soon goes on as it does
 * without a connection, with what is on the device, until something arrives again.
 */
export const lineWatch = {
  /** Something has arrived. */
  hear(): void {
    lastSign = Date.now();
  },

  /** Gives the reply, or fails as soon as it turns out that none can come. */
  async awaitReply(send: () => Promise<Response>): Promise<Response> {
    if (platform.isWeb()) return send();
    let giveUp = () => {};
    const silence = new Promise<never>((_, reject) => {
      // As browsers say it that have no connection.
      giveUp = () => reject(new TypeError('Failed to fetch: no data comes'));
    });
    const timer = isSilent ? setTimeout(giveUp, PAUSE) : setTimeout(findOut, PATIENCE);
    waiting.add(giveUp);
    const sent = send();
    sent.then(lineWatch.hear, () => undefined);
    try {
      return await Promise.race([sent, silence]);
    } catch (error) {
      // Not for a request that nobody wanted any more.
      if (error instanceof TypeError) setTimeout(findOut, PAUSE);
      throw error;
    } finally {
      clearTimeout(timer);
      waiting.delete(giveUp);
    }
  },
};
