import { anyOther, type Question } from '../questions';
import type { SlideDataOf } from '../records';
import { listOf } from '../utilities';

/** One question for each wrong word, in its sentence. */
export const strikeoutQuestions = ({ title = '', words }: SlideDataOf<'strikeout', string>): Question[] =>
  listOf(words).map(({ incorrect = '', replaces = '' }) => ({
    question: { type: 'text', category: title.replace(replaces, () => incorrect), content: incorrect },
    answers: [{ type: 'text', content: incorrect, correct: true }, anyOther],
  }));
