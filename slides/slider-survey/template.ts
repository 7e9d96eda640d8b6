/*
 * Centres the question above the slider and adds the shared foot. SliderExtras are the additional
 * locals that the view's extras method supplies for the slider.
 */
import type { SlideMarkupTemplate } from '../markup/locals';
import { markup } from '../markup/markup';
import { slideFootPartial } from '../markup/partials';
import { type SliderExtras, sliderPartial } from '../markup/slider';

export const sliderSurveyTemplate: SlideMarkupTemplate<'slider-survey', SliderExtras> = (locals) => {
  // The fallback lets prefix and suffix be read when the data has no slider.
  const { question, slider = {} } = locals;
  // The slider's second argument is prefix and suffix with no number between them, as this
  // template has no value to put there.
  return markup`
    <div class="content-fill">
      <div class="content-fit content-md-fill content-sm-ver">
        <div class="content-md-ver text-center block-v-lg">
          <h1 id="title" tabindex="0">${question?.content}</h1>
          ${sliderPartial(locals, markup`${slider.prefix}${slider.suffix}`)}
        </div>
      </div>
    </div>
    ${slideFootPartial(locals)}`;
};
