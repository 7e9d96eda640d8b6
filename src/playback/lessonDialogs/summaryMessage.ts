import type { SlideData } from '@slides/lesson';
import type { AttemptSlide, Lesson } from '@/courseware/lessons/state';

type SummaryData = SlideData & {
  titleType?: string;
  subtitle?: string;
  game?: unknown;
  answer?: { takeaway?: string; text?: string };
};

const findSlide = (id: string, lesson?: Lesson) =>
  lesson?.configuration.slides.find((candidate) => candidate.id === id);

/** Whether the learner was right, as a sentence. */
export function getVerdict({ id, correct }: AttemptSlide, lesson?: Lesson): string {
  const { templateName = '' } = findSlide(id, lesson) ?? {};
  return correct
    ? __l10n.t('lesson-summary.default.correct', { templateName })
    : __l10n.t('lesson-summary.default.incorrect', { templateName });
}

/** What a learner takes away from a slide. */
export function getSummaryInteractionMessage(interaction: AttemptSlide, lesson?: Lesson): string {
  const slide = findSlide(interaction.id, lesson);
  if (!slide) return '';
  const { title, titleType, subtitle, game, answer } = slide.data as SummaryData;
  // Every question has a timer's settings there; only a game has no answer to explain.
  if (game && !answer) return __l10n.t('lesson-summary.default.game', { title: title ?? '' });
  if (answer?.takeaway) return answer.takeaway;
  if (answer?.text) return answer.text;
  if (title && (!titleType || titleType === 'text')) return title;
  if (subtitle && titleType !== 'text') return subtitle;
  return getVerdict(interaction, lesson);
}
