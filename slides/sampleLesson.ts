import { withDefaults } from './defaults';
import type { PlayerLessonConfiguration, Slide } from './lesson';
import type { SlideTemplate } from './model';
import { slideRecords } from './records';

const sampleSlides = ({ title: type, model, examples }: SlideTemplate): Omit<Slide, 'id'>[] =>
  examples
    ? examples.map((example, i) => ({ name: `${type}-${i}`, type, data: withDefaults(model, { ...example }) }))
    : [{ name: type, type, data: withDefaults(model) }];

/** Lessons end with their exit card. */
const isExit = ({ title }: SlideTemplate) => title === 'exit';
const records: readonly SlideTemplate[] = slideRecords;

/** One lesson that shows every slide type in all its variants. */
export const sampleLesson = {
  title: 'Every slide type',
  config: {
    colors: { background: '#1f232f', text: 'white' },
    pageNumbers: true,
    locked: true,
    hasAnswerFeedback: true,
  },
  debug: true,
  slides: [...records.filter((record) => !isExit(record)), ...records.filter(isExit)].flatMap(sampleSlides),
} satisfies Omit<PlayerLessonConfiguration, 'slides'> & { slides: Omit<Slide, 'id'>[] };
