/*
 * Renders an optional heading and then the content blocks in their given order inside the
 * scrolling part, with the shared foot below it.
 */
import type { SlideMarkupTemplate } from '../markup/locals';
import { each, markup } from '../markup/markup';
import { multiContent } from '../markup/media';
import { slideFootPartial } from '../markup/partials';

/**
 * multiContent gets the block together with the key 'content' under which its value is stored. Of
 * the locals it receives config alone, so a block can't depend on the slide's other fields.
 */
export const scrollingMediaTemplate: SlideMarkupTemplate<'scrolling-media'> = (locals) => {
  const { title, content, config } = locals;
  return markup`
    <div class="content-scroll content-fill">
      <div class="content-scroll-inner slide-content">
        ${title && markup`<h1 class="slide-up" id="title" tabindex="0">${title}</h1>`}
        ${each(content, (block) => multiContent({ config }, 'content', block))}
      </div>
    </div>
    ${slideFootPartial(locals)}`;
};
