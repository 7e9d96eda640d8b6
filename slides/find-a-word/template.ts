/*
 * Draws the title and a square of letters, with a layer of highlights in the same container. Each
 * cell keeps its letter in data-letter and slides in from a random side with a random delay, so
 * two renderings of one grid differ in their classes. There is one highlight for each word and one
 * more after them, numbered from 0.
 */
import type { SlideMarkupTemplate } from '../markup/locals';
import { attributes, each, escaped, markup } from '../markup/markup';
import { questionHeadPartial, slideFootPartial } from '../markup/partials';
import { listOf } from '../utilities';

const sides = ['up', 'down', 'left', 'right'];
/**
 * A whole number from 0 to count - 1, so random(4) fits the four entries of sides.
 */
const random = (count: number) => Math.floor(Math.random() * count);

export const findAWordTemplate: SlideMarkupTemplate<'find-a-word', { grid: string[][] }> = (locals) => {
  const { title, grid, words } = locals;
  // Width and height of a cell and of a highlight, as a share of the grid: 8 rows give 12.5%. One
  // number does for both because the grid is square.
  const size = `${100 / grid.length}%`;
  return markup`
    ${questionHeadPartial(locals)}
    <div class="content content-fit clearfix">
      <div class="text-center block-v-lg">
        <h1 class="fade-in" id="title" tabindex="0">${title}</h1>
        <div class="grid-container block-md block-dk">
          <div class="grid" translate="no">
            ${grid.map(
              (row) => markup`
                <div${attributes({ class: 'grid-row clearfix', style: { height: size } })}>
                  ${row.map((letter) => {
                    const names = `grid-col text-uppercase delay-${random(4)} slide-${sides[random(4)]}`;
                    const cell = {
                      class: names,
                      'data-letter': letter,
                      style: { width: size },
                      role: 'button',
                      tabindex: -1,
                    };
                    return markup`<div${attributes(cell)}>${escaped(letter)}</div>`;
                  })}
                </div>`,
            )}
            <div class="grid-highlights">
              ${each([...listOf(words), undefined], (_, i) => {
                const names = `grid-highlight grid-highlight-${i}`;
                return markup`<div${attributes({ class: names, style: { width: size, height: size } })}></div>`;
              })}
            </div>
          </div>
        </div>
      </div>
    </div>
    ${slideFootPartial(locals)}`;
};
