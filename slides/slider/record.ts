/*
 * Declares the data of a question whose answer is a single value on a slider. Scale, decimals,
 * answer and game fields come from shared definitions, and this record adds the step, the number
 * of labels and the wording of the correct value. Unlike a survey slider, it has an answer to
 * compare with.
 */
import { doneText, game } from '../fields';
import { explanation } from '../fullTexts';
import { slideType } from '../model';
import { decimals, scaleFields, valueAnswer } from '../numberFields';

/**
 * Keys written after a spread win, so value here replaces one of that name in valueAnswer. The
 * sample answers can be reached in whole steps: 7.75 is 6.5 plus five steps of 0.25, and needs its
 * two decimals to be shown exactly; 47500 is 10000 plus fifteen steps of 2500. The year 1984 is
 * the lower end itself.
 */
export const slider = slideType({
  title: 'slider',
  display: 'Slider',
  category: 'Numbers',
  description: 'Select a single value',
  features: { stars: true, social: true },
  model: {
    title: { type: 'html', default: 'Ask a question' },
    slider: {
      ...scaleFields,
      increment: { type: 'number', default: 1 },
      labels: { type: 'int', default: 3, min: 2, max: 10 },
      decimals,
    },
    answer: { ...valueAnswer, value: { type: 'number', display: 'Correct Value' } },
    game,
    prompt: { type: 'html', default: 'Slide to the correct value' },
    doneText,
  },
  examples: [
    {
      subtype: 'percent',
      hidden: true,
      title: 'How many of all letters did we answer within a day?',
      slider: { min: 85, max: 100, suffix: '%', labels: 4 },
      answer: { value: 98 },
    },
    {
      subtype: 'money',
      hidden: true,
      title: 'What does our smallest mug cost?',
      slider: { min: 6.5, max: 11.5, increment: 0.25, prefix: '$', labels: 8, decimals: 2 },
      answer: { value: 7.75 },
    },
    {
      subtype: 'year',
      title: 'In which year did we open our first shop?',
      slider: { min: 1984, max: 1990, labels: 3 },
      answer: { value: 1984 },
    },
  ],
  full: {
    title: 'Wie viele Sicherungsetiketten verbrauchen alle unsere Filialen zusammen in einem Monat?',
    slider: { min: 10000, max: 90000, increment: 2500, labels: 9, suffix: ' Stück' },
    answer: { value: 47500, text: explanation },
  },
});
