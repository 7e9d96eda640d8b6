/*
 * Turns the slide's data into one question whose answers are its categories; a category without a
 * correct mark is passed on as correct: false.
 */
import type { Question } from '../questions';
import type { SlideDataOf } from '../records';
import { listOf } from '../utilities';

export const categoriseQuestions = ({
  title,
  titleType = 'text',
  categories,
}: SlideDataOf<'categorise', string>): Question[] => [
  {
    question: { type: titleType, content: title },
    answers: listOf(categories).map(({ text, correct = false }) => ({ type: 'text', content: text, correct })),
  },
];
