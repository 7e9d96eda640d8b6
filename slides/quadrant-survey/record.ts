/*
 * Describes a survey slide on which learners sort words into four zones of a map. The model sets
 * what an author can enter; `examples` and `full` are two fillings of it, a short English one and
 * one with long German words. No field says which zone is right for a word.
 */
import { doneText } from '../fields';
import { slideType } from '../model';

/**
 * A zone's index is its place on the map: top left, top right, bottom left, bottom right, which is
 * why `min` and `max` are both 4. In the example, index 1 lies at the top right. Zones of one
 * column repeat their `xAxis`, zones of one row their `yAxis`.
 */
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
  full: {
    question: { content: 'Wie sicher fühlen Sie sich bei diesen Themen, und wie oft brauchen Sie sie im Alltag?' },
    zones: [
      { xAxis: 'Noch unsicher damit', yAxis: 'Brauche ich täglich' },
      { xAxis: 'Beherrsche ich gut', yAxis: 'Brauche ich täglich' },
      { xAxis: 'Noch unsicher damit', yAxis: 'Brauche ich nie' },
      { xAxis: 'Beherrsche ich gut', yAxis: 'Brauche ich nie' },
    ],
    words: [
      { name: 'Gefährdungsbeurteilung', short: 'GB' },
      { name: 'Feuerlöscher benutzen', short: 'F' },
      { name: 'Verbandbuch', short: 'V' },
      { name: 'Sicherheitsdatenblätter lesen', short: 'SD' },
      { name: 'Fluchtwege', short: 'FW' },
      { name: 'Unterweisungsnachweise', short: 'U' },
    ],
  },
});
