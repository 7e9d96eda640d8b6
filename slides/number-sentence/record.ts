/*
 * Declares the fields, defaults and samples of a slide whose sentence is completed by one of two
 * to eight numbers. Each number carries its own flag for being right, so the right one is not
 * stored a second time elsewhere.
 */
import { answer, doneText, game } from '../fields';
import { explanation } from '../fullTexts';
import { slideType } from '../model';
import { decimals } from '../numberFields';

/**
 * The default title has no hash, so the view puts the number behind the sentence. The samples work
 * out the flag by comparison, which leaves exactly one right number in each: in `full`, index 1
 * makes it 48500.5.
 */
export const numberSentence = slideType({
  title: 'number-sentence',
  display: 'Number sentence',
  category: 'Numbers',
  description: 'Select the correct number',
  features: { stars: true, social: true },
  model: {
    title: {
      type: 'html',
      default: 'Input number 5 in this sentence',
      help: 'Include hashes (#) where the number will occur.\n',
    },
    numbers: {
      type: [{ number: { type: 'number', default: 0 }, correct: { type: 'boolean', default: false } }],
      min: 2,
      max: 8,
    },
    decimals,
    answer,
    game,
    prompt: { type: 'html', default: 'Select the correct number' },
    doneText,
  },
  examples: [
    {
      subtype: 'integer',
      title: 'Last year<br>## people<br>looked into our windows.',
      numbers: [100, 1000, 10000, 100000, 1000000].map((number) => ({ number, correct: number === 1000000 })),
    },
    {
      subtype: 'fraction',
      hidden: true,
      title: 'Of all lamps in town, ##% come from us.',
      decimals: 1,
      numbers: [20.6, 16.2, 12.6, 32.8, 26.6].map((number) => ({ number, correct: number === 26.6 })),
    },
  ],
  full: {
    title: 'Ein nicht gemeldeter Wasserschaden kostet durchschnittlich ## Euro Versicherungsselbstbeteiligung.',
    numbers: [12500, 48500.5, 125000, 1250000.75].map((number, i) => ({ number, correct: i === 1 })),
    decimals: 2,
    answer: { text: explanation },
  },
});
