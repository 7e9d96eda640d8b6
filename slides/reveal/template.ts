/*
 * Draws the heading and a row of cards, each with its title and its description as two sides. The
 * view finds the cards and both sides by their btn-reveal classes, so these names have to match
 * its layout.
 */
import type { SlideMarkupTemplate } from '../markup/locals';
import { attributes, each, markup, trusted } from '../markup/markup';
import { slideFootPartial } from '../markup/partials';
import { listOf } from '../utilities';

export const revealTemplate: SlideMarkupTemplate<'reveal'> = (locals) => {
  const { title, content } = locals;
  const count = listOf(content).length;
  // Three cards get 4 of 12 columns each on large screens and 8 on medium ones; two get 6 and 12.
  const share = Math.floor(12 / count);
  // A single card would come to 24 columns, more than a row has, so its width is fixed.
  const width = count === 1 ? 'col-md-8' : `col-md-${2 * share} col-lg-${share}`;
  return markup`
    <div class="content-fit content-md-fill content-sm-ver">
      <div class="content-md-ver text-center">
        <h1 class="fade-in delay-3" id="title" tabindex="0">${title}</h1>
        <div class="content-pieces row text-center">
          ${each(
            content,
            (card, i) => markup`
              <div${attributes({ class: ['content-piece slide-up col-sm-12 block-v-sm', width, `delay-${i + 3}`] })}>
                <div${attributes({ class: 'btn-reveal', 'data-index': i })}>
                  <div class="btn-reveal-title btn btn-solid flippable">
                    <h2 class="tight content-ver break-word">${card.title}</h2>
                  </div>
                  <div class="btn-reveal-desc block-v-md block-h-lg btn btn-solid flippable">
                    ${card.description || trusted('&nbsp;')}
                  </div>
                </div>
              </div>`,
          )}
        </div>
      </div>
    </div>
    ${slideFootPartial(locals)}`;
};
