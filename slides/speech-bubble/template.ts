/*
 * Builds a speech bubble with its author below, and the shared foot. Direction, tone and avatar
 * style become class names on the bubble, the quote and the author row, which therefore agree on
 * the side.
 */
import type { SlideMarkupTemplate } from '../markup/locals';
import { attributes, markup } from '../markup/markup';
import { image } from '../markup/media';
import { slideFootPartial } from '../markup/partials';

export const speechBubbleTemplate: SlideMarkupTemplate<'speech-bubble'> = (locals) => {
  const { title, author, avatar, direction, bubbleStyle, avatarStyle, config } = locals;
  // Anything but 'Right', including a missing value, means left; likewise, anything but 'Dark'
  // below means light.
  const side = direction === 'Right' ? 'right' : 'left';
  const tone = bubbleStyle === 'Dark' ? 'dk' : 'lt';
  // Alignment and side are separate: a left bubble in a right-to-left lesson gets text-right
  // together with speech-left. Without an avatar the last entry is falsy and adds no class.
  const bubble = [
    side === 'right' || config.direction === 'rtl' ? 'text-right' : 'text-left',
    `speech-${side}`,
    `speech-${tone}`,
    `speech-style-${(avatarStyle || 'Circle').toLowerCase()}`,
    avatar && 'has-avatar',
  ];
  // The author row is output even when it is empty; only the picture and the text inside it depend
  // on the data.
  return markup`
    <div class="content-scroll content-fill block-v-lg">
      <div${attributes({ class: ['content-scroll-inner block-frame block-flex-center', bubble] })}>
        <div class="display-flex direction-column quote-container">
          <div${attributes({ class: `quote pull-${side} quote-${tone}` })}>
            <div class="quote-bg"></div>
            <div class="quote-content fade-in delay-1" id="title" tabindex="0">${title}</div>
          </div>
          <div${attributes({ class: `author block-frame display-flex direction-row author-${side}` })}>
            ${avatar && image(avatar, 'author-avatar slide-up delay-2')}
            ${author && markup`<div class="author-content slide-up delay-3">${author}</div>`}
          </div>
        </div>
      </div>
    </div>
    ${slideFootPartial(locals)}`;
};
