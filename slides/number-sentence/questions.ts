/*
 * Turns the data of one number sentence into a single text question, whose answers are the listed
 * numbers, right where `correct` is exactly true.
 */
import type { Question } from '../questions';
import type { SlideDataOf } from '../records';
import { listOf } from '../utilities';

export const numberSentenceQuestions = ({ title, numbers }: SlideDataOf<'number-sentence', string>): Question[] => [
  {
    question: { type: 'text', category: title, content: title },
    answers: listOf(numbers).map(({ number, correct }) => ({
      type: 'number',
      content: number,
      correct: correct === true,
    })),
  },
];
