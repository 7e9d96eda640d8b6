/*
 * Describes a slide on which learners set the length of one to four bars. `total` is the top of
 * each bar's scale and `increment` its step. Several bars are tied, so that they add up to
 * `total`, unless `independent` is set; a single bar moves freely in either case.
 */
import { answer, doneText, game } from '../fields';
import { explanation } from '../fullTexts';
import { slideType } from '../model';

/**
 * The soaps' values add up to 14 with a `total` of 9, which works because they are independent.
 * The prefix '$5.' and the suffix '0' around 7 make a price of $5.70. Tied bars should add up, as
 * 20 and 10 do to 30, or the view scales them as parts of the total. In `full`, the values make up
 * 50000 and are multiples of 2500, so they can be set exactly.
 */
export const ratio = slideType({
  title: 'ratio',
  display: 'Ratio',
  category: 'Numbers',
  description: 'Select one or more values',
  features: { stars: true, social: true },
  model: {
    title: { type: 'html', default: 'Choose the correct ratios' },
    ratio: {
      bars: { type: [{ title: { type: 'html' }, value: { type: 'number', default: 0 } }], min: 1, max: 4 },
      total: { type: 'number', default: 100, display: 'Total Value of All Bars' },
      prefix: { type: 'html', default: '' },
      suffix: { type: 'html', default: '%' },
      increment: { type: 'number', default: 1 },
      independent: {
        type: 'boolean',
        default: false,
        display: 'Allow bars to move freely and total any number',
      },
    },
    answer,
    game,
    prompt: { type: 'html', default: 'Drag to set the correct value' },
    doneText,
  },
  examples: [
    {
      subtype: 'multiple-independent',
      hidden: true,
      title: 'What do our three soaps cost?',
      ratio: {
        bars: [
          { title: 'Rain', value: 7 },
          { title: 'Hay', value: 2 },
          { title: 'Smoke', value: 5 },
        ],
        total: 9,
        prefix: '$5.',
        suffix: '0',
        independent: true,
      },
    },
    {
      subtype: 'single',
      title: 'How many customers ask for a bag?',
      ratio: { bars: [{ title: 'Customers', value: 80 }], increment: 20, total: 100, independent: true },
    },
    {
      subtype: 'multiple-dependant',
      hidden: true,
      title: 'How do you mix the cleaner for the counter?',
      ratio: {
        bars: [
          { title: 'Water', value: 20 },
          { title: 'Vinegar', value: 10 },
        ],
        total: 30,
        increment: 10,
        suffix: 'ml',
      },
    },
  ],
  full: {
    title: 'Wie verteilen sich unsere Versicherungsfälle auf die vier häufigsten Ursachen?',
    ratio: {
      bars: [
        { title: 'Stolperunfälle', value: 25000 },
        { title: 'Schnittverletzungen', value: 12500 },
        { title: 'Wasser', value: 7500 },
        { title: 'Fehlbedienung der Kartonpresse', value: 5000 },
      ],
      total: 50000,
      increment: 2500,
      suffix: ' Fälle',
    },
    answer: { text: explanation },
  },
});
