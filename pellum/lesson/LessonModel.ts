import type { PlayerLessonConfiguration } from '@slides/lesson';
import type { PlayerEvents } from '@slides/messages';
import { SlideProcessor } from '../engines/SlideProcessor';
import { playerBus } from '../host';

const hostContext = () =>
  new Promise<void>((resolve) => {
    if (globalThis.__) resolve();
    else playerBus.on('player-context', () => resolve());
  });

/** The lesson being played: the one given, or else the one that the host hands over. */
export class LessonModel {
  private processor?: SlideProcessor;

  constructor(private configuration?: PlayerLessonConfiguration) {}

  async load(): Promise<void> {
    if (this.configuration) return;
    await hostContext();
    this.configuration = globalThis.__?.slidedeck.config;
  }

  private get slideProcessor(): SlideProcessor {
    this.processor ??= new SlideProcessor(this.configuration ?? { slides: [], config: {} });
    return this.processor;
  }

  getSlides(): PlayerLessonConfiguration {
    return this.slideProcessor.slides();
  }

  processInteraction(interaction: PlayerEvents['interaction']): void {
    this.slideProcessor.processInteraction(interaction);
  }

  /** Tells the host what it can't know of the slides before one is done. */
  trackOpening(): void {
    this.slideProcessor.trackOpening();
  }

  /** What a slide wants to know the next time. */
  remember(slideId: string, state: unknown): void {
    this.slideProcessor.remember(slideId, state);
  }
}
