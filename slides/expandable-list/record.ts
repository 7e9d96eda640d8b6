/*
 * Declares a slide with a list of titles that open to show their content. The model sets fields,
 * defaults and limits, the example shows a short list and the full variant a long one.
 */
import { doneText } from '../fields';
import { explanation, paragraph } from '../fullTexts';
import { slideType } from '../model';

/**
 * A list holds 1 to 6 items, each with a title and a content, both html. The example has three,
 * the full variant six, which is the maximum. focus is on by default, so the example's own focus:
 * true repeats the default. The full variant leaves out focus, prompt and doneText.
 */
export const expandableList = slideType({
  title: 'expandable-list',
  display: 'Expandable list',
  category: 'Content',
  description: 'Show a list of concepts',
  features: { social: true, narration: true },
  model: {
    title: { type: 'html', default: '' },
    list: { type: [{ title: { type: 'html' }, content: { type: 'html' } }], min: 1, max: 6 },
    focus: { type: 'boolean', default: true, help: 'Only reveal one item at a time.\n' },
    prompt: { type: 'html', default: 'Select an item to see more' },
    doneText,
  },
  examples: [
    {
      subtype: 'three',
      title: 'Three things an angry customer wants',
      list: [
        { title: 'To be heard', content: 'Let them finish. Then say in your own words what happened to them.' },
        { title: 'To be believed', content: 'Don’t ask for proof first. You can look at the receipt a minute later.' },
        { title: 'To know what happens next', content: 'Name one step that you will take, and when it will be done.' },
      ],
      focus: true,
    },
  ],
  full: {
    title: 'Sechs Dinge, die jede Filialleitung über Arbeitssicherheit wissen muss',
    list: [
      { title: 'Gefährdungsbeurteilung', content: explanation },
      { title: 'Unterweisungsnachweis', content: explanation },
      { title: 'Wer bei einem Unfall zuerst angerufen wird, und wer danach', content: paragraph(4) },
      { title: 'Verbandbuch', content: explanation },
      { title: 'Sicherheitsdatenblätter', content: explanation },
      { title: 'Brandschutzhelferinnen und Brandschutzhelfer', content: explanation },
    ],
  },
});
