import { type Question, singleValue } from '../questions';
import type { SlideDataOf } from '../records';

type ValueSlide = 'dial' | 'number-picker' | 'pie-chart' | 'slider';

/** What is asked where the answer is one number. */
export const valueQuestions = ({ title, answer }: SlideDataOf<ValueSlide, string>): Question[] => [
  { question: { type: 'text', content: title }, answers: singleValue(answer?.value) },
];
