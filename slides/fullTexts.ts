/** What fills a slide to the brim: the long words of a long language, and pictures of every shape. */

import { extinguisherPicture, lampPicture, mugPicture, plantPicture, shopPicture, tidyShelfPicture } from './pictures';

export const samplePictures = [
  extinguisherPicture,
  shopPicture,
  mugPicture,
  lampPicture,
  plantPicture,
  tidyShelfPicture,
];

export const explanation =
  'Die Brandschutzbeauftragte prüft jeden Feuerlöscher alle zwei Jahre und vermerkt es im Prüfnachweis.';

export const paragraph = (sentences: number) => Array(sentences).fill(explanation).join(' ');
