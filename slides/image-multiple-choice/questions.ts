/*
 * Turns the slide into a list with one question whose answers are pictures; an answer without a
 * flag counts as wrong.
 */
import type { Question } from '../questions';
import type { SlideDataOf } from '../records';
import { listOf } from '../utilities';

export const imageMultipleChoiceQuestions = ({
  title,
  titleType = 'text',
  answers,
}: SlideDataOf<'image-multiple-choice', string>): Question[] => [
  {
    question: { type: titleType, content: title },
    answers: listOf(answers).map(({ image, correct = false }) => ({ type: 'image', content: image, correct })),
  },
];
