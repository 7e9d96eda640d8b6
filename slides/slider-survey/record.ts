/*
 * Declares the data of a survey question answered with a number on a slider. There is no field for
 * a correct value, since the view records a response without judging it. The slider group
 * describes the scale, from which the view builds its Scale.
 */
import { doneText } from '../fields';
import { slideType } from '../model';

/**
 * prefix and suffix are html, while the labels for the two ends are plain text. The increment
 * can't be negative, and decimals range from 0 to 8. In the full set, steps of 5000 from 10000 to
 * 50000 give nine positions, (50000 − 10000) / 5000 + 1, which equals its nine labels.
 */
export const sliderSurvey = slideType({
  title: 'slider-survey',
  display: 'Slider',
  category: 'Survey',
  description: 'Ask for numerical feedback',
  model: {
    question: { id: { type: 'uuid', hidden: true }, content: { type: 'html', default: 'Ask a question' } },
    slider: {
      min: { type: 'number', default: 0, display: 'Min. Value' },
      max: { type: 'number', default: 10, display: 'Max. Value' },
      prefix: { type: 'html', default: '' },
      suffix: { type: 'html', default: '' },
      increment: { type: 'number', default: 1, min: 0 },
      labels: { type: 'int', default: 3, min: 2, max: 10 },
      minLabel: { type: 'text', default: '', display: 'Minimum Label' },
      maxLabel: { type: 'text', default: '', display: 'Maximum Label' },
      decimals: { type: 'int', default: 0, min: 0, max: 8 },
    },
    prompt: { type: 'html', default: 'Drag to select a response' },
    doneText,
  },
  examples: [
    {
      subtype: 'slider',
      question: { id: '#GENUUID#', content: 'I know what to do when a customer gets loud.' },
      slider: { min: 0, max: 5, labels: 5, minLabel: 'Strongly Disagree', maxLabel: 'Strongly Agree', suffix: '' },
    },
  ],
  full: {
    question: { content: 'Wie viel Euro würden Sie in die Sicherheitsausrüstung Ihrer Filiale stecken?' },
    slider: {
      min: 10000,
      max: 50000,
      increment: 5000,
      labels: 9,
      suffix: ' €',
      minLabel: 'Weniger als im letzten Geschäftsjahr',
      maxLabel: 'Versicherungsgesellschaftsempfehlung',
    },
  },
});
