/*
 * Describes the table slide to slideType: the fields that an author fills in, with their defaults
 * and limits, a short example, and a fuller one in German with long words and uneven rows. The
 * names in the model are the ones that the table's template and view read from the slide's data.
 */
import { doneText } from '../fields';
import { explanation } from '../fullTexts';
import { slideType } from '../model';

/**
 * Rows may differ in length. In the full example the first three have five cells and the eight
 * generated ones have three, and the template fills up the rest. The cell with a single space is
 * the empty cell that the help text speaks of. A table has 1 to 50 rows with 1 to 5 cells each.
 */
export const table = slideType({
  title: 'table',
  display: 'Table',
  category: 'Content',
  description: 'Organize text in a table',
  features: { social: true, narration: true },
  model: {
    title: { type: 'html', default: '' },
    caption: { type: 'html' },
    rows: {
      type: [
        {
          help: 'For an empty cell in the middle of a row, enter a single space.\n',
          cells: { type: [{ type: 'html' }], min: 1, max: 5 },
        },
      ],
      min: 1,
      max: 50,
    },
    style: {
      header: {
        type: 'boolean',
        default: true,
        display: 'Header Row',
        help: 'Make the first row in the table a header.',
      },
      condensed: {
        type: 'boolean',
        default: false,
        help: 'Present more information by condensing the content.',
      },
      'full-width': {
        type: 'boolean',
        default: true,
        help: 'Stretch the table to the width of the device.',
      },
    },
    doneText,
  },
  examples: [
    {
      subtype: 'table',
      title: 'Our three mugs',
      rows: [
        { cells: ['Mug', 'Holds', 'Price'] },
        { cells: ['Early Bird', '250 ml', '$7.50'] },
        { cells: ['Night Owl', '350 ml', '$9.00'] },
        { cells: ['Long Meeting', '500 ml', '$12.50'] },
      ],
      style: { header: true, condensed: false, 'full-width': true },
      caption: 'All of them go into the dishwasher.',
    },
  ],
  full: {
    title: 'Sicherheitsausrüstung in allen Filialen',
    rows: [
      { cells: ['Ausrüstung', 'Verantwortlich', 'Bestand', 'Stückpreis', 'Prüfung'] },
      { cells: ['Feuerlöscher', 'Brandschutzbeauftragte', '12.480', '€ 103.50', 'alle zwei Jahre'] },
      { cells: ['Schnittschutzhandschuhe', 'Filialleitung', '98.500', '€ 3.50', ' '] },
      ...Array.from({ length: 8 }, (_, i) => ({
        cells: [`Verbandkasten Größe ${i + 1}`, 'Ersthelfer', `${10500 + i}`],
      })),
    ],
    caption: explanation,
  },
});
