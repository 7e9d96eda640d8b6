import { patience } from '../framework/patience';
import './pictures.css';

const settled = 'picturesettled';

/**
 * Looks after a slide's pictures. One that is on its way keeps a place; one that fails, or takes too long, leaves a
 * placeholder there. What comes later still takes its place. The result looks for new ones.
 */
export function followPictures(slide: HTMLElement, gone: AbortSignal): () => void {
  const settle = (picture: EventTarget | null, isThere: boolean) => {
    if (!(picture instanceof HTMLImageElement)) return;
    picture.classList.remove('awaited');
    picture.classList.toggle('missing', !isThere);
    picture.dispatchEvent(new Event(settled, { bubbles: true }));
  };
  const options = { capture: true, signal: gone };
  slide.addEventListener('load', ({ target }) => settle(target, true), options);
  slide.addEventListener('error', ({ target }) => settle(target, false), options);

  return () => {
    for (const picture of slide.querySelectorAll('img:not([alt])')) picture.setAttribute('alt', '');
    const coming = [...slide.querySelectorAll<HTMLImageElement>('img:not(.awaited, .missing)')].filter(
      ({ complete }) => !complete,
    );
    for (const picture of coming) picture.classList.add('awaited');
    const giveUp = () => {
      for (const picture of coming) if (picture.matches('.awaited') && !gone.aborted) settle(picture, false);
    };
    if (coming.length) setTimeout(giveUp, patience);
  };
}

/** Calls back once every picture in the part has loaded or failed. The part may itself be a picture. */
export function whenSettled(part: HTMLElement, step: () => void): void {
  const isAwaited = () => part.matches('.awaited') || part.querySelector('.awaited') !== null;
  const look = () => {
    if (isAwaited()) return;
    part.removeEventListener(settled, look);
    step();
  };
  part.addEventListener(settled, look);
  look();
}

/** Calls back whenever a picture has come, or is given up. */
export const onSettled = (slide: HTMLElement, step: () => void, signal: AbortSignal) =>
  slide.addEventListener(settled, step, { signal });
