/*
 * Declares the slide type in which the learner picks the right picture in each pair. The record
 * holds the fields an author can fill in, with their defaults and limits, next to two sets of
 * sample content, `examples` and `full`. The markup and the questions of this type are built from
 * `groups`, so a change to its shape reaches them as well.
 */
import { answer, doneText, game } from '../fields';
import { explanation } from '../fullTexts';
import { slideType } from '../model';
import {
  extinguisherPicture,
  lampPicture,
  mugPicture,
  plantPicture,
  shopPicture,
  tidyShelfPicture,
  untidyShelfPicture,
} from '../pictures';

/**
 * Takes over just the default and the display name of a shared field and sets its type to `text`;
 * anything else the field declares is dropped. `as const` keeps the type as the literal 'text' and
 * not as any string.
 */
const plain = <Default extends string>(field: { default: Default; display: string }) =>
  ({ type: 'text', default: field.default, display: field.display }) as const;

/**
 * A slide holds one to four groups of exactly two images. The third and fourth groups of the
 * example, both right and none right, make sense only because `multi` is on there. In `full` the
 * position in the array decides: [mugPicture, extinguisherPicture] becomes the mug with `correct:
 * true` and the extinguisher with `correct: false`, so swapping two pictures swaps the answer.
 */
export const imagePair = slideType({
  title: 'image-pair',
  display: 'Image pairs',
  category: 'Relationships',
  description: 'Select the correct image',
  features: { stars: true, social: true },
  model: {
    title: { type: 'text', default: 'Select the correct image in each group' },
    multi: { type: 'boolean', default: false, display: 'Select more than one correct answer' },
    reject: { type: 'boolean', default: false, display: 'Reject incorrect answers' },
    groups: {
      type: [{ images: { type: [{ image: { type: 'image' }, correct: { type: 'boolean' } }], min: 2, max: 2 } }],
      min: 1,
      max: 4,
      display: 'Pairs',
    },
    answer: {
      text: answer.text,
      correct: plain(answer.correct),
      incorrect: plain(answer.incorrect),
      takeaway: plain(answer.takeaway),
    },
    game,
    prompt: { type: 'text', default: 'Select the correct image' },
    doneText,
  },
  examples: [
    {
      subtype: 'image-pair',
      title: 'Where do you see a lamp?',
      multi: true,
      groups: [
        {
          images: [
            { image: lampPicture, correct: true },
            { image: mugPicture, correct: false },
          ],
        },
        {
          images: [
            { image: plantPicture, correct: false },
            { image: lampPicture, correct: true },
          ],
        },
        {
          images: [
            { image: lampPicture, correct: true },
            { image: lampPicture, correct: true },
          ],
        },
        {
          images: [
            { image: mugPicture, correct: false },
            { image: plantPicture, correct: false },
          ],
        },
      ],
    },
  ],
  full: {
    title: 'Auf welchem der beiden Bilder ist der Arbeitsplatz so, wie ihn die Betriebsanweisung verlangt?',
    groups: [
      [tidyShelfPicture, untidyShelfPicture],
      [mugPicture, extinguisherPicture],
      [shopPicture, plantPicture],
      [extinguisherPicture, lampPicture],
    ].map((pair) => ({ images: pair.map((image, i) => ({ image, correct: i === 0 })) })),
    answer: { text: explanation },
  },
});
