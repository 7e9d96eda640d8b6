/*
 * Lets a number be chosen on a slider and passes each change on as the survey response. One Scale,
 * built from the data, serves the markup, the knob and the check of a remembered response.
 */
import { SurveyView } from '@pellum/slide/SurveyView';
import { createSlider } from '@pellum/slide/slider';
import { type SliderExtras, sliderLocals } from '../markup/slider';
import { Scale } from '../scale';
import { sliderSurveyTemplate } from './template';

export class SliderSurveyView extends SurveyView<'slider-survey', number, SliderExtras> {
  protected readonly template = sliderSurveyTemplate;
  private readonly scale = new Scale(this.data.slider ?? {});

  /**
   * Accepts a remembered number only if snapping leaves it unchanged. One that no longer fits the
   * scale, say after the increment was edited, is dropped, and so is anything but a number.
   */
  protected recall(remembered: unknown) {
    return typeof remembered === 'number' && this.scale.snap(remembered) === remembered ? remembered : undefined;
  }

  protected override extras() {
    return sliderLocals(this.scale, this.data.slider);
  }

  override render(): void {
    super.render();
    const { scale, response, data } = this;
    const knob = createSlider(this, {
      scale,
      settings: data.slider ?? {},
      label: data.question?.content,
      onChange: (value) => this.respond(value),
    });
    // Compared with undefined because 0 is a valid response. The knob must exist before it can be
    // moved there.
    if (response !== undefined) knob.moveTo(response);
  }
}
