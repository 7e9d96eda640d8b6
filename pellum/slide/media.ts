/**
 * Videos that come into view get the player's own controls. Their code comes with the first of them; until then, or
 * without it, the browser's serve.
 */
export function controlVideos(slide: HTMLElement, gone: AbortSignal): () => void {
  const observer = new IntersectionObserver((entries) => {
    const seen = entries.filter(({ isIntersecting }) => isIntersecting).map(({ target }) => target as HTMLVideoElement);
    for (const video of seen) observer.unobserve(video);
    if (!seen.length) return;
    // What lies closed over the tiles counts as seen. It is looked at again as it opens.
    const open = seen.filter((video) => !video.closest('.tile-detail[inert]'));
    import('./videoControls')
      .then(({ addControls }) => addControls(open))
      .catch((error) => console.warn('The controls of videos could not be loaded', error));
  });
  gone.addEventListener('abort', () => observer.disconnect());
  return () => {
    for (const video of slide.querySelectorAll('video[controls]')) observer.observe(video);
  };
}

/** What plays on a slide. Players of other services, in their frames, take part like the lesson's own films. */
export type Film = Pick<HTMLMediaElement, 'paused' | 'muted' | 'volume' | 'seeking' | 'currentTime' | 'play' | 'pause'>;

/** The players that have answered, by their frames. */
export const embeddedFilms = new WeakMap<Element, Film>();

export const filmIn = (element: Element): Film => embeddedFilms.get(element) ?? (element as HTMLMediaElement);

const services = /^https:\/\/(?:www\.youtube(?:-nocookie)?\.com\/embed|player\.vimeo\.com\/video)\//;

/** Speaks with the players of other services, in their own languages, whose code comes with the first of them. */
export function followEmbedded(slide: HTMLElement, gone: AbortSignal): () => void {
  const followed = new WeakSet<Element>();
  return () => {
    for (const frame of slide.querySelectorAll('iframe')) {
      if (followed.has(frame) || !services.test(frame.src)) continue;
      followed.add(frame);
      import('./EmbeddedFilm')
        .then(({ speakWith }) => speakWith(frame, gone))
        .catch((error) => console.warn('An embedded video takes no commands', error));
    }
  };
}

const filmsIn = (part: HTMLElement) =>
  [...part.querySelectorAll('audio, video, iframe')].map(filmIn).filter(({ pause }) => pause);

export const playingFilms = (part: HTMLElement) => filmsIn(part).filter(({ paused }) => !paused);

/** For a part that is no longer shown. What is embedded and takes no commands begins anew. */
export function silence(part: HTMLElement): void {
  for (const film of filmsIn(part)) film.pause();
  for (const frame of part.querySelectorAll('iframe'))
    if (!embeddedFilms.has(frame)) frame.replaceWith(frame.cloneNode());
}

/** Each browser tells in its own way whether a film has sound, and some only once it has been playing for a moment. */
interface SoundSigns {
  audioTracks?: { length: number };
  mozHasAudio?: boolean;
  webkitAudioDecodedByteCount?: number;
}

export function isHeard(film: Film): boolean {
  if (film.paused || film.muted || !film.volume) return false;
  const { audioTracks, mozHasAudio, webkitAudioDecodedByteCount } = film as SoundSigns;
  return Boolean(audioTracks?.length ?? mozHasAudio ?? webkitAudioDecodedByteCount ?? true);
}
