/*
 * Makes the title the one question, of type text unless titleType says otherwise, with one correct
 * answer.
 */
import { oneCorrectOf, type Question } from '../questions';
import type { SlideDataOf } from '../records';

export const circleTheAnswerQuestions = ({
  title,
  titleType = 'text',
  answers,
}: SlideDataOf<'circle-the-answer', string>): Question[] => [
  { question: { type: titleType, content: title }, answers: oneCorrectOf(answers) },
];
