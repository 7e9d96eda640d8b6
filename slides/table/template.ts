/*
 * Builds the markup of a table from the slide's data and three values that the view works out
 * beforehand. The longest row sets the number of columns for the whole table, the number test
 * decides on alignment, and the classes go on the table element.
 */
import type { SlideMarkupTemplate, SlideTemplateLocals } from '../markup/locals';
import { attributes, each, escaped, type Markup, markup } from '../markup/markup';
import { slideFootPartial } from '../markup/partials';
import { listOf } from '../utilities';

type Row = NonNullable<SlideTemplateLocals<'table'>['rows']>[number];

export interface TableLayout {
  /** The row with the most cells. */
  longestRow?: Row;
  isNumber: (text: Markup) => boolean;
  classes: string[];
}

export const tableTemplate: SlideMarkupTemplate<'table', TableLayout> = (locals) => {
  const { title, rows, caption, style, longestRow, isNumber, classes } = locals;
  // Only the number of these cells matters; their content is not used. Without rows the list is
  // empty.
  const columns = listOf(longestRow?.cells);
  // Header cells skip the number test, so a year in the header is not set to the right.
  const cell = (text: Markup, row: number) =>
    style?.header && row === 0
      ? markup`<th class="table-cell">${text}</th>`
      : markup`
          <td${attributes({ class: 'table-cell', align: isNumber(text) && 'right' })}>
            <div class="slide-up delay-${escaped(row)}">${text}</div>
          </td>`;
  // Each row runs over the columns and not over its own cells: with three columns, a row of one
  // cell gets two empty ones. The caption is a last row with one cell across all columns.
  return markup`
    <div class="content-fit content-scroll content-ver text-center block-v-md">
      <div class="content-scroll-inner block-v-md">
        <h1 class="text-center fade-in" id="title" tabindex="0">${title}</h1>
        <div class="table-container">
          <div class="table-wrapper">
            <table${attributes({ class: ['table slide-up', classes] })}>
              <tbody>
                ${each(
                  rows,
                  ({ cells }, row) =>
                    markup`<tr class="table-row">${columns.map((_, i) => cell(listOf(cells)[i] ?? markup``, row))}</tr>`,
                )}
                ${
                  caption &&
                  markup`
                    <tr class="table-row">
                      <td${attributes({ class: 'table-cell', colspan: columns.length, align: 'center' })}><small>${caption}</small></td>
                    </tr>`
                }
              </tbody>
            </table>
          </div>
        </div>
      </div>
    </div>
    ${slideFootPartial(locals)}`;
};
