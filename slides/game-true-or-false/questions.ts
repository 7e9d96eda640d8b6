/*
 * Turns each statement into a question with two answers, the correct one first. A statement
 * without a value for `true` counts as false.
 */
import type { Question } from '../questions';
import type { SlideDataOf } from '../records';
import { listOf } from '../utilities';

export const gameTrueOrFalseQuestions = ({ statements }: SlideDataOf<'game-true-or-false', string>): Question[] =>
  listOf(statements).map(({ text, true: isTrue = false }) => ({
    question: { type: 'text', content: text },
    answers: [
      { type: 'text', content: isTrue, correct: true },
      { type: 'text', content: !isTrue, correct: false },
    ],
  }));
