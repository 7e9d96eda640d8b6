import { anyOther, type Question } from '../questions';
import type { SlideDataOf } from '../records';
import { listOf } from '../utilities';

/** The right order counts as one answer. */
export const orderQuestions = ({ title, list }: SlideDataOf<'reorder' | 'tap-in-order', string>): Question[] => [
  {
    question: { type: 'text', content: title },
    answers: [{ type: 'sequence', content: listOf(list).join(' | '), correct: true }, anyOther],
  },
];
