/*
 * Lays out the question beside the slider on large screens and above it on small ones, between the
 * shared head and foot. The slider also gets the correct value as text, written by exactText with
 * the slider's own settings.
 */
import type { SlideMarkupTemplate } from '../markup/locals';
import { markup } from '../markup/markup';
import { questionHeadPartial, slideFootPartial } from '../markup/partials';
import { sliderPartial } from '../markup/slider';
import { exactText } from '../scale';

/**
 * Locals beyond the slide's data, which the view supplies through extras from its scale and
 * settings.
 */
export interface SliderMarks {
  notches: number;
  labelValues: number[];
}

export const sliderTemplate: SlideMarkupTemplate<'slider', SliderMarks> = (locals) => {
  const { title, slider, answer } = locals;
  // A missing answer or slider is tolerated: exactText then gets undefined or an empty object.
  return markup`
    ${questionHeadPartial(locals)}
    <div class="content-fit block-v-xl content-fill">
      <div class="row content-lg-fill content-sm-ver content-md-ver">
        <div class="col-lg-6 col-sm-12 content-lg-ver block-v-lg">
          <h1 class="text-lg-right text-center fade-in" id="title" tabindex="0">${title}</h1>
        </div>
        <div class="col-lg-6 col-sm-12 content-lg-ver block-v-lg">${sliderPartial(locals, exactText(answer?.value, slider ?? {}))}</div>
      </div>
    </div>
    ${slideFootPartial(locals)}`;
};
