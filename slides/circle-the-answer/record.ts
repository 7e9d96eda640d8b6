import { answer, doneText, game } from '../fields';
import { slideType } from '../model';

export const circleTheAnswer = slideType({
  title: 'circle-the-answer',
  display: 'Circle the answer',
  category: 'Multiple Choice',
  description: 'Show answers in a list',
  features: { stars: true, social: true },
  model: {
    title: { types: ['text', 'image', 'video', 'audio'], default: '' },
    answers: {
      correct: { type: 'html', display: 'Correct Answer' },
      incorrect: { type: [{ type: 'html' }], min: 1, max: 3, display: 'Incorrect Answers' },
    },
    answer,
    game,
    prompt: { type: 'html', default: 'Circle the correct answer' },
    doneText,
  },
  examples: [
    {
      subtype: 'circle-the-answer',
      titleType: 'text',
      title: 'How warm may a fridge with fresh fish be at most?',
      answers: { correct: '2 °C', incorrect: ['7 °C', '12 °C'] },
    },
  ],
});
