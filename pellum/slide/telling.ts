import { recordings } from '../sound/sound';
import type { SlideView } from './SlideView';

interface Told extends Pick<SlideView, 'element' | 'gone' | 'options'> {
  events: { emit(name: 'tell'): void };
}

/**
 * Tells something about a part of a slide, until it is another part's turn or the slide is left. While the slide's own
 * narration has to be heard, it stays silent.
 */
export function createTeller({ element, gone, options, events }: Told): (path?: string) => void {
  let told: string | undefined;
  const tell = (path?: string) => {
    if (told) recordings.stop(told);
    told = options.withoutNarration || element.matches('.state-narration') ? undefined : path;
    if (!told) return;
    events.emit('tell');
    recordings.play(told);
  };
  gone.addEventListener('abort', () => tell());
  return tell;
}
