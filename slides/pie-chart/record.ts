/*
 * Describes a question that is answered by setting one value on a ring. The scale takes over the
 * shared number fields and changes only two defaults, 100 for max and a percent sign for suffix;
 * the view falls back on the same two values.
 */
import { doneText, game } from '../fields';
import { explanation } from '../fullTexts';
import { slideType } from '../model';
import { scaleFields, valueAnswer } from '../numberFields';

/**
 * In the full sample 12500 of 50000 is a quarter of the ring and the 25th step of 500.
 */
export const pieChart = slideType({
  title: 'pie-chart',
  display: 'Pie chart',
  category: 'Numbers',
  description: 'Select a single value',
  features: { stars: true, social: true },
  model: {
    title: { type: 'html', default: 'Ask a question' },
    pie: {
      min: scaleFields.min,
      max: { ...scaleFields.max, default: 100 },
      prefix: scaleFields.prefix,
      suffix: { ...scaleFields.suffix, default: '%' },
      increment: { type: 'number', default: 1 },
    },
    answer: valueAnswer,
    game,
    prompt: { type: 'html', default: 'Drag to set the correct value' },
    doneText,
  },
  examples: [
    {
      subtype: 'pie-chart',
      title: 'What share of our mugs is sold in December?',
      pie: { min: 0, max: 100, suffix: '%', increment: 1 },
      answer: { value: 26 },
    },
  ],
  full: {
    title: 'Welcher Anteil unserer Versicherungsfälle beginnt mit einem Sturz auf nassem Boden?',
    pie: { min: 0, max: 50000, suffix: ' Fälle', increment: 500 },
    answer: { value: 12500, text: explanation },
  },
});
