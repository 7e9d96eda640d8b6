/*
 * Describes the jeopardy game as data: three categories of five questions, where a question is a
 * mix of one to three statements marked as true or false. Its example and its fuller German
 * version both fill the whole board. The order of the questions carries meaning, because the
 * template works out the points from the row and not from a field.
 */
import { gameSettings, moveOn } from '../gameFields';
import { slideType } from '../model';

/**
 * Makes a question out of three statements, and the order of the arguments decides what is true:
 * the first and the last are, the middle one is not. For the first question on fire, the box
 * standing in the exit is the false one. A false statement put first or last would be marked as
 * true.
 */
const question = (one: string, wrong: string, other: string) => ({
  mix: [
    { text: one, true: true },
    { text: wrong, true: false },
    { text: other, true: true },
  ],
});

/**
 * Questions go from easy to hard, since the first row is worth 200 points and the fifth 1000. A
 * question moved to another place in its category therefore changes its worth. Three categories
 * also suit the menu, which shares twelve grid columns among them and gives each four. The German
 * version repeats the same three statements in all fifteen questions: a long sentence, one with a
 * large number and a single long word, which between them try out how text of different lengths
 * fits.
 */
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
            question('Fire exits stay free.', 'A box may stand in a fire exit.', 'Fire exits are never locked.'),
            question('In a fire, take the stairs.', 'In a fire, take the lift.', 'In a fire, leave your coat.'),
            question('Burning oil needs a lid.', 'Burning oil needs water.', 'Water makes burning oil splash.'),
            question('Fire doors close by themselves.', 'Fire doors may be wedged open.', 'Fire doors stop smoke.'),
            question('The best air is near the floor.', 'Smoke sinks to the floor.', 'Smoke rises to the ceiling.'),
          ],
        },
        {
          title: 'Lifting',
          questions: [
            question('Lift with your legs.', 'Lift with your back.', 'Bend your knees to lift.'),
            question('Hold a box close to you.', 'Hold a box at arm’s length.', 'Hold a box with both hands.'),
            question('Turn with your feet.', 'Turn your back while you lift.', 'Twisting hurts your back.'),
            question('When two lift, one counts.', 'When two lift, each begins alone.', 'Two can lift what one can’t.'),
            question('First try how heavy a box is.', 'Small boxes are always light.', 'A box can have a heavy side.'),
          ],
        },
        {
          title: 'Food',
          questions: [
            question('Raw meat lies below salad.', 'Raw meat lies above salad.', 'Raw meat has a board of its own.'),
            question('Wash your hands after a break.', 'Gloves replace washing hands.', 'Gloves get dirty, too.'),
            question('Semolina is made from wheat.', 'Semolina has no gluten.', 'Couscous is made from wheat.'),
            question('Tahini is made from sesame.', 'Tahini is made from nuts.', 'There is tahini in hummus.'),
            question('Casein comes from milk.', 'Casein comes from eggs.', 'There is casein in cheese.'),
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
