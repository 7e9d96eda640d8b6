/*
 * Describes the slide type as data: the fields an author fills in with their defaults, the worked
 * examples, and a `full` sample that shows whether long texts still fit. The types of the data
 * follow from the literal values in the model, and the question list, the template and the view of
 * this slide type read the data through them. Renaming a field or changing its `types` therefore
 * reaches all three. Items of `answers` declare no `id`, but the derived type lets each carry one.
 */
import { answer, doneText, game } from '../fields';
import { explanation } from '../fullTexts';
import { slideType } from '../model';
import { extinguisherPicture } from '../pictures';

/**
 * Spread first in each example, so that an example's own fields win over these. Without `as
 * const`, 'text' would widen to string and no longer fit the kinds that the model lists for
 * `titleType` and `additionalContentType`.
 */
const texts = { titleType: 'text', additionalContent: '', additionalContentType: 'text' } as const;

/**
 * The view shuffles unless `randomize` is exactly false, so an example that leaves it out is
 * shuffled; true-or-false sets it to keep True above False. In `full`, three of the six answers
 * are correct, which matches its `selectable` of 3, and the others leave `correct` out, which the
 * question list reads as false.
 */
export const multipleChoiceGame = slideType({
  title: 'multiple-choice-game',
  display: 'Multiple choice',
  category: 'Multiple Choice',
  description: 'Show answers in a list',
  features: { stars: true, social: true },
  model: {
    title: { types: ['text', 'image', 'video', 'audio', 'iframe'], default: '' },
    subtitle: { type: 'text', default: '' },
    selectable: { type: 'number', default: 1, display: 'Number of selectable answers' },
    randomize: {
      type: 'boolean',
      default: true,
      help: 'Shuffle the answers, with those containing "the above" at the bottom.\n',
    },
    answers: { type: [{ content: { type: 'html' }, correct: { type: 'boolean' } }], min: 2, max: 8 },
    answer,
    game,
    additionalContent: {
      types: ['text', 'image', 'video', 'audio', 'iframe'],
      default: '',
      display: 'Additional Content',
      help: 'This content displays beneath the multiple choice answers',
    },
    prompt: { type: 'html', default: 'Select the correct answer' },
    doneText,
  },
  examples: [
    {
      ...texts,
      subtype: 'true-or-false',
      hidden: true,
      title: 'Sale prices also apply to gift cards.',
      randomize: false,
      answers: [
        { content: 'True', correct: true },
        { content: 'False', correct: false },
      ],
    },
    {
      ...texts,
      subtype: 'one-of-three',
      title: 'Two customers need you at once. What is the best thing to do?',
      answers: [
        { content: 'Greet both, and tell the second one how soon you’ll be there', correct: true },
        { content: 'Serve the first one as if the second had not come in yet', correct: false },
        { content: 'Ask them to decide between themselves who goes first', correct: false },
      ],
    },
    {
      ...texts,
      subtype: 'subset-of-five',
      hidden: true,
      title: 'Which of these do you check when you open the shop?',
      selectable: 5,
      answers: [
        { content: 'The lights', correct: true },
        { content: 'The change in the till', correct: true },
        { content: 'The emergency exit', correct: true },
        { content: 'Yesterday’s weather', correct: false },
        { content: 'Your colleague’s locker', correct: false },
      ],
      game: { timer: { limit: 10000 } },
      prompt: 'Select the correct answers',
    },
    {
      ...texts,
      subtype: 'subset-of-four',
      hidden: true,
      title: 'What makes a customer come back?',
      answers: [
        { content: 'All of the above', correct: true },
        { content: 'Honest advice', correct: false },
        { content: 'A friendly welcome', correct: false },
        { content: 'Quick help when something is wrong', correct: false },
      ],
      answer: {
        text: 'An answer that contains “the above” is placed at the bottom, whether the answers are shuffled or not.',
        takeaway: 'People return to where they felt looked after.',
      },
    },
  ],
  full: {
    title: extinguisherPicture,
    titleType: 'image',
    selectable: 3,
    answers: [
      { content: 'Das ist ein Schaumlöscher, mit dem auch Fettbrände in der Küche gelöscht werden', correct: true },
      { content: 'Brandschutzbeauftragte', correct: true },
      { content: 'Er muss alle 10.000 Betriebsstunden ausgetauscht werden, spätestens aber zur Inventur' },
      { content: 'Er hängt im Pausenraum' },
      { content: 'Er reicht für ungefähr zwölf Sekunden, danach hilft nur noch Weglaufen', correct: true },
      { content: 'Gefährdungsbeurteilungen' },
    ],
    additionalContent: explanation,
    additionalContentType: 'text',
    answer: { text: explanation },
  },
});
