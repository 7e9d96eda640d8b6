/*
 * Declares the slide on which pairs are matched by dragging: its editable fields with their
 * defaults and limits, two examples and a filled variant. The pairs live in list, where image is
 * the left half and name the right one. Each half can be text or an image, and imageType or
 * nameType says which.
 */
import { answer, doneText, game } from '../fields';
import { explanation } from '../fullTexts';
import { slideType } from '../model';
import { lampPicture, mugPicture, plantPicture } from '../pictures';

/**
 * Taken apart because the model lists these fields in an order of its own, with incorrect ahead of
 * correct.
 */
const { text, correct, incorrect, takeaway } = answer;

/**
 * A list holds 2 to 4 pairs, and names may repeat. The second example gives three images but only
 * two different names, so the view draws three items and two targets, and 'In paper' takes two of
 * them. That example also sets reject, which is off by default. The full variant has 4 pairs, the
 * maximum, with text on both sides.
 */
export const dragToMatch = slideType({
  title: 'drag-to-match',
  display: 'Drag to match',
  category: 'Relationships',
  description: 'Match pairs of text or images',
  features: { stars: true, social: true },
  model: {
    title: { type: 'html', default: '' },
    reject: {
      type: 'boolean',
      default: false,
      display: 'Reject Answers',
      help: 'Images placed incorrectly will return to where they came from.\n',
    },
    list: {
      type: [
        {
          image: { types: ['text', 'image'], display: 'Left' },
          name: { types: ['text', 'image'], display: 'Right', default: 'Image 1' },
        },
      ],
      min: 2,
      max: 4,
    },
    answer: { text, incorrect, correct, takeaway },
    game,
    prompt: { type: 'html', default: 'Drag the images to their labels' },
    doneText,
  },
  examples: [
    {
      subtype: 'classify-three',
      title: 'What is it called?',
      list: [
        { image: mugPicture, imageType: 'image', name: 'Early Bird' },
        { image: lampPicture, imageType: 'image', name: 'Moth' },
        { image: plantPicture, imageType: 'image', name: 'Bert' },
      ],
    },
    {
      subtype: 'classify-three-into-two',
      hidden: true,
      title: 'What do you wrap in paper?',
      reject: true,
      list: [
        { image: mugPicture, imageType: 'image', name: 'In paper' },
        { image: lampPicture, imageType: 'image', name: 'In paper' },
        { image: plantPicture, imageType: 'image', name: 'Not at all' },
      ],
    },
  ],
  full: {
    title: 'Wofür ist welche Ausrüstung da?',
    list: [
      {
        image: 'Schnittschutzhandschuhe',
        imageType: 'text',
        name: 'Schützen beim Öffnen von Kartons',
        nameType: 'text',
      },
      { image: 'Verbandkasten', imageType: 'text', name: 'Für kleine Verletzungen im Alltag', nameType: 'text' },
      { image: 'Feuerlöscher', imageType: 'text', name: 'Für Entstehungsbrände', nameType: 'text' },
      {
        image: 'Sicherheitsdatenblatt',
        imageType: 'text',
        name: 'Erklärt, was in einem Reiniger ist',
        nameType: 'text',
      },
    ],
    answer: { text: explanation },
  },
});
