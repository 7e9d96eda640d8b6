/*
 * Declares the data of a slide that compares two contents, pictures or text, with a movable
 * divider. Nothing on it can be right or wrong, and the model has no answers to choose from. One
 * example compares two pictures, the other uses the divider to uncover a text, and full puts long
 * German labels to its pictures.
 */
import { doneText } from '../fields';
import { slideType } from '../model';
import { extinguisherPicture, tidyShelfPicture, untidyShelfPicture } from '../pictures';

/**
 * Both sides use this one shape, so a change here reaches before and after alike. as const keeps
 * the type names as literals instead of widening them to string.
 */
const side = { content: { types: ['text', 'image'] }, label: { type: 'text' } } as const;

/**
 * The view goes by the first word of startPosition: Before shows 100 percent of the first side,
 * Middle 50 and After 0. Rewording the rest of an option changes nothing there, but an unknown
 * first word falls back to 50. full sets no startPosition and starts at 50 either way, by the
 * default here or by that fallback.
 */
export const comparison = slideType({
  title: 'comparison',
  display: 'Comparison',
  category: 'Content',
  features: { social: true, narration: true },
  model: {
    title: { type: 'html', default: 'Ask a question' },
    before: side,
    after: side,
    startPosition: {
      type: 'select',
      enum: [
        'Before - Start with the first section visible',
        'Middle - Show the content equally divided',
        'After - The second section is shown first',
      ],
      default: 'Middle - Show the content equally divided',
      display: 'Start Position',
    },
    prompt: { type: 'html', default: 'Drag to compare the content' },
    doneText,
  },
  examples: [
    {
      subtype: 'compare-two',
      templateDescription: 'Compare two images',
      title: 'What would you change here?',
      before: { content: untidyShelfPicture, contentType: 'image', label: '**Monday** Heavy boxes on top' },
      after: { content: tidyShelfPicture, contentType: 'image', label: '**Tuesday** Heavy boxes at hip height' },
      startPosition: 'Middle - Show the content equally divided',
    },
    {
      subtype: 'reveal-further-information',
      templateDescription: 'Compare two text blocks',
      title: '',
      before: { content: '# Why do we count the till twice?', contentType: 'text' },
      after: {
        content: 'The second count finds the mistakes of the first one, before anyone has to explain them.',
        contentType: 'text',
      },
      startPosition: 'Before - Start with the first section visible',
      prompt: 'Drag to reveal the content',
    },
  ],
  full: {
    title: 'Was hat sich zwischen der ersten und der zweiten Begehung verändert?',
    before: {
      content: extinguisherPicture,
      contentType: 'image',
      label: '**Erste Begehung** Fluchtweg versperrt, Feuerlöscher abgelaufen',
    },
    after: {
      content: tidyShelfPicture,
      contentType: 'image',
      label: '**Zweite Begehung** Schwere Kartons auf Hüfthöhe, Fluchtweg frei',
    },
  },
});
