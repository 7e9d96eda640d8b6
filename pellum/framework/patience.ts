import { Timer } from './Timer';

/** Nobody waits longer than this, in milliseconds, for something that a slide needs and that doesn't come. */
export const patience = 8000;

/**
 * Calls back when a video or a sound is wanted and nothing of it arrives any more. As long as it receives data, it is
 * only slow; and browsers that wait for a touch before they load anything say so.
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
