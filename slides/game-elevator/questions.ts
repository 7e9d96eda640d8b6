/*
 * Turns each image of the game into one question, with its title as the content, the correct
 * statements as right answers and the incorrect ones as wrong answers.
 */
import { anyOther, type Question } from '../questions';
import type { SlideDataOf } from '../records';
import { listOf } from '../utilities';

export const gameElevatorQuestions = ({ title: category, images }: SlideDataOf<'game-elevator', string>): Question[] =>
  listOf(images).map(({ title, correct, incorrect }) => {
    const answers = (texts: string[] | undefined, isRight: boolean) =>
      listOf(texts).map((content) => ({ type: 'text', content, correct: isRight }));
    // An image with no incorrect statements gets the single answer anyOther in their place, so
    // wrong choices still have an entry.
    const wrong = answers(incorrect, false);
    return {
      question: { type: 'image', category, content: title },
      answers: [...answers(correct, true), ...(wrong.length ? wrong : [anyOther])],
    };
  });
