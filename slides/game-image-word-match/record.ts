/*
 * Describes the game of matching words to images as data: its fields, a short example and a fuller
 * German one. The wrong words of a round have no field of their own, since the view takes them
 * from the titles of the other images.
 */
import { gameSettings, moveOn } from '../gameFields';
import { slideType } from '../model';
import { extinguisherPicture, lampPicture, plantPicture, shopPicture } from '../pictures';

/**
 * The content of an image may be a picture or a text, and imageType beside it says which. Three
 * images are the least: a round then offers up to three words, the right one and two others, while
 * four or more images with different titles can fill all four places.
 */
export const gameImageWordMatch = slideType({
  title: 'game-image-word-match',
  display: 'Image/word match',
  category: 'Game',
  description: 'Select a word to match the image',
  features: { stars: true },
  model: {
    title: { type: 'html', default: 'Match the image to the word' },
    description: {
      type: 'html',
      default: 'Select the correct word related to the image. Speed and accuracy will score you the most points.\n',
    },
    images: {
      type: [{ image: { types: ['image', 'text'], display: 'Content' }, title: { type: 'html' } }],
      min: 3,
      max: 20,
    },
    game: gameSettings('after one round has been played for each image', 500),
    prompt: { type: 'html', default: 'Select a word to match the image' },
    doneText: moveOn,
  },
  examples: [
    {
      subtype: 'image-word-match',
      images: [
        { image: 'It keeps coffee warm for a while', imageType: 'text', title: 'Mug' },
        { image: lampPicture, imageType: 'image', title: 'Lamp' },
        { image: plantPicture, imageType: 'image', title: 'Plant' },
      ],
      challenge_configuration: { nb_stars: 5 },
    },
  ],
  full: {
    images: [
      { image: extinguisherPicture, imageType: 'image', title: 'Feuerlöscher' },
      { image: 'Erklärt, was in einem Reinigungsmittel ist', imageType: 'text', title: 'Sicherheitsdatenblatt' },
      { image: plantPicture, imageType: 'image', title: 'Zimmerpflanze' },
      { image: shopPicture, imageType: 'image', title: 'Verkaufsraum' },
    ],
  },
});
