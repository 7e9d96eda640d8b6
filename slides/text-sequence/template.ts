/*
 * Builds the steps of the sequence and the round controls that lead up and down through them. A
 * title is step 0 and the texts count from 1, so their numbers are the same with or without a
 * title.
 */
import type { SlideMarkupTemplate } from '../markup/locals';
import { attributes, each, markup } from '../markup/markup';
import { slideFootPartial } from '../markup/partials';
import { plainText } from '../text';
import { listOf } from '../utilities';

export const textSequenceTemplate: SlideMarkupTemplate<'text-sequence'> = (locals) => {
  const { title, content, canGoBack, prompt, i18n } = locals;
  const control = (way: 'up' | 'down', label: string) => markup`
    <div${attributes({ class: `btn btn-muted btn-circular btn-${way}`, role: 'button', tabindex: 0, 'aria-label': label })}>
      <span${attributes({ class: `icon icon-chevron-${way} text-lg` })}></span>
    </div>`;
  // Without content there are no controls. The label of the one that leads down falls back to the
  // translated text when the prompt is missing or has no plain text in it.
  return markup`
    <div class="steps-container content-fill">
      <div class="steps text-center">
        ${title && markup`<div class="title tight block-v-md fade-in delay-3" data-step="0" id="title" tabindex="0">${title}</div>`}
        ${each(content, (step, i) => markup`<div${attributes({ class: 'step text-xxl fade-in tight block-v-md', 'data-step': i + 1 })}>${step}</div>`)}
      </div>
      ${
        listOf(content).length > 0 && [
          canGoBack && control('up', i18n('screen-reader.vertical-series.previous-page')),
          control('down', plainText(prompt ?? '') || i18n('screen-reader.vertical-series.next-page')),
        ]
      }
    </div>
    ${slideFootPartial(locals)}`;
};
