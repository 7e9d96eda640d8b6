/*
 * Describes the game of continuing a sequence to the slide model: its fields with defaults and
 * limits, a short example, and a `full` sample with a longer sequence and imposters.
 */
import { samplePictures } from '../fullTexts';
import { gameSettings, moveOn } from '../gameFields';
import { slideType } from '../model';
import { lampPicture, mugPicture, plantPicture, shopPicture, untidyShelfPicture } from '../pictures';

/**
 * The order of `sequence` is the solution. The view takes up to four pictures from its end but
 * leaves the first, so the three of the example become one that is shown and two to find. Without
 * imposters, the learner chooses among the missing pictures alone.
 */
export const gameNextInOrder = slideType({
  title: 'game-next-in-order',
  display: 'Next in order',
  category: 'Game',
  description: 'Select the image that comes next',
  features: { stars: true },
  model: {
    title: { type: 'html', default: 'What comes next?' },
    description: {
      type: 'html',
      default: 'Can you remember the correct order? Select the image that completes the following sequence.\n',
    },
    sequence: { type: [{ type: 'image' }], min: 3, max: 9 },
    imposters: {
      type: [{ type: 'image' }],
      min: 0,
      max: 9,
      help: "Imposters are images that don't belong in the sequence.",
    },
    game: gameSettings('after one sequence is attempted'),
    prompt: { type: 'html', default: 'Select the image that is next in order' },
    doneText: moveOn,
  },
  examples: [
    {
      subtype: 'next-in-order',
      description: 'First the light, then the plant, then a coffee: can you remember how we open?',
      sequence: [lampPicture, plantPicture, mugPicture],
    },
  ],
  full: {
    sequence: [...samplePictures, untidyShelfPicture, lampPicture, mugPicture],
    imposters: [shopPicture, plantPicture],
  },
});
