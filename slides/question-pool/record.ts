/*
 * Describes a slide that holds other slides and the settings for asking some of them. The example
 * carries three small number questions, built by one helper, and `full` one multiple-choice
 * question with German text. By default one question is presented and the scoring method is
 * 'Slide'.
 */
import { explanation } from '../fullTexts';
import { slideType } from '../model';

/**
 * Counts from 0 in `name` and from 1, as text, in `displayIndex`: the first question gets 0 and
 * '1'. `data` is spread last and not merged deeply, so a `game` in it would replace the whole
 * default, timer included.
 */
const question = (type: string, templateName: string, i: number, data: object) => ({
  type,
  templateName,
  name: i,
  displayIndex: String(i + 1),
  data: { game: { timer: { limit: -1 } }, ...data },
});

/**
 * The question in `full` has an id of its own, unlike those of the example. `drawnQuestions` finds
 * questions by id, so a run can't be matched to a pool whose questions lack them. The cast to
 * `never` turns off type checking for the example's content: a misspelt field there does not show
 * up when compiling.
 */
export const questionPool = slideType({
  title: 'question-pool',
  display: 'Question Pool',
  category: 'Advanced',
  description: 'Ask questions from a pool of questions',
  visible: false,
  model: {
    content: {
      type: 'slides',
      display: 'Question Slides',
      help: 'Add the slides that will be shown in this question pool.',
      allows: ['Multiple Choice', 'Numbers', 'Concepts', 'Relationships', 'import-slides'],
    },
    showAllSlidesInOrder: { type: 'boolean', default: false, display: 'Display all slides' },
    nbQuestionsToAsk: { type: 'number', default: 1, display: 'Number of questions to present' },
    scoringMethod: {
      type: 'select',
      enum: ['Slide', 'Answer', 'Slide Negative Marking', 'Answer Negative Marking', 'Answer Negative Marking II'],
      default: 'Slide',
      display: 'Scoring Method',
    },
  },
  examples: [
    {
      subtype: 'pool',
      // Slides get their ids when a lesson is made from them.
      content: [
        question('number-picker', 'Number Picker', 0, {
          title: 'Our largest lamp costs ## dollars.',
          number: { digits: 2, min: 0, max: 99, initial: 50 },
          answer: { value: 99, text: 'And that includes the bulb.' },
        }),
        question('slider', 'Slider', 1, {
          title: 'How many letters do we answer within a day?',
          slider: { min: 0, max: 100, suffix: '%' },
          answer: { value: 98, text: 'The other two come on Sundays.' },
        }),
        question('dial', 'Dial', 2, {
          title: 'How many shops have we got?',
          dial: { min: 0, max: 20 },
          answer: { value: 12, text: 'One for each month.' },
        }),
      ] as never,
    },
  ],
  full: {
    nbQuestionsToAsk: 1,
    content: [
      {
        id: 'full-pool-0',
        name: 0,
        type: 'multiple-choice-game',
        templateName: 'Multiple Choice',
        data: {
          title: 'Wie oft wird ein Feuerlöscher von einer sachkundigen Person geprüft?',
          answers: [{ content: 'Alle zwei Jahre', correct: true }, { content: 'Nur nach Entstehungsbränden' }],
          answer: { text: explanation },
        },
      },
    ],
  },
});
