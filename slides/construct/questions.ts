import { anyOther, type Question } from '../questions';
import type { SlideDataOf } from '../records';
import { listOf } from '../utilities';

/** One question for each word that stands in the sentence as it is written in the list. */
export const constructQuestions = ({ title = '', words }: SlideDataOf<'construct', string>): Question[] => {
  const wordsOfTitle = (title.match(/\b\S+\b/g) ?? []).map((word) => word.replace(/[^A-Za-z0-9]/g, ''));
  return listOf(words)
    .filter((word) => word && wordsOfTitle.includes(word))
    .map((word) => ({
      question: { type: 'text', category: title, content: word },
      answers: [{ type: 'text', content: word, correct: true }, anyOther],
    }));
};
