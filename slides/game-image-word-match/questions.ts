/*
 * Turns each image into one question that shows the image and has its title as the right answer,
 * with anyOther standing for all wrong words.
 */
import { anyOther, type Question } from '../questions';
import type { SlideDataOf } from '../records';
import { listOf } from '../utilities';

export const gameImageWordMatchQuestions = ({
  title: category,
  images,
}: SlideDataOf<'game-image-word-match', string>): Question[] =>
  listOf(images).map(({ image, title }) => ({
    question: { type: 'image', category, content: image },
    answers: [{ type: 'text', content: title, correct: true }, anyOther],
  }));
