/*
 * Builds the title slide: heading, optional subtitle and the button that leads on. The foot is
 * added only where the lesson's config asks for an exit. The view finds the button by its class
 * `btn-next`, so that name has to stay the same in both.
 */
import type { SlideMarkupTemplate } from '../markup/locals';
import { escaped, markup } from '../markup/markup';
import { slideFootPartial } from '../markup/partials';

export const titleTemplate: SlideMarkupTemplate<'title'> = (locals) => markup`
  <div class="content-scroll content-fit content-ver text-center block-v-md">
    <section class="content-scroll-inner">
      <hgroup class="block-v-md">
        <h2 class="slide-up text-xxl" id="title" tabindex="0">${locals.title}</h2>
        ${locals.subtitle && markup`<h3 class="slide-up delay-1 text-md">${locals.subtitle}</h3>`}
      </hgroup>
      <div class="block-v-md">
        <button class="btn btn-solid btn-next slide-up delay-2">${locals.buttonText || escaped(locals.i18n('buttons.continue'))}</button>
      </div>
    </section>
  </div>
  ${locals.config.contextRequiresExitButton && slideFootPartial(locals)}`;
