import type { Question } from '../questions';
import type { SlideDataOf } from '../records';

export const multipleChoiceGameQuestions = ({
  title,
  titleType = 'text',
  answers,
}: SlideDataOf<'multiple-choice-game', string>): Question[] => [
  {
    question: { type: titleType, content: title },
    // Stored lessons may hold null where an answer was removed.
    answers: answers?.filter(Boolean).map(({ content, correct = false }) => ({ type: 'text', content, correct })),
  },
];
