/*
 * Describes the dial on which a few given numbers can be set: its fields and defaults, an example
 * and a filling with large amounts. The numbers come from `correct` and `incorrect` together, and
 * `distribution` and `overlap` decide how they are spread around the dial.
 */
import { answer, doneText, game } from '../fields';
import { explanation } from '../fullTexts';
import { slideType } from '../model';

/**
 * The incorrect values need not be sorted, nor does the place of the correct one matter: in the
 * example the view makes 0, 7, 19, 37, 53, 100 of them.
 */
export const dialDistribution = slideType({
  title: 'dial-distribution',
  display: 'Dial (Distribution)',
  category: 'Numbers',
  description: 'Select a single value',
  features: { stars: true, social: true },
  model: {
    title: { type: 'html', default: 'Ask a question' },
    dial: {
      correct: { type: 'number' },
      incorrect: { type: [{ type: 'number' }], min: 1, max: 8 },
      prefix: { type: 'html', default: '' },
      suffix: { type: 'html', default: '' },
    },
    distribution: {
      type: 'text',
      enum: ['Equal', 'Linear', 'Logarithmic'],
      default: 'Linear',
      help: 'Use distribution to determine how the numbers are positioned on the dial. “Equal” spreads the options out evenly regardless of their number value, whereas “Linear” and “Logarithmic” compute the distribution based on those scales. Linear works best for equidistant numbers, where Logarithmic is best for numbers which differ by an order of magnitude.\n',
    },
    overlap: {
      type: 'boolean',
      default: true,
      display: 'Overlap Extremes',
      help: 'Display the minimum and maximum values at the same position on the\u00a0dial.\n',
    },
    answer,
    game,
    prompt: { type: 'html', default: 'Drag to set the correct value' },
    doneText,
  },
  examples: [
    {
      subtype: 'dial-distribution',
      title: 'By how much did our lamps sell better last winter?',
      dial: { correct: 37, incorrect: [0, 19, 7, 53, 100], suffix: '%' },
    },
  ],
  full: {
    title: 'Was kostet ein Wasserschaden im Lager durchschnittlich, wenn ihn nachts niemand bemerkt?',
    dial: { correct: 48500, incorrect: [500, 2500, 12500, 25000, 75000, 125000], prefix: '€ ' },
    answer: { text: explanation },
  },
});
