/*
 * Makes one text question of the title, answered by the fixed text "Correct sentence" or by
 * `anyOther`.
 */
import { anyOther, type Question } from '../questions';
import type { SlideDataOf } from '../records';

export const constructSentenceQuestions = ({ title }: SlideDataOf<'construct-sentence', string>): Question[] => [
  {
    question: { type: 'text', content: title },
    answers: [{ type: 'text', content: 'Correct sentence', correct: true }, anyOther],
  },
];
