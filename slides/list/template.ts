/*
 * Turns a list slide's title and points into its section, followed by the shared foot.
 */
import type { SlideMarkupTemplate } from '../markup/locals';
import { each, escaped, markup } from '../markup/markup';
import { slideFootPartial } from '../markup/partials';

/**
 * Delays follow the index up to 10: point 3 gets `delay-3`, point 31 `delay-10`. Title and points
 * go in unescaped.
 */
export const listTemplate: SlideMarkupTemplate<'list'> = (locals) => markup`
  <section class="list-container content content-scroll">
    <div class="block-v-xl">
      <h2 class="text-xxl slide-up" tabindex="0" id="title">${locals.title}</h2>
      <ul class="list">
        ${each(
          locals.list,
          (item, i) => markup`
            <li class="list-item slide-up delay-${escaped(Math.min(i, 10))}"><p class="text-lg">${item}</p></li>`,
        )}
      </ul>
    </div>
  </section>
  ${slideFootPartial(locals)}`;
