import { withDefaults } from './defaults';
import type { PlayerLessonConfiguration, Slide, SlideData } from './lesson';
import type { SlideTemplate } from './model';
import { slideRecords } from './records';

const records: readonly SlideTemplate[] = slideRecords;

/** As an author would save it. A pool has slides of its own, which are whole too. */
function dataOf({ model }: SlideTemplate, example: SlideData): SlideData {
  const data = withDefaults(model, { ...example });
  const { content } = data;
  if (!Array.isArray(content)) return data;
  const whole = (slide: Slide): Slide => {
    const record = records.find(({ title }) => title === slide.type);
    return record ? { ...slide, data: dataOf(record, slide.data) } : slide;
  };
  return { ...data, content: content.map(whole) };
}

function sampleSlides(record: SlideTemplate): Omit<Slide, 'id'>[] {
  const { title: type, examples, full } = record;
  const slide = (name: string, data: SlideData) => ({ name, type, data: dataOf(record, data) });
  return [
    ...(examples?.map((example, i) => slide(`${type}-${i}`, example as SlideData)) ?? [slide(type, {})]),
    slide(`${type}-full`, full as SlideData),
  ];
}

/** Lessons end with their exit card. */
const isExit = ({ title }: SlideTemplate) => title === 'exit';

/** One lesson that shows every slide type in all its variants, and as full as it gets. */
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
