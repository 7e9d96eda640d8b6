/*
 * Declares the missing-word slide as data: a sentence, the words offered for it, and a sample and
 * a longer German slide.
 */
import { answer, doneText, game } from '../fields';
import { explanation } from '../fullTexts';
import { slideType } from '../model';

/**
 * No field marks a word as right. `missingWordQuestions` looks each one up in the title, with
 * capitals counting, so an edit to the sentence can change the answers. In the sample, "legs" and
 * "back" occur and become two questions, each with three wrong answers; "arms" and "neck" only
 * distract.
 */
export const missingWord = slideType({
  title: 'missing-word',
  display: 'Missing words',
  category: 'Concepts',
  description: 'Fill the missing words',
  features: { stars: true, social: true },
  links: { academy: '/academy/slides/missing-word' },
  model: {
    title: { type: 'html', default: 'Select the missing words in this sentence' },
    words: { type: [{ type: 'html' }], min: 1, max: 6 },
    answer,
    game,
    prompt: { type: 'html', default: 'Drag in the missing words' },
    doneText,
  },
  examples: [
    {
      subtype: 'missing-word',
      title: 'Lift with your legs, and keep your back straight.',
      words: ['legs', 'back', 'arms', 'neck'],
      answer: { text: 'Your legs are the strongest part of you. Let them do the work.' },
    },
  ],
  full: {
    title:
      'Die Sicherheitsbeauftragte prüft alle Feuerlöscher, die Filialleitung unterschreibt die Gefährdungsbeurteilung, und alle lesen die Betriebsanweisung.',
    words: [
      ...['Sicherheitsbeauftragte', 'Feuerlöscher', 'Gefährdungsbeurteilung', 'Betriebsanweisung'],
      ...['Kaffeemaschinen', 'Urlaubsplanung'],
    ],
    answer: { text: explanation },
  },
});
