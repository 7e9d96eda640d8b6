/*
 * Declares the data of the slide on which one item is put into one of two categories. The model
 * names the fields and their limits, the examples fill them with short English content, and full
 * fills them with long German text. Fields that other slides have too come from the shared fields
 * module.
 */
import { answer, doneText, game } from '../fields';
import { explanation } from '../fullTexts';
import { slideType } from '../model';

/**
 * The item to drag is buttonText, while title holds the question. min and max are both 2, which
 * fits the template: it lays out one category above the item and one below, and takes no third. In
 * the first example only True carries correct, so False reaches the questions as correct: false.
 */
export const categorise = slideType({
  title: 'categorise',
  display: 'Categorize',
  category: 'Multiple Choice',
  description: 'Show two category options',
  features: { stars: true, social: true },
  links: { academy: '/academy/slides/categorise' },
  model: {
    title: { types: ['text', 'image', 'video', 'audio'], default: 'Which category?' },
    buttonText: { type: 'html', default: '', display: 'Answer' },
    categories: { type: [{ text: { type: 'html' }, correct: { type: 'boolean' } }], min: 2, max: 2 },
    answer,
    game,
    prompt: { type: 'html', default: 'Drag to the correct category' },
    doneText,
  },
  examples: [
    {
      subtype: 'true-or-false',
      titleType: 'text',
      title: 'Is it true?',
      buttonText: 'Our rain jackets may go into the dryer',
      categories: [{ text: 'True', correct: true }, { text: 'False' }],
      answer: { text: 'On low heat, the dryer even makes them waterproof again.' },
    },
    {
      subtype: 'classification',
      hidden: true,
      titleType: 'text',
      title: 'Where does it go?',
      buttonText: 'An empty spray can',
      categories: [{ text: 'Hazardous waste', correct: true }, { text: 'Metal' }],
      answer: { text: 'What is left inside can still burn.' },
    },
  ],
  full: {
    title: 'Gehört dieser Gegenstand in den Restmüll oder muss er getrennt gesammelt werden?',
    titleType: 'text',
    buttonText: 'Eine leere Spraydose mit dem Aufdruck „Hochentzündlich“, in der noch ein Rest Lack ist',
    categories: [{ text: 'Sondermüllsammelstelle', correct: true }, { text: 'Restmüll hinter dem Haus' }],
    answer: { text: explanation },
  },
});
