import { doneText } from '../fields';
import { slideType } from '../model';

export const quadrantSurvey = slideType({
  title: 'quadrant-survey',
  display: 'Quadrant',
  category: 'Survey',
  description: 'Ask to plot statements on a map',
  model: {
    question: { id: { type: 'uuid', hidden: true }, content: { type: 'html' } },
    zones: {
      type: [
        {
          xAxis: { type: 'html', default: 'X Axis', display: 'x axis' },
          yAxis: { type: 'html', default: 'Y Axis', display: 'y axis' },
        },
      ],
      min: 4,
      max: 4,
    },
    words: { type: [{ name: { type: 'html' }, short: { type: 'html' } }], min: 1, max: 8 },
    prompt: { type: 'html', default: 'Drag the words into the appropriate zone' },
    doneText,
  },
  examples: [
    {
      subtype: 'quadrant',
      question: { id: '#GENUUID#', content: 'How do you feel about each topic of this lesson?' },
      zones: [
        { xAxis: 'Not sure yet', yAxis: 'I need it' },
        { xAxis: 'I can do it', yAxis: 'I need it' },
        { xAxis: 'Not sure yet', yAxis: 'Not my job' },
        { xAxis: 'I can do it', yAxis: 'Not my job' },
      ],
      words: [
        { name: 'Returns', short: 'R' },
        { name: 'Gift cards', short: 'G' },
        { name: 'Closing the till', short: 'C' },
      ],
    },
  ],
});
