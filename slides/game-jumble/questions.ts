/*
 * Turns each word of a letter jumble into a question with the picture as its content and the word
 * as correct answer.
 */
import { anyOther, type Question } from '../questions';
import type { SlideDataOf } from '../records';
import { listOf } from '../utilities';

export const gameJumbleQuestions = ({ title, words }: SlideDataOf<'game-jumble', string>): Question[] =>
  listOf(words).map(({ image, word }) => ({
    question: { type: 'image', category: title, content: image },
    answers: [{ type: 'text', content: word, correct: true }, anyOther],
  }));
