/*
 * Describes a survey as data: its fields, one worked example and a `full` sample with long texts.
 * No answer has a `correct` field, since a survey has no right answer. The question is a group
 * with an id of its own, and the kind of its content is kept beside it as `contentType`, which is
 * where the view looks for it.
 */
import { doneText } from '../fields';
import { slideType } from '../model';
import { shopPicture } from '../pictures';

/**
 * Both answers of the example hold the same placeholder id. `normalizeSlide` replaces it item by
 * item, so Yes and No end up with different ids, and the view can tell them apart by more than
 * their texts. The answers in `full` have no ids and differ by text alone.
 */
export const multipleChoiceSurvey = slideType({
  title: 'multiple-choice-survey',
  display: 'Survey',
  category: 'Survey',
  description: 'Ask for multiple choice feedback',
  features: { social: true },
  model: {
    question: {
      id: { type: 'uuid', hidden: true },
      content: { types: ['text', 'image', 'video', 'audio', 'iframe'], default: '' },
    },
    selectable: { type: 'number', default: 1, display: 'Number of selectable answers' },
    randomize: {
      type: 'boolean',
      default: true,
      help: 'Randomize the order of the answers to reduce response bias from your learners.\n',
    },
    answers: { type: [{ id: { type: 'uuid', hidden: true }, content: { type: 'html' } }], min: 2, max: 8 },
    additionalContent: {
      types: ['text', 'image', 'video', 'audio', 'iframe'],
      default: '',
      display: 'Additional Content',
      help: 'This content displays beneath the multiple choice answers',
    },
    prompt: { type: 'html', default: 'Select the best response' },
    doneText,
  },
  examples: [
    {
      subtype: 'yes-no',
      question: { id: '#GENUUID#', content: 'Have you ever used a fire extinguisher?', contentType: 'text' },
      selectable: 1,
      answers: [
        { id: '#GENUUID#', content: 'Yes' },
        { id: '#GENUUID#', content: 'No' },
      ],
      additionalContent: '',
      additionalContentType: 'text',
    },
  ],
  full: {
    question: {
      content: 'Wie gut fühlen Sie sich auf einen Brandfall in Ihrer Filiale vorbereitet, ganz ehrlich?',
      contentType: 'text',
    },
    selectable: 3,
    answers: [
      { content: 'Ich weiß, wo jeder Feuerlöscher hängt, und habe schon einmal einen benutzt' },
      { content: 'Brandschutzhelferausbildung' },
      { content: 'Ich würde als Erstes die Filialleitung suchen und fragen, was zu tun ist' },
      { content: 'Gar nicht' },
      { content: 'Ich bin erst seit kurzem hier und hatte noch keine Unterweisung' },
    ],
    additionalContent: shopPicture,
    additionalContentType: 'image',
  },
});
