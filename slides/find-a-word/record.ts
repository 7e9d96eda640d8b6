/*
 * Declares the game in which words are searched for in a grid of letters: its fields, one example
 * and a filled variant.
 */
import { explanation } from '../fullTexts';
import { slideType } from '../model';

/**
 * Makes a text field from its default and its label. The const type parameters keep both as
 * literal types instead of widening them to string.
 */
const text = <const Default extends string, const Display extends string>(standard: Default, display: Display) =>
  ({ type: 'text', default: standard, display }) as const;

/**
 * A list holds 3 to 12 words; the example has the fewest allowed and the full variant the most.
 * The timer has a limit by default but is also disabled by default, so a limit alone doesn't
 * switch it on. The answer texts are built here as plain text, unlike the shared html fields.
 */
export const findAWord = slideType({
  title: 'find-a-word',
  display: 'Find-a-word',
  category: 'Game',
  description: 'Find words in the grid',
  features: { stars: true, narration: false },
  visible: true,
  model: {
    title: { type: 'text' },
    words: { type: [{ type: 'text' }], min: 3, max: 12 },
    answer: {
      text: text('', 'Answer Text'),
      correct: text("That's correct!", 'Correct Reinforcement'),
      incorrect: text('Not quite...', 'Incorrect Reinforcement'),
      takeaway: text('', 'Core Message'),
    },
    game: {
      timer: {
        limit: { type: 'number', default: 30000, min: 1, display: 'Time Limit (seconds)' },
        'out-of-time-prompt': { type: 'html', display: 'Out of time prompt' },
        isDisabled: {
          type: 'boolean',
          default: true,
          display: 'Disable',
          help: 'Disabling the timer lets users find words at their own pace.\n',
        },
      },
    },
    prompt: { type: 'text', default: 'Find the words in the grid' },
    doneText: { type: 'html', default: 'Continue', display: 'Done text' },
  },
  examples: [{ subtype: 'find-a-word', title: 'Three lamps hide here', words: ['Sundial', 'Moth', 'Harbour'] }],
  full: {
    title: 'Hier haben sich zwölf Wörter rund um den Arbeitsschutz versteckt',
    words: [
      ...['Feuerlöscher', 'Verbandbuch', 'Fluchtweg', 'Warnweste', 'Notausgang', 'Ersthelfer'],
      ...['Helm', 'Handschuh', 'Leiter', 'Alarm', 'Rauchmelder', 'Sammelplatz'],
    ],
    answer: { text: explanation },
  },
});
