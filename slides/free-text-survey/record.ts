import { doneText } from '../fields';
import { slideType } from '../model';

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
        help: 'Set a minimum response length to get a response from every learner. This is the number of characters that the learner must type before being able to continue.\n',
      },
    },
    prompt: { type: 'html', default: 'Type your response' },
    doneText,
  },
  examples: [
    { subtype: 'free-text', question: { id: '#GENUUID#', content: 'What would have made this lesson more useful?' } },
  ],
});
