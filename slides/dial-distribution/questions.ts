/*
 * Makes one question of the title, offering the incorrect values and then the correct one. An
 * incorrect value equal to the correct one counts as correct too.
 */
import type { Question } from '../questions';
import type { SlideDataOf } from '../records';
import { listOf } from '../utilities';

export const dialDistributionQuestions = ({
  title,
  dial = {},
}: SlideDataOf<'dial-distribution', string>): Question[] => [
  {
    question: { type: 'text', content: title },
    answers: [...listOf(dial.incorrect), dial.correct].map((content) => ({
      type: 'number',
      content,
      correct: content === dial.correct,
    })),
  },
];
