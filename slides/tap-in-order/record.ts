/*
 * Describes the slide on which pictures are tapped in the right order: its fields, their defaults
 * and limits, and two sets of sample data.
 */
import { answer, doneText, game } from '../fields';
import { explanation, samplePictures } from '../fullTexts';
import { slideType } from '../model';
import { lampPicture, mugPicture, plantPicture } from '../pictures';

/**
 * The order of the list is the solution; the view shuffles the pictures before it shows them. In
 * the example the lamp comes first, then the plant, then the mug.
 */
export const tapInOrder = slideType({
  title: 'tap-in-order',
  display: 'Select in order',
  category: 'Relationships',
  description: 'Click items in the correct order',
  features: { stars: true, social: true },
  model: {
    title: { type: 'html', default: '' },
    list: { type: [{ type: 'image' }], min: 2, max: 6, display: 'List items' },
    reject: {
      type: 'boolean',
      default: false,
      display: 'Reject Answers',
      help: 'Rejects answers tapped out of order.\n',
    },
    answer,
    game,
    prompt: { type: 'html', default: 'Click each item in the correct order' },
    doneText,
  },
  examples: [
    {
      subtype: 'tap-in-order',
      title: 'What do customers look at first, and what then?',
      list: [lampPicture, plantPicture, mugPicture],
    },
  ],
  full: {
    title: 'In welcher Reihenfolge sehen Sie sich diese Dinge bei einer Sicherheitsbegehung an?',
    list: samplePictures,
    answer: { text: explanation },
  },
});
