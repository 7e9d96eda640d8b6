/*
 * Declares the survey slide with a written answer: the fields that authors fill in, a short
 * example and a fuller one. Its view and template read the question, the minimum length and the
 * prompt by the names given here.
 */
import { doneText } from '../fields';
import { slideType } from '../model';

/**
 * Without a min, as in the short example, the learner may go on with nothing written. With the 120
 * of the full example, the view counts characters without the spaces at either end, so padding
 * doesn't help. The view of free-text-contribution is the same class, so a renamed field has to
 * change in both models.
 */
export const freeTextSurvey = slideType({
  title: 'free-text-survey',
  display: 'Free text',
  category: 'Survey',
  description: 'Ask for written feedback',
  model: {
    question: {
      id: { type: 'uuid', hidden: true },
      content: { type: 'html' },
      min: {
        type: 'int',
        display: 'Minimum Response Length',
        help: 'If you want a response from every learner, set a minimum response length. This is the number of characters they will need to type before they are able to continue.\n',
      },
    },
    prompt: { type: 'html', default: 'Type your response' },
    doneText,
  },
  examples: [
    { subtype: 'free-text', question: { id: '#GENUUID#', content: 'What would have made this lesson more useful?' } },
  ],
  full: {
    question: {
      content:
        'Welche Unterlagen aus der Arbeitsschutzunterweisung haben Ihnen im Alltag geholfen, und welche würden Sie am liebsten nie wieder sehen?',
      min: 120,
    },
  },
});
