/*
 * Turns statements into questions with two answers, true and false, of which the one that fits the
 * statement is correct. A statement with no mark counts as false.
 */
import type { Question } from '../questions';
import type { SlideDataOf } from '../records';
import { generateGuid, listOf } from '../utilities';

/** Whether a statement is true. */
export const statementQuestion = <Text>(
  category: Text | undefined,
  { text, true: isTrue = false }: { text?: Text; true?: boolean },
): Question<Text> => ({
  question: { type: 'text', category, content: text, id: generateGuid() },
  answers: [true, false].map((content) => ({
    type: 'text',
    content,
    correct: content === Boolean(isTrue),
    id: generateGuid(),
  })),
});

/**
 * Flattens categories, questions and their mixes into one list, skipping statements without text.
 * Each keeps the title of its category. Three categories of five questions with three statements
 * make 45 entries.
 */
export const gameJeopardyQuestions = ({ categories }: SlideDataOf<'game-jeopardy', string>): Question[] =>
  listOf(categories).flatMap(({ title, questions }) =>
    listOf(questions)
      .flatMap(({ mix }) => listOf(mix))
      .filter(({ text }) => text)
      .map((statement) => statementQuestion(title, statement)),
  );
