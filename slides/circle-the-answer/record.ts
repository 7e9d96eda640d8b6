/*
 * Declares the data of a slide with a question and a list of answers, one of which the learner
 * circles. The example is short, while full uses long German answers and as many of them as the
 * model takes.
 */
import { answer, doneText, game } from '../fields';
import { explanation } from '../fullTexts';
import { slideType } from '../model';

/**
 * One correct answer and one to three incorrect ones make two to four boxes; full has the most, 1
 * + 3 = 4. The title may also be a picture, a video or a sound, so titleType goes with it.
 */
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
  full: {
    title: 'Wen informieren Sie zuerst, wenn ein Feuerlöscher benutzt wurde und leer ist?',
    titleType: 'text',
    answers: {
      correct: 'Die Brandschutzbeauftragte der Filiale, damit sofort Ersatz kommt',
      incorrect: [
        'Den Hausmeister, sobald er am nächsten Morgen wieder im Haus ist',
        'Niemanden: Feuerlöscher werden ohnehin alle zwei Jahre ausgetauscht',
        'Die Feuerwehr',
      ],
    },
    answer: { text: explanation },
  },
});
