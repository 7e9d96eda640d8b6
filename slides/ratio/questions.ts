/*
 * Lists one question per bar, with the slide's title as category and the bar's value as its right
 * answer.
 */
import { type Question, singleValue } from '../questions';
import type { SlideDataOf } from '../records';
import { listOf } from '../utilities';

export const ratioQuestions = ({ title, ratio }: SlideDataOf<'ratio', string>): Question[] =>
  listOf(ratio?.bars).map((bar) => ({
    question: { type: 'text', category: title, content: bar.title },
    answers: singleValue(bar.value),
  }));
