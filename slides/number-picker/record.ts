/*
 * Describes a slide on which the learner sets a number on wheels, one wheel per digit. The
 * sentence in `title` marks the place of the number with hashes or contains the number itself, and
 * is cut there into the texts before and after the wheels.
 */
import { doneText, game } from '../fields';
import { explanation } from '../fullTexts';
import { slideType } from '../model';
import { valueAnswer } from '../numberFields';

/**
 * In the money example, the prefix and suffix match the signs around 99 in the title. They are cut
 * out with it, leaving "Our largest lamp costs" and "and that includes the bulb." The samples'
 * ranges fit their digits: 147 needs three wheels, 9999 needs four.
 */
export const numberPicker = slideType({
  title: 'number-picker',
  display: 'Number picker',
  category: 'Numbers',
  description: 'Input one or more digits',
  features: { stars: true, social: true },
  model: {
    title: {
      type: 'html',
      default: 'Input number 5 in this sentence',
      help: 'Include the number or hashes (#) where the number will occur. The latter takes precendence.\n',
    },
    number: {
      digits: { type: 'int', default: 2, min: 1, max: 4 },
      min: { type: 'int', default: 0, display: 'Min. Value' },
      max: { type: 'int', default: 99, display: 'Max. Value' },
      prefix: { type: 'html', default: '' },
      suffix: { type: 'html', default: '' },
      initial: { type: 'int', default: 0, display: 'Starting Value' },
    },
    answer: valueAnswer,
    game,
    prompt: { type: 'html', default: 'Select the correct number' },
    doneText,
  },
  examples: [
    {
      subtype: 'integer',
      title: 'We sell the lamps of ## makers.',
      number: { digits: 2, min: 0, max: 10, initial: 0 },
      answer: { value: 3 },
    },
    {
      subtype: 'money',
      hidden: true,
      title: 'Our largest lamp costs $99, and that includes the bulb.',
      number: { digits: 3, min: 12, max: 147, initial: 99, prefix: '$', suffix: ',' },
      answer: { value: 99 },
    },
  ],
  full: {
    title: 'Im letzten Geschäftsjahr haben wir #### Sicherheitsschuhe ausgegeben, mehr als je zuvor.',
    number: { digits: 4, min: 1000, max: 9999, prefix: 'rund ', suffix: ' Paar', initial: 5000 },
    answer: { value: 8250, text: explanation },
  },
});
