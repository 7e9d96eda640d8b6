import type { PlayerLessonConfiguration, Slide } from '@slides/lesson';
import type { PlayerEvents } from '@slides/messages';
import { playerBus, publish } from '../host';
import { dataNormalizers } from './dataNormalizers';

const hostContext = () =>
  new Promise<void>((resolve) => {
    if (globalThis.__) resolve();
    else playerBus.on('player-context', () => resolve());
  });

/** In a quiz, the card that closes it does not count. */
const isLastSlide = (slides: Slide[], index: number, isQuiz?: boolean) =>
  index === slides.length - 1 || Boolean(isQuiz && slides[index + 1]?.type === 'exit');

/** The lesson being played: the one given, or else the one that the host hands over. */
export class LessonModel {
  constructor(private configuration?: PlayerLessonConfiguration) {}

  async load(): Promise<void> {
    if (this.configuration) return;
    await hostContext();
    this.configuration = globalThis.__?.slidedeck.config;
  }

  getSlides(): PlayerLessonConfiguration {
    const { slides = [], config = {}, ...lesson } = this.configuration ?? {};
    const normalized = slides.map((slide, index) => ({
      ...slide,
      data: dataNormalizers.one(slide.data ?? {}, slide.type),
      metadata: dataNormalizers.oneMD(slide.metadata),
      isLastSlide: isLastSlide(slides, index, config.isQuiz),
    }));
    return { ...lesson, config, slides: normalized };
  }

  processInteraction(interaction: PlayerEvents['interaction']): void {
    publish('interaction', dataNormalizers.stored(interaction));
  }
}
