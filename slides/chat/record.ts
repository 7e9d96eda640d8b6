/*
 * Declares the data of a role play in which the learner picks the reply to a message. The model
 * sets the fields, one short example shows them in use, and full fills the same fields with long
 * German text that has numbers and punctuation in it. Fields shared with other slides are
 * imported.
 */
import { answer, doneText, game } from '../fields';
import { explanation } from '../fullTexts';
import { slideType } from '../model';

/**
 * One correct reply and one or two incorrect ones make two or three in all; the example has 1 + 2
 * = 3. The correct one is known by its field and not by a flag, and the view shuffles the replies,
 * so their order here says nothing about the order on the slide. title has no default, and neither
 * the example nor full sets one.
 */
export const chat = slideType({
  title: 'chat',
  display: 'Chat',
  category: 'Multiple Choice',
  description: 'Role play a scenario',
  features: { stars: true, social: true },
  links: { academy: '/academy/slides/chat' },
  model: {
    title: { type: 'html' },
    message: {
      content: { type: 'html' },
      sender: { type: 'html' },
      responder: { type: 'html', default: 'You' },
    },
    answers: {
      correct: { type: 'html', display: 'Correct Answer' },
      incorrect: { type: [{ type: 'html' }], min: 1, max: 2, display: 'Incorrect Answers' },
    },
    answer,
    game,
    prompt: { type: 'html', default: 'Select the correct answer' },
    doneText,
  },
  examples: [
    {
      subtype: 'one-of-three',
      message: {
        sender: 'Customer',
        content: 'Hello! I bought this lamp last week and it flickers. Can you help me?',
        responder: 'You',
      },
      answers: {
        correct: 'I’m sorry to hear that. Let’s try it together, and if it’s faulty I’ll exchange it right away.',
        incorrect: ['You’ll have to write to the manufacturer.', 'Did you read the manual before you came?'],
      },
      answer: { text: 'Show that you care, then offer a way forward that you can keep.' },
    },
  ],
  full: {
    message: {
      sender: 'Hauptabteilungsleiterin',
      content:
        'Guten Morgen! In der Warenwirtschaft stehen 12.480 Lampen, im Regal liegen aber nur 11.973. Bevor ich die Versicherung anrufe: Woran kann das liegen, und wer sieht heute noch nach?',
      responder: 'Ich',
    },
    answers: {
      correct: 'Ich zähle das Außenlager noch einmal und melde mich bis 15 Uhr mit einer Zahl.',
      incorrect: [
        'Das Warenwirtschaftssystem stimmt nie, das weiß doch jeder hier im Haus.',
        'Dafür ist die Inventurverantwortliche zuständig, und die kommt erst übermorgen wieder.',
      ],
    },
    answer: { text: explanation },
  },
});
