/*
 * Declares what a list slide holds, a heading and 1 to 32 HTML points, with a short example and a
 * longer filling.
 */
import { doneText } from '../fields';
import { explanation } from '../fullTexts';
import { slideType } from '../model';

/**
 * In `full`, points 0, 3, 6 and 9 carry a number from 10500 up and the explanation; the other
 * eight repeat one text.
 */
export const list = slideType({
  title: 'list',
  display: 'Bulleted list',
  category: 'Content',
  description: 'Show a list of bullet points',
  features: { social: true, narration: true },
  model: {
    title: { type: 'html', default: '' },
    list: { type: [{ type: 'html' }], min: 1, max: 32 },
    doneText,
  },
  examples: [
    {
      subtype: 'list',
      title: 'Before you open the shop',
      list: ['Switch on the lights and the music', 'Check that the shelves are full', 'Count the change in the till'],
    },
  ],
  full: {
    title: 'Was vor der Eröffnung einer neuen Filiale erledigt sein muss',
    list: Array.from({ length: 12 }, (_, i) =>
      i % 3 ? 'Sicherheitsdatenblätter ausgedruckt und ausgehängt' : `${10500 + i} Sicherungsetiketten: ${explanation}`,
    ),
  },
});
