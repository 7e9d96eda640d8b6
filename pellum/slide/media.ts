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

const mediaOf = (part: HTMLElement) => [...part.querySelectorAll<HTMLMediaElement>('audio, video')];

export const playingMedia = (part: HTMLElement) => mediaOf(part).filter(({ paused }) => !paused);

/** For a part that is no longer shown. What authors have embedded from elsewhere takes no commands: it begins anew. */
export function silence(part: HTMLElement): void {
  for (const media of mediaOf(part)) media.pause();
  for (const frame of part.querySelectorAll('iframe')) frame.replaceWith(frame.cloneNode());
}

/** Each browser tells in its own way whether a film has sound, and some only once it has been playing for a moment. */
interface SoundSigns {
  audioTracks?: { length: number };
  mozHasAudio?: boolean;
  webkitAudioDecodedByteCount?: number;
}

export function isHeard(media: HTMLMediaElement): boolean {
  if (media.paused || media.muted || !media.volume) return false;
  const { audioTracks, mozHasAudio, webkitAudioDecodedByteCount } = media as SoundSigns;
  return Boolean(audioTracks?.length ?? mozHasAudio ?? webkitAudioDecodedByteCount ?? true);
}
