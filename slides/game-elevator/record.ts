/*
 * Describes the elevator game as data: its settings, the fields of an image with its statements, a
 * short English example and a long German one. The view of this game draws each round from these
 * fields. It shows at most four statements beside a picture, and the description, if there is one,
 * once all true statements shown have been selected.
 */
import { explanation } from '../fullTexts';
import { gameSettings, moveOn } from '../gameFields';
import { slideType } from '../model';
import { extinguisherPicture, lampPicture, mugPicture, plantPicture, shopPicture } from '../pictures';

/**
 * The examples give no incorrect statements and leave combine unset, which the view treats like
 * true: it borrows the true statements of the other images as wrong ones. For the mug, the nine
 * statements of the example minus its own three leave six to borrow, so three true and one
 * borrowed statement fill the four floors. With combine set to false, these examples would have
 * nothing wrong to show. An image with four correct statements shows three of them as soon as
 * there is a wrong one to add.
 */
export const gameElevator = slideType({
  title: 'game-elevator',
  display: 'Elevator',
  category: 'Game',
  description: 'Select the matching statement',
  features: { stars: true },
  model: {
    title: { type: 'html', default: 'How would you describe..?' },
    description: {
      type: 'html',
      default:
        'Which of these facts matches the product? Tap on the correct statement when the product is directly aligned to get points.\n',
    },
    images: {
      type: [
        {
          title: { type: 'html' },
          image: { type: 'image' },
          correct: { type: [{ type: 'html' }], min: 1, max: 4 },
          incorrect: { type: [{ type: 'html' }], default: 0, min: 0, max: 4 },
          description: { type: 'html' },
        },
      ],
      min: 3,
      max: 12,
      help: 'Add some correct and/or incorrect attributes to for the image. The total number of attributes should be 3 or 4.\n',
    },
    combine: {
      type: 'boolean',
      default: true,
      display: 'Mix all attributes together',
      help: 'Use attributes of other images as incorrect options.',
    },
    game: gameSettings('after one round has been played for each item'),
    prompt: { type: 'html', default: 'Select the matching statement' },
    doneText: moveOn,
  },
  examples: [
    {
      subtype: 'elevator',
      images: [
        {
          title: 'Mug',
          image: mugPicture,
          correct: ['Holds 300 ml', 'Safe in the dishwasher', 'Keeps its colour'],
          description: 'Our mugs are glazed twice. That is why they keep their colour.',
        },
        {
          title: 'Lamp',
          image: lampPicture,
          correct: ['Can be dimmed', 'Needs 4 watts', 'Turns to all sides'],
          description: 'The bulb comes with the lamp, and lasts for 15 years.',
        },
        {
          title: 'Plant',
          image: plantPicture,
          correct: ['Likes half shade', 'Water it once a week', 'Cleans the air'],
          description: 'Too much water harms it more than too little.',
        },
      ],
    },
  ],
  full: {
    title: 'Was passt zu unserer Sicherheitsausrüstung?',
    images: [
      {
        title: 'Feuerlöscher',
        image: extinguisherPicture,
        correct: ['Wird alle zwei Jahre von einer Sachkundigen geprüft', 'Reicht für etwa zwölf Sekunden'],
        description: explanation,
      },
      {
        title: 'Schnittschutzhandschuhe',
        image: mugPicture,
        correct: ['Gehören zu jedem Kartonmesser', 'Größe 10 passt den meisten'],
        description: explanation,
      },
      {
        title: 'Verbandkasten',
        image: shopPicture,
        correct: ['Muss frei zugänglich sein, auch während der Inventur'],
        description: explanation,
      },
    ],
  },
});
