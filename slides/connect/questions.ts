/*
 * Makes a question of each pair: three pairs with different left sides give three questions, each
 * with one right and two wrong answers.
 */
import type { Question } from '../questions';
import type { SlideDataOf } from '../records';
import { generateGuid, listOf } from '../utilities';

export const connectQuestions = ({ title, pairs }: SlideDataOf<'connect', string>): Question[] =>
  listOf(pairs).map((pair, _i, all) => {
    const answer = ({ right, rightType = 'text' }: typeof pair, correct: boolean) => ({
      type: rightType,
      content: right,
      correct,
      id: generateGuid(),
    });
    // Pairs with the same left side are dropped, since their right sides would otherwise count as
    // wrong.
    const others = all.filter(({ left }) => left !== pair.left).map((other) => answer(other, false));
    return {
      question: { type: pair.leftType ?? 'text', category: title, content: pair.left, id: generateGuid() },
      answers: [answer(pair, true), ...others],
    };
  });
