/*
 * Describes the slide with missing letters: its fields and defaults, an example and a filling with
 * long German words.
 */
import { answer, doneText, game } from '../fields';
import { explanation } from '../fullTexts';
import { slideType } from '../model';

/**
 * `words` repeats words of the title, as "receipt" and "warranty" do in the example. The view
 * looks them up in the sentence and hides their letters, so spelling has to agree between both
 * fields.
 */
export const construct = slideType({
  title: 'construct',
  display: 'Missing letters',
  category: 'Concepts',
  description: 'Fill the missing letters',
  features: { stars: true, social: true },
  model: {
    title: { type: 'html', default: '' },
    words: { type: [{ type: 'html' }], min: 1, max: 8 },
    answer,
    game,
    prompt: { type: 'html', default: 'Fill the missing letters' },
    doneText,
  },
  examples: [
    {
      subtype: 'construct-two-words',
      title: 'Keep the receipt: it proves when the warranty began.',
      subtitle: '',
      words: ['receipt', 'warranty'],
      prompt: 'Fill the missing letters',
    },
  ],
  full: {
    title: 'Jeder Feuerlöscher und jeder Verbandkasten steht in der Gefährdungsbeurteilung.',
    words: ['Feuerlöscher', 'Verbandkasten', 'Gefährdungsbeurteilung'],
    answer: { text: explanation },
  },
});
