import { answer } from './fields';

/** Fields that slides with a scale share, worded once. */

export const scaleFields = {
  min: { type: 'number', default: 0, display: 'Min. Value' },
  max: { type: 'number', default: 10, display: 'Max. Value' },
  prefix: { type: 'html', default: '' },
  suffix: { type: 'html', default: '' },
} as const;

export const decimals = { type: 'int', default: 0, min: 0, max: 8 } as const;

const { text, ...feedback } = answer;

/** The answer of a question whose right answer is one number. */
export const valueAnswer = {
  text,
  value: { type: 'number', default: 5, display: 'Correct Value' },
  ...feedback,
} as const;
