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

export function pauseMedia(part: HTMLElement): void {
  for (const media of part.querySelectorAll<HTMLMediaElement>('audio, video')) media.pause();
}
