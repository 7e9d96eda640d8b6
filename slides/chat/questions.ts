/*
 * Makes the message the one question, asked as text, with the replies as its answers.
 */
import { oneCorrectOf, type Question } from '../questions';
import type { SlideDataOf } from '../records';

export const chatQuestions = ({ message, answers }: SlideDataOf<'chat', string>): Question[] => [
  { question: { type: 'text', content: message?.content }, answers: oneCorrectOf(answers) },
];
