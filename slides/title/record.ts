/*
 * Declares the fields of the title slide with their defaults, and a set of long German texts for
 * the same fields. Only the subtitle is marked as not required, and the template leaves out its
 * heading when it is empty. `exitButton` has no such check in the template's own lines.
 */
import { explanation } from '../fullTexts';
import { slideType } from '../model';

export const title = slideType({
  title: 'title',
  display: 'Title',
  category: 'Content',
  description: 'Introduce the lesson',
  features: { narration: true },
  model: {
    title: { type: 'html', default: 'A title' },
    subtitle: { type: 'html', default: 'An optional subtitle', required: false },
    buttonText: { type: 'html', default: "OK, let's go!", display: 'Button text' },
    exitButton: {
      type: 'boolean',
      default: true,
      display: 'Exit Button',
      help: 'Give users the option to leave the lesson from this slide.',
    },
  },
  full: {
    title: 'Arbeitsschutzunterweisung für Filialleitungen und Brandschutzbeauftragte',
    subtitle: `${explanation} Diese Unterweisung dauert zwölf Minuten und wird jedes Jahr wiederholt.`,
    buttonText: 'Unterweisung jetzt beginnen und Nachweis erhalten',
  },
});
