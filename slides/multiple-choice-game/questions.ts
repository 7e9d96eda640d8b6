/*
 * Turns the slide's plain-text data into a single question, in which an answer counts as wrong
 * unless it is marked correct.
 */
import type { Question } from '../questions';
import type { SlideDataOf } from '../records';
import { listOf } from '../utilities';

export const multipleChoiceGameQuestions = ({
  title,
  titleType = 'text',
  answers,
}: SlideDataOf<'multiple-choice-game', string>): Question[] => [
  {
    question: { type: titleType, content: title },
    answers: listOf(answers).map(({ content, correct = false }) => ({ type: 'text', content, correct })),
  },
];
