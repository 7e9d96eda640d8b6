/*
 * Turns each pair into a question: its image asks, its name is the right answer, and the names
 * beside other images are the wrong ones.
 */
import type { Question } from '../questions';
import type { SlideDataOf } from '../records';
import { listOf } from '../utilities';

export const dragToMatchQuestions = ({ title, list }: SlideDataOf<'drag-to-match', string>): Question[] =>
  listOf(list).map(({ image, name }, _, all) => ({
    question: { type: 'image', category: title, content: image },
    answers: [
      { type: 'text', content: name, correct: true },
      ...all
        .filter((other) => other.image !== image)
        .map((other) => ({ type: 'text', content: other.name, correct: false })),
    ],
  }));
