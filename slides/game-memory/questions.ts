/*
 * Turns each pair of tiles into a question that has the left side as its content and the right
 * side as correct answer.
 */
import { anyOther, type Question } from '../questions';
import type { SlideDataOf } from '../records';
import { listOf } from '../utilities';

export const gameMemoryQuestions = ({ title, tiles }: SlideDataOf<'game-memory', string>): Question[] =>
  listOf(tiles).map(({ left, right }) => ({
    question: { type: 'image', category: title, content: left },
    answers: [{ type: 'image', content: right, correct: true }, anyOther],
  }));
