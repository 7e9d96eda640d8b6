/*
 * Builds the slide's markup: an optional title beside a frame that holds both contents and a knob,
 * with two labels below. The view looks up the knob, the slider and the labels by class and sets
 * the divider's position as a style on the slider.
 */
import type { SlideMarkupTemplate } from '../markup/locals';
import { attributes, markup } from '../markup/markup';
import { multiContent } from '../markup/media';
import { slideFootPartial } from '../markup/partials';

export const comparisonTemplate: SlideMarkupTemplate<'comparison'> = (locals) => {
  // Either side may be missing; the empty object lets its label be read without an error.
  const { title, before = {}, after = {}, config } = locals;
  // An empty paragraph counts as no title, just as an empty string does. With a title, each half
  // takes 6 of the 12 columns; without one, the frame takes 8 and is moved in by 2, which leaves 2
  // on the other side and centres it.
  const hasTitle = Boolean(title) && title !== '<p></p>';
  return markup`
    <div class="content-fit content-fill">
      <div class="content-sm-ver content-md-fill text-center block-v-lg">
        <div class="row content-md-fill">
          ${
            hasTitle &&
            markup`
              <div class="col-sm-12 col-md-6 content-md-ver">
                <div class="block-v-md slider-title"><h1 class="slide-down" id="title" tabindex="0">${title}</h1></div>
              </div>`
          }
          <div${attributes({
            class: ['col-sm-12 content-md-ver block-v-md', hasTitle ? 'col-md-6' : 'col-md-8 col-md-offset-2'],
          })}>
            <div class="fade-in delay-3 slider-wrapper">
              <div class="slider">
                <div class="slider-knob"></div>
                <div class="slider-items">
                  ${[before, after].map(
                    (side, k) => markup`
                      <div${attributes({ class: `slider-item content-fill slider-item-${k}` })}>
                        <div class="slider-content content-fill">${multiContent({ config }, 'content', side)}</div>
                      </div>`,
                  )}
                </div>
              </div>
            </div>
            <div class="slider-labels text-md">
              <div class="slider-label slider-label-before">${before.label}</div>
              <div class="slider-label slider-label-after">${after.label}</div>
            </div>
          </div>
        </div>
      </div>
    </div>
    ${slideFootPartial(locals)}`;
};
