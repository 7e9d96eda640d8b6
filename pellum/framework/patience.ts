import { Timer } from './Timer';

/** Nobody waits longer than this, in milliseconds, for something that a slide needs and that doesn't come. */
export const patience = 8000;

/**
 * Calls back when a video or sound should load and no more data arrives. One that still receives data is only slow.
 * Browsers that load nothing before the first touch fire "suspend", which stops the clock.
 */
export function onMissing(media: HTMLMediaElement, step: () => void, signal: AbortSignal): void {
  const timer = new Timer(signal);
  let isWanted = false;
  const listen = (types: string[], change: () => void) => {
    for (const type of types) media.addEventListener(type, change, { signal });
  };
  const want = () => {
    isWanted = true;
    timer.set(patience, step);
  };
  listen(['loadstart', 'play', 'waiting'], want);
  listen(['progress'], () => isWanted && want());
  listen(['loadeddata', 'playing', 'pause', 'suspend', 'ended', 'error'], () => {
    isWanted = false;
    timer.cancel();
  });
}
