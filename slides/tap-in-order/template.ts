/*
 * Builds one card for each picture, with an empty box for the number of its tap. The cards come in
 * the order in which the view has shuffled them, and each carries its right place as a data
 * attribute. The view reads that attribute to find out which picture was tapped, and writes the
 * numbers into the boxes.
 */
import type { SlideMarkupTemplate } from '../markup/locals';
import { attributes, each, markup } from '../markup/markup';
import { image } from '../markup/media';
import { questionHeadPartial, slideFootPartial } from '../markup/partials';

/**
 * The view supplies both values through its extras.
 */
export interface OrderTiles {
  /** In the order in which they are shown, each with its place in the right one. */
  tappies: { image?: string; trueIndex: number }[];
  /**
   * Finished CSS lengths, the same for each card.
   */
  dimensions: { height: string; width: string };
}

export const tapInOrderTemplate: SlideMarkupTemplate<'tap-in-order', OrderTiles> = (locals) => {
  // Below, e counts the cards as shown, from 0. It picks the side from which a card slides in, and
  // e + 1 is its spoken label, so the label tells where a card stands and gives away nothing about
  // its right place.
  const { title, tappies, dimensions } = locals;
  return markup`
    ${questionHeadPartial(locals)}
    <div class="slide-parent content-fill text-center block-v-md">
      <div class="tappies-parent content-fill">
        <div class="content-sm-ver content-md-ver content-lg-fill row">
          <div class="title col-sm-12 col-lg-5 content-lg-ver block-v-md">
            <h1 class="fade-in delay-3" id="title" tabindex="0">${title}</h1>
          </div>
          <div class="col-sm-12 col-lg-7 content-lg-ver tappies">
            <div class="row content-fill">
              ${each(tappies, (tappy, e) => {
                const places = { 'data-true-index': tappy.trueIndex, 'data-original-index': e };
                const card = {
                  class: [
                    'tappy block-md delay-4 col-lg-12 col-sm-12 block-box-sizing',
                    e % 2 ? 'slide-left' : 'slide-right',
                  ],
                  ...places,
                  'data-content': tappy.image,
                  style: { ...dimensions },
                  role: 'button',
                  tabindex: 0,
                  // Pictures come without a description; numbers are what all languages share.
                  'aria-label': e + 1,
                };
                return markup`
                  <div${attributes(card)}>
                    <div class="block-dk tappy-child content-fill">
                      <div class="content-fill block-v-md">${tappy.image && image(tappy.image, 'img content-ver')}</div>
                      <div class="number-container text-lg"><div${attributes({ class: 'number block-dk text-bold', ...places })}></div></div>
                    </div>
                  </div>`;
              })}
            </div>
          </div>
        </div>
      </div>
    </div>
    ${slideFootPartial(locals)}`;
};
