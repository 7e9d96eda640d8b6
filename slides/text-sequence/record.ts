/*
 * Describes a slide that shows texts step by step: the fields for the author, their defaults and
 * limits, a short example and a longer one in German.
 */
import { doneText } from '../fields';
import { paragraph } from '../fullTexts';
import { slideType } from '../model';

/**
 * There are 1 to 32 steps. The template reads canGoBack to add the control that leads up, and uses
 * prompt as the spoken label of the one that leads down. The full example has one short step and
 * seven generated ones, which makes the eight that its title promises.
 */
export const textSequence = slideType({
  title: 'text-sequence',
  display: 'Sequence',
  category: 'Content',
  description: 'Show a sequence of text',
  features: { social: true, narration: true },
  links: { academy: '/academy/slides/sequence' },
  model: {
    title: { type: 'html', default: '' },
    content: { type: [{ type: 'html', default: '' }], min: 1, max: 32 },
    label: {
      type: 'html',
      default: 'Step',
      help: 'The label of each step in the sequence. eg. “Step 1 of 4”',
    },
    canGoBack: {
      type: 'boolean',
      default: false,
      display: 'Allow Free Navigation',
      help: 'Let users return to previous steps by tapping or clicking on them.\n',
    },
    prompt: { type: 'html', default: 'Read more' },
    doneText,
  },
  examples: [
    {
      subtype: 'text-sequence',
      title: 'A guest asks: “Are there nuts in this?”',
      content: [
        'Don’t guess. Say that you will check.',
        'Look it up in the allergen folder.',
        'Tell the guest what it says, and what may have touched it.',
        'If you can’t be sure, say so. Nobody minds an honest no.',
      ],
      canGoBack: true,
      stepTitle: 'Step',
    },
  ],
  full: {
    title: 'Was tun, wenn eine Kundin im Verkaufsraum stürzt? Acht Schritte von der Ersten Hilfe bis zum Verbandbuch',
    content: ['Ruhe bewahren', ...Array.from({ length: 7 }, (_, i) => paragraph(1 + (i % 3)))],
    canGoBack: true,
  },
});
