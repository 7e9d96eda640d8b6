/*
 * Declares the card that closes a lesson: a title, a text and the wording of its button, each with
 * a default. It is marked as not visible, and the full variant fills all three fields.
 */
import { explanation } from '../fullTexts';
import { slideType } from '../model';

export const exit = slideType({
  title: 'exit',
  display: 'Exit Lesson',
  category: 'Exit',
  visible: false,
  model: {
    title: { type: 'html', default: "That's it!" },
    content: { type: 'html', default: 'Nice work. You’ve reached the end of this lesson.' },
    buttonText: { type: 'html', default: 'Exit Lesson', display: 'Button CTA' },
  },
  full: {
    title: 'Herzlichen Glückwunsch zur abgeschlossenen Arbeitsschutzunterweisung!',
    content: `${explanation} Ihr Unterweisungsnachweis liegt in der Personalabteilung und gilt zwölf Monate.`,
    buttonText: 'Unterweisung beenden und zurück zur Übersicht',
  },
});
