/*
 * Declares the data of a sentence in which wrong words are to be crossed out. The title holds the
 * correct sentence; each entry in words names a phrase from it and the wrong one shown instead.
 * The subtitle is optional, as the template prints it only when there is one.
 */
import { answer, doneText, game } from '../fields';
import { explanation } from '../fullTexts';
import { slideType } from '../model';

/**
 * replaces has to match the title's text exactly, because the quiz questions find it by a plain,
 * case-sensitive replace that takes the first occurrence. With the first example entry, “at once”
 * becomes “after closing time”, so that question reads “Wipe up spilt water after closing time,
 * and put out the yellow sign.” The full set has three swaps, the number its subtitle announces;
 * change both together.
 */
export const strikeout = slideType({
  title: 'strikeout',
  display: 'Strike-out',
  category: 'Concepts',
  description: 'Cross out the incorrect words',
  features: { stars: true, social: true },
  model: {
    title: { type: 'html' },
    subtitle: { type: 'html' },
    words: {
      type: [
        {
          incorrect: { type: 'html', display: 'Word(s) to be stricken out' },
          replaces: { type: 'html', display: 'Word(s) from sentence' },
        },
      ],
      min: 1,
      max: 8,
    },
    answer,
    game,
    prompt: { type: 'html', default: 'Cross out the incorrect words' },
    doneText,
  },
  examples: [
    {
      subtype: 'strikeout',
      title: 'Wipe up spilt water at once, and put out the yellow sign.',
      words: [
        { incorrect: 'after closing time', replaces: 'at once' },
        { incorrect: 'price', replaces: 'yellow' },
      ],
      prompt: 'Cross out the incorrect words',
      answer: { text: 'A wet floor is the most common reason for falls in a shop.' },
    },
  ],
  full: {
    title:
      'Feuerlöscher werden alle zwei Jahre geprüft, Verbandkästen nach jeder Entnahme aufgefüllt und Gefährdungsbeurteilungen unterschrieben.',
    subtitle: 'Hier haben sich drei Fehler in die Betriebsanweisung eingeschlichen.',
    words: [
      { incorrect: 'alle zehntausend Betriebsstunden', replaces: 'alle zwei Jahre' },
      { incorrect: 'Kaffeemaschinen', replaces: 'Verbandkästen' },
      { incorrect: 'weggeworfen', replaces: 'unterschrieben' },
    ],
    answer: { text: explanation },
  },
});
