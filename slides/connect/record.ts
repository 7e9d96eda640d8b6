/*
 * Declares the data of a slide on which the learner joins each left side to its right side. The
 * example has three short text pairs; full has four, the most the model takes, with long German
 * words and one picture among them.
 */
import { answer, doneText, game } from '../fields';
import { explanation } from '../fullTexts';
import { slideType } from '../model';
import { extinguisherPicture } from '../pictures';

/**
 * A pair is its own solution: left and right belong together, so no field marks what is correct.
 * Each side has a type of its own, which lets a picture stand opposite a text, as in the third
 * pair of full. Wrong answers are taken from the other pairs, so two pairs with different left
 * sides give each question one.
 */
export const connect = slideType({
  title: 'connect',
  display: 'Connect',
  category: 'Relationships',
  description: 'Connect pairs of text or images',
  features: { stars: true, social: true },
  model: {
    title: { types: ['text', 'image', 'video', 'audio'], default: '' },
    pairs: { type: [{ left: { types: ['text', 'image'] }, right: { types: ['text', 'image'] } }], min: 2, max: 4 },
    answer,
    game,
    prompt: { type: 'html', default: 'Draw a line between each pair' },
    doneText,
  },
  examples: [
    {
      subtype: 'connect-three',
      title: 'Which lamp is for what?',
      titleType: 'text',
      pairs: [
        { left: 'Sundial', leftType: 'text', right: 'The desk', rightType: 'text' },
        { left: 'Moth', leftType: 'text', right: 'The bed', rightType: 'text' },
        { left: 'Harbour', leftType: 'text', right: 'The garden', rightType: 'text' },
      ],
    },
  ],
  full: {
    title: 'Welche Ausrüstung schützt Sie wobei? Verbinden Sie, was zusammengehört.',
    titleType: 'text',
    pairs: [
      { left: 'Sicherheitsschuhe', leftType: 'text', right: 'Herabfallende Kartons', rightType: 'text' },
      { left: 'Schnittschutzhandschuhe', leftType: 'text', right: 'Glasscherben', rightType: 'text' },
      { left: extinguisherPicture, leftType: 'image', right: 'Entstehungsbrand', rightType: 'text' },
      { left: 'Gehörschutz', leftType: 'text', right: 'Verpackungsmaschine ab 85 dB', rightType: 'text' },
    ],
    answer: { text: explanation },
  },
});
