import { oneCorrectOf, type Question } from '../questions';
import type { SlideDataOf } from '../records';
import { listOf } from '../utilities';

/** One question for each column. The slide's markup is made of them. */
export const matrixQuestions = <Text extends string>({
  title,
  columns,
}: SlideDataOf<'matrix', Text>): Question<Text>[] =>
  listOf(columns).map((column) => ({
    question: { type: 'text', category: title, content: column.title },
    answers: oneCorrectOf(column),
  }));
