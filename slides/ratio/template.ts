/*
 * Lays out the title beside a column of bars, between the question head and the slide foot. The
 * bars come without amounts; the view turns each container into a knob and writes the values.
 */
import type { SlideMarkupTemplate } from '../markup/locals';
import { attributes, each, markup } from '../markup/markup';
import { questionHeadPartial, slideFootPartial } from '../markup/partials';

/**
 * `data-answer-id` is the bar's index, by which the view finds the track of its knob, while it
 * finds rows by their order. The ellipsis holds the place until `write` puts an amount there.
 */
export const ratioTemplate: SlideMarkupTemplate<'ratio'> = (locals) => markup`
  ${questionHeadPartial(locals)}
  <div class="content-fill">
    <div class="content-fit block-v-xl content-lg-fill content-md-ver content-sm-ver">
      <div class="row content-md-fill">
        <div class="col-lg-6 col-sm-12 content-lg-ver block-v-sm">
          <h1 class="text-lg-right text-md-center text-sm-center fade-in" id="title" tabindex="0">${locals.title}</h1>
        </div>
        <div class="col-lg-6 col-sm-12 content-lg-ver">
          ${each(
            locals.ratio?.bars,
            (bar, i) => markup`
              <div${attributes({ class: `ratio-row text-lg block-v-sm slide-up delay-${i + 1}` })}>
                <div class="ratio-title pull-left block-v-sm">${bar.title}</div>
                <div${attributes({ class: 'ratio', 'data-answer-id': i })}>
                  <div class="ratio-bar-container block-dk"><div class="ratio-bar"></div></div>
                  <div class="ratio-value"><div class="ratio-value-amount pull-right">&hellip;</div></div>
                </div>
              </div>`,
          )}
        </div>
      </div>
    </div>
  </div>
  ${slideFootPartial(locals)}`;
