import type { Question } from '../questions';
import type { SlideDataOf } from '../records';

export const carouselQuestions = ({ title, answers }: SlideDataOf<'carousel', string>): Question[] => [
  {
    question: { type: 'text', content: title },
    answers: answers?.map(({ content, correct }) => ({ type: 'text', content, correct: correct === true })),
  },
];
