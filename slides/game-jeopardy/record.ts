import { gameSettings, moveOn } from '../gameFields';
import { slideType } from '../model';

const question = (one: string, isTrue: boolean, other: string) => ({
  mix: [
    { text: one, true: isTrue },
    { text: other, true: !isTrue },
  ],
});

export const gameJeopardy = slideType({
  title: 'game-jeopardy',
  display: 'Jeopardy',
  category: 'Game',
  description: 'Ask questions of varying difficulty',
  features: { stars: true },
  model: {
    title: { type: 'html', default: 'Jeopardy' },
    description: {
      type: 'html',
      default:
        'How many stars can you earn? Choose questions from one of three topics. Harder questions will earn you more stars, but answer any question incorrectly and it’s game over!\n',
    },
    categories: {
      type: [
        {
          title: { type: 'html', display: 'Category' },
          questions: {
            type: [
              {
                mix: {
                  type: [{ text: { type: 'html' }, true: { type: 'boolean', display: 'Correct' } }],
                  min: 1,
                  max: 3,
                },
              },
            ],
            min: 5,
            max: 5,
            help: 'Add at least five questions to each category, starting with the easiest worth 200 points.\n',
          },
        },
      ],
      min: 3,
      max: 3,
    },
    game: gameSettings('at the first wrong answer or until all questions are answered'),
    prompt: { type: 'html', default: 'Select a question from any category' },
    doneText: moveOn,
  },
  examples: [
    {
      subtype: 'jeopardy',
      categories: [
        {
          title: 'Fire',
          questions: [
            question('Fire exits stay free.', true, 'A box may stand in a fire exit for an hour.'),
            question('In a fire, take the stairs.', true, 'In a fire, take the lift.'),
            question('Burning oil is put out with water.', false, 'Burning oil is covered with a lid.'),
            question('A fire door may be wedged open.', false, 'A fire door closes by itself.'),
            question('Smoke is densest near the floor.', false, 'The best air is near the floor.'),
          ],
        },
        {
          title: 'Lifting',
          questions: [
            question('Lift with your legs.', true, 'Lift with your back.'),
            question('Hold a box close to you.', true, 'Hold a box at arm’s length.'),
            question('Turn with your feet, not your back.', true, 'Turn your back while you lift.'),
            question('Two people lift when both are ready.', false, 'When two people lift, one of them counts.'),
            question('A full box weighs most at its middle.', false, 'Find out which side is heavy before you lift.'),
          ],
        },
        {
          title: 'Food',
          questions: [
            question('Raw meat lies below salad.', true, 'Raw meat lies above salad.'),
            question('Wash your hands after each break.', true, 'Gloves make washing hands needless.'),
            question('Semolina has no gluten.', false, 'Semolina is made from wheat.'),
            question('Tahini is made from nuts.', false, 'Tahini is made from sesame.'),
            question('Casein comes from eggs.', false, 'Casein comes from milk.'),
          ],
        },
      ],
    },
  ],
  full: {
    categories: ['Brandschutz', 'Warenwirtschaft', 'Lebensmittelhygiene'].map((title) => ({
      title,
      questions: Array.from({ length: 5 }, () => ({
        mix: [
          { text: 'Feuerlöscher hängen so, dass auch kleine Menschen sie ohne Leiter erreichen.', true: true },
          { text: 'Während der Inventur dürfen Fluchtwege für höchstens 10.000 Sekunden verstellt sein.', true: false },
          { text: 'Brandschutzbeauftragte', true: false },
        ],
      })),
    })),
  },
});
