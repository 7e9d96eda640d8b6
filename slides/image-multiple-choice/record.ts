/*
 * Declares the slide type for choosing among pictures, with a short example that has one right
 * answer and a fuller sample with long German text. The question itself may be text, a picture,
 * audio or video.
 */
import { answer, doneText, game } from '../fields';
import { explanation, samplePictures } from '../fullTexts';
import { slideType } from '../model';
import { lampPicture, mugPicture, plantPicture } from '../pictures';

/**
 * The titleType in the samples tells which of the four kinds the title is. The full sample repeats
 * the first three of samplePictures, so that list may hold six at most before the limit of 9 is
 * passed. Its right answers are those at even indexes: 0, 2, 4 and so on.
 */
export const imageMultipleChoice = slideType({
  title: 'image-multiple-choice',
  display: 'Select image',
  category: 'Multiple Choice',
  description: 'Show image answers in a grid',
  features: { stars: true, social: true },
  model: {
    title: { types: ['text', 'image', 'audio', 'video'], default: '' },
    selectable: { type: 'number', default: 1, display: 'Number of selectable answers' },
    answers: {
      type: [{ image: { type: 'image' }, correct: { type: 'boolean' } }],
      min: 2,
      max: 9,
      display: 'List items',
    },
    reject: {
      type: 'boolean',
      default: false,
      display: 'Reject Answers',
      help: 'Users will not be able to select incorrect answers.\n',
    },
    answer,
    game,
    prompt: { type: 'html', default: 'Select the correct answer' },
    doneText,
  },
  examples: [
    {
      subtype: 'multiple-choice',
      title: 'Which of these belongs on the kitchen shelf?',
      titleType: 'text',
      selectable: 1,
      answers: [
        { image: mugPicture, correct: true },
        { image: lampPicture, correct: false },
        { image: plantPicture, correct: false },
      ],
      reject: false,
      horizontal: true,
    },
  ],
  full: {
    title: 'Welche Gegenstände dürfen auf keinen Fall in einem Fluchtweg stehen, auch nicht für fünf Minuten?',
    titleType: 'text',
    selectable: 4,
    answers: [...samplePictures, ...samplePictures.slice(0, 3)].map((image, i) => ({ image, correct: i % 2 === 0 })),
    answer: { text: explanation },
  },
});
