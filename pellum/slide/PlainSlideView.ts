/*
 * Supplies just a template to the inherited rendering: SlideView's render passes in the locals,
 * which fill a heading that keys can reach and go on unchanged to the shared foot.
 */
import type { SlideTemplateLocals } from '@slides/markup/locals';
import { markup } from '@slides/markup/markup';
import { slideFootPartial } from '@slides/markup/partials';
import { ContentSlideView } from './ContentSlideView';

/** Shows what every slide has: its heading, and a way on. */
export class PlainSlideView extends ContentSlideView<'list'> {
  protected readonly template = (locals: SlideTemplateLocals<'list'>) => markup`
    <section class="content content-scroll">
      <h2 class="text-xxl slide-up" tabindex="0" id="title">${locals.title}</h2>
    </section>
    ${slideFootPartial(locals)}`;
}
