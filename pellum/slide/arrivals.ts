import { patience } from '../framework/patience';

const isOnItsWay = (media: HTMLMediaElement) => {
  const { networkState, readyState, paused, NETWORK_LOADING, HAVE_CURRENT_DATA, HAVE_FUTURE_DATA } = media;
  // Browsers that wait for a touch load nothing before, and have nothing on its way.
  return networkState === NETWORK_LOADING && readyState < (paused ? HAVE_CURRENT_DATA : HAVE_FUTURE_DATA);
};

/** Whether pictures, films or sounds of the part have neither come nor failed. A film that has run dry is on its way again. */
export const isArriving = (part: HTMLElement): boolean =>
  [...part.querySelectorAll('img')].some(({ complete }) => !complete) ||
  [...part.querySelectorAll<HTMLMediaElement>('audio, video')].some(isOnItsWay);

const interval = 100;

/** Calls back once everything has arrived, or nobody can be expected to wait any longer. */
export function whenArrived(part: HTMLElement, step: () => void, signal: AbortSignal): void {
  const latest = performance.now() + patience;
  const look = () => {
    if (signal.aborted) return;
    if (isArriving(part) && performance.now() < latest) setTimeout(look, interval);
    else step();
  };
  look();
}
