/*
 * Describes the swiping game to the slide model: its fields with defaults and limits, two
 * examples, and a `full` sample with long German texts. The same fields serve two uses, judging
 * whether statements are true and sorting things into two groups.
 */
import { gameSettings, moveOn } from '../gameFields';
import { slideType } from '../model';

/**
 * In a statement, `true` stands for the right side and false for the left, whatever the two sides
 * are called. `falseText` and `trueText` name them, so the labels and the values have to be
 * changed together. In the second example "Rice" has true and belongs to "Shelf", while "Yoghurt"
 * has false and belongs to "Cold store". If the labels are left out, as in the first example, the
 * defaults "False" and "True" fit statements that are right or wrong.
 */
export const gameTrueOrFalse = slideType({
  title: 'game-true-or-false',
  display: 'Left or right',
  category: 'Game',
  description: 'Swipe statements into categories',
  features: { stars: true },
  model: {
    title: { type: 'html', default: 'True or false?' },
    description: {
      type: 'html',
      default:
        'Which of these statements is true? Swipe the incorrect statements to the left and the true statements to the right.\n',
    },
    statements: {
      type: [{ text: { type: 'html' }, true: { type: 'boolean', display: 'Right Side' } }],
      min: 3,
      max: 30,
    },
    falseText: { type: 'html', default: 'False', display: 'Left Side' },
    trueText: { type: 'html', default: 'True', display: 'Right Side' },
    game: gameSettings('after all questions have been answered', 1000),
    prompt: { type: 'html', default: 'Swipe to answer' },
    doneText: moveOn,
  },
  examples: [
    {
      subtype: 'true-or-false',
      statements: [
        { text: 'A fire door may be held open with a wedge.', true: false },
        { text: 'Every fire exit has to be free at all times.', true: true },
        { text: 'In a fire, the lift is the fastest way out.', true: false },
      ],
    },
    {
      subtype: 'classify',
      hidden: true,
      title: 'Cold or dry?',
      description: 'Swipe to the left what belongs in the cold store, and to the right what belongs on the shelf.',
      statements: [
        { text: 'Yoghurt', true: false },
        { text: 'Rice', true: true },
        { text: 'Fresh fish', true: false },
        { text: 'Honey', true: true },
        { text: 'Cut salad', true: false },
      ],
      falseText: 'Cold store',
      trueText: 'Shelf',
    },
  ],
  full: {
    statements: [
      {
        text: 'Wer einen Feuerlöscher benutzt hat, hängt ihn zurück und meldet es der Brandschutzbeauftragten erst dann, wenn er mehr als halb leer ist.',
        true: false,
      },
      { text: 'Gefährdungsbeurteilungen gelten unbefristet.', true: false },
      { text: 'Verbandkästen müssen auch während der Inventur frei zugänglich sein.', true: true },
    ],
    falseText: 'Ordnungswidrigkeit',
    trueText: 'Vorschriftsmäßig',
  },
});
