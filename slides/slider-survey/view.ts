import { SurveyView } from '@pellum/slide/SurveyView';
import { createSlider } from '@pellum/slide/slider';
import { type SliderExtras, sliderLocals } from '../markup/slider';
import { Scale } from '../scale';
import { sliderSurveyTemplate } from './template';

export class SliderSurveyView extends SurveyView<'slider-survey', number, SliderExtras> {
  protected readonly template = sliderSurveyTemplate;
  private readonly scale = new Scale(this.data.slider ?? {});

  protected isResponse(remembered: unknown): remembered is number {
    return typeof remembered === 'number';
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
    if (response !== undefined) knob.moveTo(response);
  }
}
