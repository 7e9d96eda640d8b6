/*
 * Describes the carousel slide type: what authors can set, with limits and defaults, an example
 * for the catalogue and a `full` set of longer texts. The `answer`, `game` and `doneText` fields
 * are defined elsewhere and only referred to here.
 */
import { answer, doneText, game } from '../fields';
import { explanation } from '../fullTexts';
import { slideType } from '../model';

/**
 * The outer `title` identifies the type, as in `SlideDataOf<'carousel'>`; the one in `model` is
 * the question an author writes. An answer is correct only if it says so: the last three in `full`
 * leave `correct` out and are wrong answers. `randomize` is off by default, and the view then
 * keeps the author's order.
 */
export const carousel = slideType({
  title: 'carousel',
  display: 'Carousel',
  category: 'Multiple Choice',
  description: 'Show answers in a carousel',
  features: { stars: true, social: true },
  model: {
    title: { type: 'html', default: 'Ask a question' },
    answers: { type: [{ content: { type: 'html' }, correct: { type: 'boolean' } }], min: 2, max: 8 },
    randomize: {
      type: 'boolean',
      default: false,
      help: 'Shuffle the order of carousel items from left to right.\n',
    },
    answer,
    game,
    prompt: { type: 'html', default: 'Swipe to select an answer' },
    doneText,
  },
  examples: [
    {
      subtype: 'true-or-false',
      title: 'A customer returns a mug without a receipt. What do you do?',
      answers: [
        { content: 'Refuse the return', correct: false },
        { content: 'Look up the purchase<br>by card or phone number', correct: true },
        { content: 'Pay out the price in cash', correct: false },
      ],
    },
  ],
  full: {
    title: 'Welche Unterlagen gehören zur Gefährdungsbeurteilung eines Arbeitsplatzes mit Gefahrstoffen?',
    answers: [
      { content: 'Die Sicherheitsdatenblätter aller Reinigungsmittel, die im Lager stehen', correct: true },
      { content: 'Betriebskostenabrechnung' },
      { content: 'Die Urlaubsplanung der Kolleginnen und Kollegen, die dort arbeiten, für die nächsten zwölf Monate' },
      { content: '10.500' },
    ],
    answer: { text: explanation },
  },
});
