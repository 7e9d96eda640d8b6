import type { Question } from '../questions';
import type { SlideDataOf } from '../records';
import { listOf } from '../utilities';

/** One question for each word that is missing from the sentence; all others are wrong in its place. */
export const missingWordQuestions = ({ title = '', words }: SlideDataOf<'missing-word', string>): Question[] => {
  const offered = listOf(words);
  const answer = (content: string, correct: boolean) => ({ type: 'text', content, correct });
  return offered
    .filter((word) => title.includes(word))
    .map((word) => ({
      question: { type: 'text', category: title, content: word },
      answers: [answer(word, true), ...offered.filter((other) => other !== word).map((other) => answer(other, false))],
    }));
};
