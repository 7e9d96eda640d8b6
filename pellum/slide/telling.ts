import { recordings } from '../sound/sound';

/** Tells something about a part of a slide, until it is another part's turn or the slide is left. */
export function createTeller(gone: AbortSignal): (path?: string) => void {
  let told: string | undefined;
  const tell = (path?: string) => {
    if (told) recordings.stop(told);
    told = path;
    if (path) recordings.play(path);
  };
  gone.addEventListener('abort', () => tell());
  return tell;
}
