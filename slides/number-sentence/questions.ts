import type { Question } from '../questions';
import type { SlideDataOf } from '../records';

export const numberSentenceQuestions = ({ title, numbers }: SlideDataOf<'number-sentence', string>): Question[] => [
  {
    question: { type: 'text', category: title, content: title },
    answers: numbers?.map(({ number, correct }) => ({ type: 'number', content: number, correct: correct === true })),
  },
];
