/*
 * Declares a slide that asks for a written answer: the fields that authors fill in, a short
 * example and a fuller one. It is marked as not visible, and its answers are written in the view
 * of the free text survey.
 */
import { doneText } from '../fields';
import { slideType } from '../model';

/**
 * The survey's view reads question.content, question.min and prompt, so these names have to match
 * those in the survey's model. The short example sets no min, which the view takes as 0; the full
 * one asks for 120 characters.
 */
export const freeTextContribution = slideType({
  title: 'free-text-contribution',
  display: 'Free text',
  category: 'Peer Learning',
  description: 'Ask for written feedback',
  visible: false,
  model: {
    question: {
      id: { type: 'uuid', hidden: true },
      content: { type: 'html' },
      min: { type: 'int', display: 'Minimum Response Length' },
    },
    prompt: { type: 'html', default: 'Type your response' },
    doneText,
  },
  examples: [{ subtype: 'free-text', question: { id: '#GENUUID#', content: 'Write your contribution' } }],
  full: {
    question: {
      content:
        'Beschreiben Sie einen Beinaheunfall aus Ihrer Filiale: Was ist passiert, und was hätten Sie gebraucht, damit es gar nicht erst so weit kommt?',
      min: 120,
    },
  },
});
