/*
 * Describes the dial with a continuous scale in steps: its fields and defaults, an example and a
 * filling with large numbers. The answer is one number on the scale, in `answer.value`.
 */
import { doneText, game } from '../fields';
import { explanation } from '../fullTexts';
import { slideType } from '../model';
import { decimals, scaleFields, valueAnswer } from '../numberFields';

/**
 * The example leaves `increment` at 1, so 14 is one of the steps from 0 to 20. In `full` the steps
 * are 5000 wide, and 65000 is the eleventh above 10000. A new answer should be reachable in the
 * same way.
 */
export const dial = slideType({
  title: 'dial',
  display: 'Dial',
  category: 'Numbers',
  description: 'Select a single value',
  features: { stars: true, social: true },
  model: {
    title: { type: 'html', default: 'Ask a question' },
    dial: {
      ...scaleFields,
      increment: { type: 'number', default: 1, min: 1 },
      labels: { type: 'int', default: 4, min: 0, max: 10 },
      decimals,
    },
    answer: valueAnswer,
    game,
    prompt: { type: 'html', default: 'Drag to set the correct value' },
    doneText,
  },
  examples: [
    {
      subtype: 'dial',
      title: 'How many customers come back after we solved their complaint, out of 20?',
      dial: { min: 0, max: 20, labels: 4 },
      answer: {
        value: 14,
        text: 'More than after a visit on which nothing went wrong.',
        takeaway: 'A complaint is a second chance.',
      },
    },
  ],
  full: {
    title: 'Wie viele Kundinnen und Kunden besuchen unsere Filialen an einem Samstag im Advent?',
    dial: { min: 10000, max: 90000, increment: 5000, labels: 8, prefix: 'ca. ' },
    answer: { value: 65000, text: explanation },
  },
});
