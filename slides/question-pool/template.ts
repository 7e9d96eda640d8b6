/*
 * Renders a heading and the slide foot; none of the pool's questions, nor how many there are,
 * reach this markup.
 */
import type { SlideMarkupTemplate } from '../markup/locals';
import { markup } from '../markup/markup';
import { slideFootPartial } from '../markup/partials';

export const questionPoolTemplate: SlideMarkupTemplate<'question-pool', { title?: never }> = (locals) => markup`
  <div class="content content-scroll block-h-xl pull-left">
    <div class="block-v-xl"><h1 class="slide-up" id="title" tabindex="0">${locals.title}</h1></div>
  </div>
  ${slideFootPartial(locals)}`;
