/*
 * Describes the letter jumble to the slide model: the fields with their defaults and limits, a
 * short example, and a `full` sample with long German words. The view and the templates of this
 * game read the fields that are declared here.
 */
import { gameSettings, moveOn } from '../gameFields';
import { slideType } from '../model';
import { extinguisherPicture, lampPicture, mugPicture, plantPicture, shopPicture } from '../pictures';

/**
 * A word may hold spaces and hyphens, which get no letter to drag. The view offers eight letters
 * at most and fills in the rest: "Coffee mug" has nine letters, so one is given away, while "Grüne
 * Zimmerpflanze" has eighteen and starts with ten in place.
 */
export const gameJumble = slideType({
  title: 'game-jumble',
  display: 'Letter jumble',
  category: 'Game',
  description: 'Drag letters to complete the word',
  features: { stars: true },
  model: {
    title: { type: 'html', default: 'Letter Jumble' },
    description: {
      type: 'html',
      default:
        'Drag the letters to spell words related to each image. Each correct answer will reward extra time to complete more words and earn more points.\n',
    },
    words: { type: [{ image: { type: 'image' }, word: { type: 'html' } }], min: 3, max: 20 },
    game: gameSettings('after one round has been played for each word'),
    prompt: { type: 'html', default: 'Drag the letters to the word above' },
    doneText: moveOn,
  },
  examples: [
    {
      subtype: 'jumble',
      title: 'What stands in the window?',
      description: 'Drag the letters to their places. Each word brings more time.',
      prompt: 'Drag the letters to the word above',
      words: [
        { image: mugPicture, word: 'Coffee mug' },
        { image: lampPicture, word: 'Desk lamp' },
        { image: plantPicture, word: 'Pot plant' },
      ],
      challenge_configuration: { nb_stars: 5 },
    },
  ],
  full: {
    words: [
      { image: extinguisherPicture, word: 'Feuerlöscher' },
      { image: shopPicture, word: 'Sonderangebote' },
      { image: plantPicture, word: 'Grüne Zimmerpflanze' },
    ],
  },
});
