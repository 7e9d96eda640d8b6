/*
 * Declares the matrix slide as data: the fields that an author fills in, with their types,
 * defaults and limits, then a sample slide and a longer German one under `full`. `matrixQuestions`
 * reads the columns in this form, taking a column's `title` as the content of a question and the
 * column itself as the source of its answers.
 */
import { answer, doneText, game } from '../fields';
import { explanation } from '../fullTexts';
import { slideType } from '../model';

/**
 * A slide has two or three columns with two or three choices each, one correct and one or two
 * incorrect, so at most 3 × 3 = 9 choices. The template allows for just two widths, one for more
 * than two columns and one for the rest, so a higher `max` touches the layout too. In the sample,
 * each of the three names is correct in one column and incorrect in the other two: a choice can be
 * judged only together with its column.
 */
export const matrix = slideType({
  title: 'matrix',
  display: 'Multi-question',
  category: 'Multiple Choice',
  description: 'Show multiple questions at once',
  features: { stars: true, social: true },
  model: {
    title: { type: 'html', default: '' },
    columns: {
      type: [
        {
          title: { type: 'html', default: '', display: 'Column Title' },
          correct: { type: 'html', default: '', display: 'Correct Answer' },
          incorrect: { type: [{ type: 'html' }], min: 1, max: 2, display: 'Incorrect Answers' },
        },
      ],
      min: 2,
      max: 3,
    },
    answer,
    game,
    prompt: { type: 'html', default: 'Select each correct answer' },
    doneText,
  },
  examples: [
    {
      subtype: 'matrix',
      title: 'Who played these film characters?',
      columns: [
        {
          title: 'Dorothy in “The Wizard of Oz”',
          correct: 'Judy Garland',
          incorrect: ['Julie Andrews', 'Audrey Hepburn'],
        },
        { title: 'Mary Poppins', correct: 'Julie Andrews', incorrect: ['Judy Garland', 'Audrey Hepburn'] },
        { title: 'Eliza in “My Fair Lady”', correct: 'Audrey Hepburn', incorrect: ['Julie Andrews', 'Judy Garland'] },
      ],
      answer: {
        text: 'Julie Andrews sang Eliza on stage, but the film went to Audrey Hepburn.',
        takeaway: 'A face we know helps us to remember a name.',
      },
    },
  ],
  full: {
    title: 'Wer ist wofür verantwortlich, wenn in der Filiale etwas passiert?',
    columns: [
      {
        title: 'Feuerlöscher prüfen lassen',
        correct: 'Brandschutzbeauftragte',
        incorrect: ['Auszubildende im ersten Lehrjahr', 'Hausmeisterei'],
      },
      {
        title: 'Verbandkasten auffüllen',
        correct: 'Ersthelferinnen und Ersthelfer',
        incorrect: ['Unternehmenskommunikation', 'Filialleitung'],
      },
      {
        title: 'Gefährdungsbeurteilung schreiben',
        correct: 'Filialleitung',
        incorrect: ['Versicherungsgesellschaft', 'Brandschutzbeauftragte'],
      },
    ],
    answer: { text: explanation },
  },
});
