/*
 * Describes the reorder slide: the fields an author fills, their bounds and defaults, short
 * examples, and one variant as full as the list may get. The order in which the list is written is
 * the right one: the view shuffles it for display and compares the learner's order with it.
 */
import { answer, doneText, game } from '../fields';
import { explanation } from '../fullTexts';
import { slideType } from '../model';

/**
 * The list's min of 2 is also what the view asks for, as a single item can't be put in order. The
 * examples have four items, while the full one reaches the max of 6 and so gets the template's
 * smaller buttons, used above four.
 */
export const reorder = slideType({
  title: 'reorder',
  display: 'Reorder',
  category: 'Relationships',
  description: 'Drag items in the correct order',
  features: { stars: true, social: true },
  model: {
    title: { types: ['text', 'image', 'video', 'audio'], default: 'Rank these items' },
    list: { type: [{ type: 'html' }], min: 2, max: 6, display: 'List items' },
    answer,
    game,
    prompt: { type: 'html', default: 'Put the items in the correct order' },
    doneText,
  },
  examples: [
    {
      subtype: 'cities',
      hidden: true,
      title: 'Rank these cities by the number of people in them',
      titleType: 'text',
      list: ['Tokyo', 'London', 'Berlin', 'Oslo'],
    },
    {
      subtype: 'brands',
      title: 'Put the lift in order',
      titleType: 'text',
      list: ['Look where it will go', 'Bend your knees', 'Hold the box close', 'Stand up slowly'],
    },
  ],
  full: {
    title: 'In welcher Reihenfolge handeln Sie, wenn es im Lager nach Rauch riecht?',
    titleType: 'text',
    list: [
      'Menschen in der Nähe warnen und aus dem Gefahrenbereich bringen',
      'Feuerwehr rufen: 112',
      'Brandschutztüren schließen, damit sich der Rauch nicht ausbreitet',
      'Entstehungsbrandbekämpfung, wenn es ohne Gefahr möglich ist',
      'Am Sammelplatz durchzählen',
      'Gefährdungsbeurteilung überarbeiten',
    ],
    answer: { text: explanation },
  },
});
