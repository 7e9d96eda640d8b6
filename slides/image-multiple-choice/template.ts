/*
 * Turns the slide's locals into the markup of a question that is answered by choosing a picture.
 * The exported template sets the question head first, then the title and a row of tiles, then the
 * foot. The tiles come from `tappies`, which the view adds to the locals, and not straight from
 * the stored answers.
 */
import type { SlideMarkupTemplate } from '../markup/locals';
import { attributes, each, markup } from '../markup/markup';
import { image, multiContent } from '../markup/media';
import { questionHeadPartial, slideFootPartial } from '../markup/partials';

export interface PictureAnswer {
  id?: string;
  image?: string;
  correct?: boolean;
}

/**
 * The index drives the entrance: the first tile gets `slide-up`, `delay-1` and the label 1, the
 * second `slide-down`, `delay-2` and the label 2. Moving a tile therefore changes its label too,
 * while `data-answer-id` stays with the answer.
 */
const tile = (answer: PictureAnswer, i: number) => markup`
  <div${attributes({
    class: [
      'tappy block-md delay-4 selectable',
      i % 2 ? 'slide-down' : 'slide-up',
      `delay-${i + 1}`,
      answer.correct ? 'correct' : 'incorrect',
    ],
    'data-answer-id': answer.id,
    role: 'button',
    tabindex: 0,
    // Pictures come without a description; a number is what all languages share.
    'aria-label': i + 1,
  })}>
    <div class="tappy-content block-dk block-sm content-fill block-frame">
      ${image(answer.image, 'tappy-img content-ver')}
      <div class="tappy-selection block-dk text-bold text-lg"></div>
    </div>
  </div>`;

export const imageMultipleChoiceTemplate: SlideMarkupTemplate<'image-multiple-choice', { tappies: PictureAnswer[] }> = (
  locals,
) => markup`
  ${questionHeadPartial(locals)}
  <div class="content-fill text-center block-v-lg">
    <div class="tappies-parent content-fill content-fit">
      <div class="title block-v-md slide-up delay-3 tight">${multiContent(locals, 'title')}</div>
      <div class="tappies">${each(locals.tappies, tile)}</div>
    </div>
  </div>
  ${slideFootPartial(locals)}`;
