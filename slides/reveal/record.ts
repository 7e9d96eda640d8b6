/*
 * Describes the reveal slide, a heading with one to four cards of a title and a description each.
 * The template derives the card widths from their number, and the view makes the cards open; the
 * samples here cover both three cards and the full four.
 */
import { doneText } from '../fields';
import { explanation, paragraph } from '../fullTexts';
import { slideType } from '../model';

/**
 * The max of 4 suits the template's grid of twelve columns, which 1, 2, 3 and 4 divide without a
 * rest. With focus, opening a card closes the one before, so the example sets it to true while the
 * full variant keeps the default, false.
 */
export const reveal = slideType({
  title: 'reveal',
  display: 'Reveal',
  category: 'Content',
  description: 'Show a list of concepts',
  features: { social: true, narration: true },
  model: {
    title: { type: 'html', default: 'Explore our range' },
    content: { type: [{ title: { type: 'html' }, description: { type: 'html' } }], min: 1, max: 4 },
    focus: { type: 'boolean', default: false, help: 'Only reveal one piece of content at a time.\n' },
    prompt: { type: 'html', default: 'Select each item to find out more' },
    doneText,
  },
  examples: [
    {
      subtype: 'reveal',
      title: 'Explore our lamps',
      content: [
        { title: 'Sundial', description: 'For a desk at the window: it gets brighter as the day gets darker.' },
        { title: 'Moth', description: 'For reading in bed, without waking anyone beside you.' },
        { title: 'Harbour', description: 'For the garden. Rain and salt don’t bother it.' },
      ],
      focus: true,
    },
  ],
  full: {
    title: 'Vier Begriffe, die in jeder Unterweisung vorkommen',
    content: [
      { title: 'Gefährdungsbeurteilung', description: paragraph(3) },
      { title: 'Verbandbuch', description: explanation },
      { title: 'Brandschutzbeauftragte und ihre Stellvertretung', description: explanation },
      { title: 'Sicherheitsdatenblatt', description: explanation },
    ],
  },
});
