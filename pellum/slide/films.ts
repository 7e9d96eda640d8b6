import { escaped, markup } from '@slides/markup/markup';
import { onMissing } from '../framework/patience';
import { i18n } from '../phrases/PlayerI18n';

interface FilmOptions {
  /** The slide waits for its films. Elsewhere only one that the learner plays can be missed. */
  areAwaited: boolean;
  /** Called whenever it may have changed. */
  show: (film: HTMLVideoElement, isThere: boolean) => void;
  gone: AbortSignal;
}

/** Browsers that don't know how a film was recorded play its sound alone. */
const hasPicture = ({ readyState, HAVE_CURRENT_DATA, videoWidth }: HTMLVideoElement) =>
  readyState < HAVE_CURRENT_DATA || videoWidth > 0;

/** One that has only stalled goes on as soon as it can. */
export function stopSoundAlone(film: HTMLVideoElement): void {
  if (!hasPicture(film)) film.pause();
}

/** Says of a slide's films which of them can be played. What comes late has come all the same. The result looks for new ones. */
export function followFilms(slide: HTMLElement, { areAwaited, show, gone }: FilmOptions): () => void {
  const options = { capture: true, signal: gone };
  // Browsers that wait for a touch load no more than they need for the first picture, or nothing: they only "suspend".
  for (const type of ['loadeddata', 'suspend', 'playing', 'resize']) {
    const look = ({ target }: Event) => target instanceof HTMLVideoElement && show(target, hasPicture(target));
    slide.addEventListener(type, look, options);
  }
  // Where the address stands in a source, the error does too.
  const fail = ({ target }: Event) => {
    const film = (target as Element).closest('video');
    if (film) show(film, false);
  };
  slide.addEventListener('error', fail, options);

  const followed = new WeakSet<HTMLVideoElement>();
  return () => {
    for (const film of slide.querySelectorAll('video')) {
      if (followed.has(film)) continue;
      followed.add(film);
      onMissing(film, () => (areAwaited || !film.paused) && show(film, false), gone);
    }
  };
}

/** Words in place of a film that can't be played. */
export function replaceMissing(film: HTMLVideoElement, isThere: boolean): void {
  const frame = film.closest('media-controller') ?? film;
  const words = frame.nextElementSibling?.matches('.film-missing') ? frame.nextElementSibling : undefined;
  film.classList.toggle('missing', !isThere);
  stopSoundAlone(film);
  if (isThere) words?.remove();
  else if (!words)
    frame.insertAdjacentHTML('afterend', markup`<p class="film-missing">${escaped(i18n('video.not-available'))}</p>`);
}
