import { recordings } from '../sound/sound';
import type { SlideView } from './SlideView';

interface Told extends Pick<SlideView, 'element' | 'gone' | 'options' | 'voice'> {
  events: { emit(name: 'sound-refused', refused: { tell: () => void }): void };
}

/**
 * Tells something about a part of a slide, until it is another part's turn or the slide is left. While the slide's own
 * narration has to be heard, it stays silent.
 */
export function createTeller({ element, gone, options, voice, events }: Told): (path?: string) => void {
  let told: string | undefined;
  const stop = () => {
    if (told) recordings.stop(told);
    told = undefined;
  };
  const tell = (path?: string) => {
    stop();
    voice.fallSilent(tell);
    if (!path || options.withoutNarration || element.matches('.state-narration')) return;
    told = path;
    voice.speak(tell, stop);
    recordings.play(path, {
      onComplete: () => voice.fallSilent(tell),
      onError: ({ name }) => {
        voice.fallSilent(tell);
        const again = () => told === path && tell(path);
        if (name === 'NotAllowedError') events.emit('sound-refused', { tell: again });
      },
    });
  };
  gone.addEventListener('abort', () => tell());
  return tell;
}
