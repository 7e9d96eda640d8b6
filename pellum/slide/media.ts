export function pauseMedia(part: HTMLElement): void {
  for (const media of part.querySelectorAll<HTMLMediaElement>('audio, video')) media.pause();
}
