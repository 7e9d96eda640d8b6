/*
 * Turns a carousel's data into the one question it asks, its title, with an answer for each item;
 * an absent `correct` becomes false.
 */
import type { Question } from '../questions';
import type { SlideDataOf } from '../records';
import { listOf } from '../utilities';

export const carouselQuestions = ({ title, answers }: SlideDataOf<'carousel', string>): Question[] => [
  {
    question: { type: 'text', content: title },
    answers: listOf(answers).map(({ content, correct }) => ({ type: 'text', content, correct: correct === true })),
  },
];
