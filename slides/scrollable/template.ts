/*
 * Puts the title and content into a scrolling article and the shared foot after it, outside the
 * part that scrolls. With a falsy title there is no h1, and so no element with the id title.
 */
import type { SlideMarkupTemplate } from '../markup/locals';
import { markup } from '../markup/markup';
import { slideFootPartial } from '../markup/partials';

export const scrollableTemplate: SlideMarkupTemplate<'scrollable'> = (locals) => markup`
  <div class="content-scroll content-fill">
    <article class="content-scroll-inner slide-content">
      ${locals.title && markup`<h1 class="slide-up" id="title" tabindex="0">${locals.title}</h1>`}
      <div class="text-md slide-up delay-1">${locals.content}</div>
    </article>
  </div>
  ${slideFootPartial(locals)}`;
