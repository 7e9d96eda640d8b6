/*
 * Describes the sentence builder: its name, its fields with their defaults, an example and a
 * filling with long German words.
 */
import { answer, doneText, game } from '../fields';
import { explanation } from '../fullTexts';
import { slideType } from '../model';

/**
 * The title is both the sentence and its solution: the view cuts it into words and takes their
 * order as the right one. `decoys` are up to three more words that have no place in it.
 */
export const constructSentence = slideType({
  title: 'construct-sentence',
  display: 'Sentence builder',
  category: 'Concepts',
  description: 'Build a sentence with the words',
  features: { stars: true, social: true },
  model: {
    title: { type: 'html', default: 'Select the missing words in this sentence' },
    decoys: { type: [{ type: 'html', default: '' }], min: 0, max: 3 },
    answer,
    game,
    prompt: { type: 'html', default: 'Drag the words into order' },
    doneText,
  },
  examples: [
    {
      subtype: 'construct-sentence',
      title: 'Thank&nbsp;you for telling us about it',
      decoys: ['complaining'],
      answer: { text: 'Whoever complains gives you the chance to put it right.' },
    },
  ],
  full: {
    title: 'Unfälle werden sofort der Sicherheitsbeauftragten gemeldet und im Verbandbuch eingetragen, auch kleine',
    decoys: ['Betriebsversammlung', 'vielleicht', 'Kaffeemaschine'],
    answer: { text: explanation },
  },
});
