export function pauseMedia(part: HTMLElement): void {
  for (const media of part.querySelectorAll<HTMLMediaElement>('audio, video')) media.pause();
}

/** Calls back once the picture is there, or won't come. */
export function whenLoaded(picture: HTMLImageElement, step: () => void): void {
  if (picture.complete) step();
  else picture.onload = picture.onerror = step;
}
